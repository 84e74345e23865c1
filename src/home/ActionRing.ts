import { ViewMan } from '../core/views/ViewMan';
import { setActive } from '../core/zorv';
import { Animation, type Node, type TouchEvent } from '../engine';
import { ifUnlocked } from '../guide/ifUnlocked';
import { LockSystem } from '../guide/LockSystem';
import { Charactar } from '../hero/Charactar';

declare module '../core/views/ViewMan' {
  interface Views {
    EquView: undefined;
    ForgeView: undefined;
  }
}

const BUTTONS = ['EquView', 'ForgeView'] as const;

/** The buttons that spring up around the blacksmith. */
export class ActionRing {
  private isOpen = false;
  private opening = false;

  constructor(private readonly node: Node) {
    this.showBadge(false);
  }

  toggle() {
    if (this.opening) return;
    this.isOpen = !this.isOpen;
    this.opening = this.isOpen;
    const clip = this.isOpen ? 'open' : 'close';
    if (!this.isOpen) this.showBadge(false);
    this.node.getComponent(Animation)?.play(clip, {
      onEnd: () => {
        this.opening = false;
        this.showBadge(this.isOpen && this.canStrengthen());
      },
    });
  }

  /** Opens what the finger has pressed, or says why it is locked. */
  click({ location }: TouchEvent) {
    const name = this.isOpen ? BUTTONS.find((button) => this.node.child(button)?.contains(location)) : undefined;
    if (!name) return false;
    ifUnlocked(name, () => ViewMan.share().pushView(name));
    return true;
  }

  /** The hero could wear something better than now. */
  private canStrengthen() {
    return (
      LockSystem.share().checkOpenView('EquView') && !!Charactar.main?.componentByName('EquComponent')?.upgradeable()
    );
  }

  private showBadge(shown: boolean) {
    setActive(this.node, 'red', shown);
  }
}
