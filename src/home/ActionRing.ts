import { Animation, Component, type TouchEvent } from '../engine';
import { entranceAt } from '../locks/entrances';
import { goThrough } from './enter';

/** The buttons that spring up around the blacksmith. */
export class ActionRing extends Component {
  private isOpen = false;
  private opening = false;

  toggle() {
    if (this.opening) return;
    this.isOpen = !this.isOpen;
    this.opening = this.isOpen;
    const clip = this.isOpen ? 'open' : 'close';
    this.node.getComponent(Animation)?.play(clip, {
      onEnd: () => {
        this.opening = false;
      },
    });
  }

  /** Opens the screen of the button under the finger, or shows why it is locked. */
  click({ location }: TouchEvent) {
    if (!this.isOpen) return false;
    const pressed = this.node.children.filter((button) => button.contains(location));
    const [way] = pressed.flatMap(({ name }) => entranceAt(`page2/npc/ActionNode/${name}`) ?? []);
    if (way) goThrough(way);
    return !!way;
  }
}
