/*
 * Draws a filled disc with x and y as its centre, reading r anew each time so that a clip can
 * change it.
 */
import { Node, type NodeOptions } from './Node';

interface CircleOptions extends NodeOptions {
  r?: number;
  fillStyle?: string;
}

/** A disc around its place. */
export class Circle extends Node {
  r: number;
  fillStyle: string;

  constructor({ r = 0, fillStyle = '#efefef', ...others }: CircleOptions) {
    super(others);
    this.r = r;
    this.fillStyle = fillStyle;
  }

  protected override paint(context: CanvasRenderingContext2D) {
    // Without a new path, earlier shapes would be filled again.
    context.beginPath();
    context.arc(this.x, this.y, this.r, 0, 2 * Math.PI);
    context.fillStyle = this.fillStyle;
    context.fill();
  }
}
