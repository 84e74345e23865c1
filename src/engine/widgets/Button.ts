import { Component } from '../component';
import type { Node } from '../node';
import { TouchEvent } from '../touch';
import { callHandlers, type Handler } from './handler';
import { Label } from './Label';
import { Sprite } from './Sprite';

/** The size under the finger, and how much of it comes or goes in a second. */
const SQUEEZED = 0.92;
const SPEED = 1.2;

/** Calls its handlers when it is tapped. */
export class Button extends Component {
  static override readonly copied: readonly string[] = [
    'interactable',
    'clicks',
    'refusals',
    'feedback',
    'grays',
    'wasGray',
    'sound',
  ];
  /** Plays a sound by name; set by the game. */
  static play: (sound: string) => void = () => {};

  clicks: Handler[] = [];
  /** Called instead while it is not interactable, to say why. */
  refusals: Handler[] = [];
  /** "scale": smaller under the finger. */
  feedback: 'scale' | 'none' = 'scale';
  /** Empty when the tap makes a sound of its own. */
  sound = 'click';
  private canPress = true;
  private turnsGray: boolean | 'all' = false;
  /** Whether the pictures on the button are grey now. */
  private wasGray = false;
  /** A finger lies on it. */
  pressed = false;

  get interactable() {
    return this.canPress;
  }
  set interactable(value: boolean) {
    this.canPress = value;
    this.recolor();
  }

  /**
   * Whether it is grey while not interactable. Pictures on it keep their colours, since grey ones could hardly be seen
   * on grey; with "all" they turn grey too.
   */
  get grays() {
    return this.turnsGray;
  }
  set grays(value: boolean | 'all') {
    this.turnsGray = value;
    this.recolor();
  }

  /** Does what a tap does. */
  click() {
    this.answer(new TouchEvent(-1, this.node, this.node.toWorld()));
  }

  private answer(event: TouchEvent) {
    if (this.interactable) this.clicked(event);
    else callHandlers(this.refusals, event);
  }

  protected clicked(event: TouchEvent) {
    if (this.sound) Button.play(this.sound);
    callHandlers(this.clicks, event);
  }

  override onEnable() {
    const { node } = this;
    node.on('touchstart', this.onStart, this);
    node.on('touchend', this.onEnd, this);
    node.on('touchcancel', this.onCancel, this);
    this.recolor();
  }

  override onDisable() {
    this.node.offOwner(this);
    this.pressed = false;
    this.node.squeeze = 1;
  }

  override update(dt: number) {
    const { node } = this;
    const wanted = this.pressed && this.feedback === 'scale' ? SQUEEZED : 1;
    if (node.squeeze === wanted) return;
    const step = SPEED * dt;
    node.squeeze += Math.min(step, Math.max(-step, wanted - node.squeeze));
  }

  private onStart(event: TouchEvent) {
    event.stopPropagation();
    this.pressed = this.interactable;
  }

  private onEnd(event: TouchEvent) {
    event.stopPropagation();
    const { pressed } = this;
    this.pressed = false;
    if (pressed === this.interactable) this.answer(event);
  }

  private onCancel() {
    this.pressed = false;
  }

  private recolor() {
    const gray = !!this.turnsGray && !this.canPress;
    if (!this.awake || gray === this.wasGray) return;
    this.wasGray = gray;
    const paint = (node: Node) => {
      for (const component of node.components) {
        const isGround = component instanceof Sprite && (node === this.node || component.mode === 'sliced');
        if (isGround || component instanceof Label) component.gray = gray;
        else if (component instanceof Sprite) component.gray = gray && this.turnsGray === 'all';
      }
      node.children.forEach(paint);
    };
    paint(this.node);
  }
}
