/*
 * Builds a button from two children: a picture or plain rectangle of its full size, and the text
 * drawn over it.
 */
import type { HostPicture } from '../../host/host';
import { Font } from './Font';
import { Node, type NodeOptions } from './Node';
import { React } from './React';
import { Sprite } from './Sprite';
import type { Corners } from './Stage';

interface ButtonOptions extends NodeOptions {
  text?: string;
  /** Lies beneath the text in place of a plain rectangle. */
  borderImage?: HostPicture;
  borderMode?: '' | 'sliced' | 'round';
  round?: Corners;
}

/**
 * Of a sliced button 100 wide, the 40 between the borders are stretched.
 */
const BORDERS = { left: 30, right: 30, top: 30, bottom: 30 };

/** A button with a text in its middle. */
export class Button extends Node {
  override readonly clips = true;

  constructor({ text, borderImage: texture, borderMode = 'sliced', round, ...others }: ButtonOptions) {
    super(others);
    const { width, height } = this;
    // These children get their NODE_ID before the button is added anywhere, so at equal zIndex the
    // button is touched first.
    this.addChild(
      texture
        ? new Sprite({ width, height, texture, drawType: borderMode, borderData: BORDERS, round })
        : new React({ width, height, fillStyle: '#e1e1e1', round }),
    );
    this.addChild(new Font({ x: width / 2, text, textAlign: 'center', fillStyle: '#161616', lineHeight: height }));
  }
}
