import { createCanvas } from '@napi-rs/canvas';
import { endServices } from '../../../core/service';
import { useHost } from '../../../host/host';
import { TestHost } from '../../../host/test/TestHost';
import { TestScreen } from '../../../host/test/TestScreen';
import { Stage } from '../Stage';

const COLORS = { r: '#ff0000', g: '#00ff00', b: '#0000ff', w: '#ffffff', k: '#000000' } as const;
type Color = keyof typeof COLORS;

/** Pixels for each letter. */
const CELL = 10;

/** A picture with a square for each letter of the rows. */
export function picture(...rows: string[]) {
  const canvas = createCanvas(rows[0]!.length * CELL, rows.length * CELL);
  const context = canvas.getContext('2d');
  rows.forEach((row, y) => {
    [...row].forEach((letter, x) => {
      context.fillStyle = COLORS[letter as Color] ?? '#00000000';
      context.fillRect(x * CELL, y * CELL, CELL, CELL);
    });
  });
  return canvas;
}

/** The colours in the middle of each square, as letters. A dot is transparent, and "?" another colour. */
export function seen({ canvas, context }: Stage) {
  const letterAt = (x: number, y: number) => {
    const [red, green, blue, alpha] = context.getImageData(x, y, 1, 1).data;
    if (!alpha) return '.';
    const color = `#${[red, green, blue].map((part) => part!.toString(16).padStart(2, '0')).join('')}`;
    return Object.entries(COLORS).find(([, known]) => known === color)?.[0] ?? '?';
  };
  const middles = (length: number) => Array.from({ length: length / CELL }, (_, index) => (index + 0.5) * CELL);
  return middles(canvas.height).map((y) =>
    middles(canvas.width)
      .map((x) => letterAt(x, y))
      .join(''),
  );
}

/** Gives the phone a screen of so many pixels, with a finger on it. */
export function newFinger(phone: TestHost, width: number, height: number) {
  endServices('game');
  const screen = new TestScreen(width, height, 2);
  phone.screen = screen;
  /** Moves from point to point, in so many milliseconds each. */
  const drag = (points: readonly (readonly [number, number])[], milliseconds = 10) => {
    points.forEach(([x, y], index) => {
      if (index) phone.advance(milliseconds);
      screen.touch(index ? 'move' : 'start', x, y);
    });
    screen.touch('end', ...points.at(-1)!);
  };
  const tap = (x: number, y: number) => drag([[x, y]]);
  return { screen, drag, tap };
}

/** A phone with a stage of so many squares each way. */
export function newStage(columns: number, rows: number, options: ConstructorParameters<typeof Stage>[0] = {}) {
  const phone = new TestHost();
  useHost(phone);
  const size = { width: columns * CELL, height: rows * CELL };
  const finger = newFinger(phone, size.width, size.height);
  return { phone, ...finger, stage: new Stage({ ...size, ...options }) };
}
