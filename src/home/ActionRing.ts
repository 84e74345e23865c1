import { Animation, Component, type Node, type TouchEvent } from '../engine';
import { entranceAt } from '../guide/entrances';
import { LockSystem } from '../guide/LockSystem';
import { Charactar } from '../hero/Charactar';
import { goThrough } from './enter';

/** The buttons that spring up around the blacksmith. */
export class ActionRing extends Component {
  /** Says that there is something better to wear. */
  red!: Node;
  private isOpen = false;
  private opening = false;

  toggle() {
    if (this.opening) return;
    this.isOpen = !this.isOpen;
    this.opening = this.isOpen;
    const clip = this.isOpen ? 'open' : 'close';
    if (!this.isOpen) this.red.active = false;
    this.node.getComponent(Animation)?.play(clip, {
      onEnd: () => {
        this.opening = false;
        this.red.active = this.isOpen && this.canStrengthen();
      },
    });
  }

  /** Opens what the finger has pressed, or says why it is locked. */
  click({ location }: TouchEvent) {
    if (!this.isOpen) return false;
    const pressed = this.node.children.filter((button) => button.contains(location));
    const [way] = pressed.flatMap(({ name }) => entranceAt(`page2/npc/ActionNode/${name}`) ?? []);
    if (way) goThrough(way);
    return !!way;
  }

  /** The hero could wear something better than now. */
  private canStrengthen() {
    return (
      LockSystem.share().checkOpenView('EquView') && !!Charactar.main?.componentByName('EquComponent')?.upgradeable()
    );
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    ActionRing: ActionRing;
  }
}
