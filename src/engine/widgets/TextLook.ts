import type { Container } from 'pixi.js';
import { director } from '../director';
import type { Size } from '../place';
import { type Align, SHARE } from '../text/paint';
import { TextPicture } from '../text/TextPicture';
import { Look } from './Look';

/** The share of the free room that lies above the text. */
const RISE = { top: 0, center: 0.5, bottom: 1 };

/** What plain and rich text have in common. The node's size is measured when it is read, so it is always right. */
export abstract class TextLook extends Look {
  declare text: string;
  declare fontSize: number;
  /** 0: the height that suits the type. */
  declare lineHeight: number;
  declare align: Align;

  /** The box that the text itself fills, and its middle as the node sees it. */
  readonly filled = { x: 0, y: 0, width: 0, height: 0 };
  protected readonly letters = new TextPicture();
  private state: 'changed' | 'measuring' | 'measured' = 'changed';
  /** The value of `director.letters` when it was measured. */
  private measuredBy = 0;

  /** Breaks the text into lines and gives the node its size. */
  protected abstract layOut(): void;

  /** Measures at once, unless that has been done since the last change. */
  measure() {
    const { letters } = director;
    if (this.state === 'measuring' || (this.state === 'measured' && this.measuredBy === letters)) return;
    this.state = 'measuring';
    this.measuredBy = letters;
    this.layOut();
    this.state = 'measured';
  }

  override change() {
    if (this.state === 'measuring' || !this.valid) return;
    this.state = 'changed';
    this.node.sizeLater(this);
    super.change();
  }

  override settle() {
    this.measure();
  }

  override onLoad() {
    this.node.addLook(this.letters);
  }

  /** Out of sight the letters need no memory. */
  override onDisable() {
    this.letters.clear();
  }

  override end() {
    super.end();
    this.letters.destroy();
  }

  protected get lineStep() {
    return this.lineHeight || Math.round(this.fontSize * 1.25);
  }

  /** Puts a picture of the text where it belongs in the node's box. */
  protected place(picture: Container, { width, height }: Size, verticalAlign: keyof typeof RISE = 'center') {
    const { node } = this;
    const left = (node.width - width) * SHARE[this.align] - node.width * node.anchorX;
    const top = (node.height - height) * RISE[verticalAlign] - node.height * (1 - node.anchorY);
    picture.position.set(left, top);
    Object.assign(this.filled, { x: left + width / 2, y: -top - height / 2, width, height });
  }
}
