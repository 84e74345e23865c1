import { type Drawing, shape } from './drawing';
import type { Frames } from './sheet';

/** The frames of a short effect, drawn for a time that runs from 0 to 1 on a plane around (0, 0). */
export const clip = (name: string, count: number, size: number, draw: (time: number) => string): Frames =>
  Object.fromEntries(
    Array.from({ length: count }, (_, step): [string, Drawing] => {
      const middle = `<g transform="translate(${size / 2} ${size / 2})">${draw(step / (count - 1))}</g>`;
      return [`${name}_${step + 1}`, shape(size, size, middle)];
    }),
  );

/** `count` places around the middle. */
export const around = (count: number, radius: (index: number) => number, from = 0) =>
  Array.from({ length: count }, (_, index) => {
    const angle = from + (index * 2 * Math.PI) / count;
    return { x: radius(index) * Math.cos(angle), y: radius(index) * Math.sin(angle), index };
  });

export const dot = (x: number, y: number, radius: number, colour: string, opacity = 1) =>
  `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${Math.max(0, radius).toFixed(1)}" fill="${colour}" opacity="${opacity.toFixed(2)}"/>`;

/** A spark with four points. */
export const spark = (x: number, y: number, size: number, colour: string) =>
  `<path d="M0-10Q1.5-1.5 10 0Q1.5 1.5 0 10Q-1.5 1.5-10 0Q-1.5-1.5 0-10z" transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${(Math.max(0.01, size) / 10).toFixed(2)})" fill="${colour}"/>`;
