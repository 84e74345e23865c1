/*
 * Builds the node data for sliders, progress bars and edit fields. `slider` uses `progressBar` as
 * its track, and components find their child nodes by paths such as './bar', so the children's
 * names must match those paths. Options a function does not use itself go on to `part` as the
 * caller's own fields.
 */
import type { NodeData } from '../../src/engine/prefab';
import { COLOR, SMALLEST_TEXT } from './look';
import { type Call, part, picture, sliced, ui } from './part';
import { text } from './text';

/**
 * One `progress` sets the component, the fill and the handle, so they agree from the start.
 */
export function slider(options: NodeData & { progress?: number; slide?: Call } = {}): NodeData {
  // The width is taken out of `own` because the track and the handle need it too: with 420 and 0.6
  // the handle starts at 0.1 * 420 = 42 right of the middle.
  const { progress = 1, slide, width = 520, ...own } = options;
  // The name must stay 'track', which the Slider's `bar` reference looks up.
  const bar = progressBar({ name: 'track', width, height: 32, progress });
  return part(
    {
      width,
      height: 80,
      components: {
        Slider: {
          progress,
          handle: { $node: './handle' },
          bar: { $component: 'ProgressBar', of: './track' },
          ...(slide ? { slides: [slide] } : {}),
        },
      },
      children: [bar, picture(ui('handle'), { name: 'handle', width: 72, height: 72, x: (progress - 0.5) * width })],
    },
    own,
  );
}

interface BarOptions extends NodeData {
  /**
   * A share from 0 to 1; nothing here clamps it.
   */
  progress?: number;
  /** The fill's colour. */
  tone?: 'green' | 'gold' | 'red' | 'blue';
  /** Words over the bar; their node is called "text". */
  words?: string;
  /**
   * Fills from the right edge towards the left.
   */
  reverse?: boolean;
}

/** A progress bar; its fill is called "bar". */
export function progressBar(options: BarOptions = {}): NodeData {
  const { progress = 0.5, tone = 'green', words, reverse = false, width = 400, height = 40, ...own } = options;
  // Leaves 6 free at each end of the frame: a bar 440 wide has 428 to fill.
  const length = width - 12;
  // The fill is anchored at the end it grows from: for 428 that is x -214, or 214 when reversed.
  const side = reverse ? 1 : -1;
  return part(
    {
      width,
      height,
      components: {
        Sprite: { frame: ui('bar'), mode: 'sliced' },
        ProgressBar: { progress, length, reverse, bar: { $node: './bar' } },
      },
      children: [
        sliced(`bar-${tone}`, {
          name: 'bar',
          width: length * progress,
          height: height - 12,
          x: (side * length) / 2,
          anchor: [reverse ? 1 : 0, 0.5],
        }),
        ...(words === undefined
          ? []
          : [text(words, { name: 'text', kind: 'small', size: Math.max(SMALLEST_TEXT, height * 0.8) })]),
      ],
    },
    own,
  );
}

/** A line to type in: a field, and on it the edit box, which gets the name. Spread both into `children`. */
export function editBox(
  placeholder: string,
  options: NodeData & { maxLength?: number; password?: boolean; size?: number } = {},
): NodeData[] {
  // `x` and `y` are taken out so that both nodes get them; the name stays in `own` and reaches
  // only the edit box.
  const { maxLength = 20, password = false, size = 38, width = 600, height = 96, x = 0, y = 0, ...own } = options;
  const box = { EditBox: { text: '', placeholder, maxLength, password, fontSize: size } };
  return [
    sliced('field', { width, height, x, y }),
    part({ width: width - 56, height, x, y, color: COLOR.ink, components: box }, own),
  ];
}
