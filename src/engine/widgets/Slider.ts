import { Component } from '../component';
import type { Node } from '../node';
import { type TouchEvent, takeTouch } from '../touch';
import { callHandlers, type Handler } from './handler';
import type { ProgressBar } from './ProgressBar';

/** A handle that the finger draws along the node. */
export class Slider extends Component {
  static override readonly copied = ['progress', 'handle', 'bar', 'slides'];

  /** Called with the slider while the finger draws it. */
  slides: Handler[] = [];
  private share = 0;
  private knob: Node | null = null;
  private track: ProgressBar | null = null;

  /** 0 to 1. */
  get progress() {
    return this.share;
  }
  set progress(value: number) {
    this.share = Math.min(1, Math.max(0, value || 0));
    this.show();
  }

  get handle() {
    return this.knob;
  }
  set handle(node: Node | null) {
    this.knob = node;
    this.show();
  }

  /** Grows with the progress. */
  get bar() {
    return this.track;
  }
  set bar(bar: ProgressBar | null) {
    this.track = bar;
    this.show();
  }

  override onEnable() {
    this.node.on('touchstart', this.onStart, this);
    this.node.on('touchmove', this.onMove, this);
    this.show();
  }

  override onDisable() {
    this.node.offOwner(this);
  }

  private onStart(event: TouchEvent) {
    event.stopPropagation();
    takeTouch(event, this.node);
    this.slide(event);
  }

  private onMove(event: TouchEvent) {
    event.stopPropagation();
    if (event.taker === this.node) this.slide(event);
  }

  private slide(event: TouchEvent) {
    const { node } = this;
    this.progress = node.toLocal(event.location).x / node.width + node.anchorX;
    callHandlers(this.slides, this);
  }

  private show() {
    const { node, knob, track, share } = this;
    if (knob) knob.x = (share - node.anchorX) * node.width;
    if (track) track.progress = share;
  }
}
