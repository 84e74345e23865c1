import type { NodeData } from '../../src/engine/prefab';
import { COLOR } from './look';
import { type Call, part, picture, sliced, ui } from './part';
import { text } from './text';

export interface TabsOptions extends NodeData {
  /** What each tab's node is called, "tab1" and so on when left out. */
  names?: readonly string[];
  gap?: number;
  /** Called with each change; the toggle tells which tab it is by its name or tag. */
  check?: Call;
}

/** Tabs of equal width, the first one chosen; each is a toggle with a "text" and, while chosen, an "on". */
export function tabs(words: readonly string[], options: TabsOptions): NodeData {
  const { names, gap = 12, check, ...own } = options;
  const width = ((own.width ?? 900) - gap * (words.length - 1)) / words.length;
  const height = own.height ?? 96;
  const tab = (word: string, index: number): NodeData => ({
    name: names?.[index] ?? `tab${index + 1}`,
    tag: index,
    width,
    height,
    x: (index - (words.length - 1) / 2) * (width + gap),
    components: {
      Sprite: { frame: ui('tab'), mode: 'sliced' },
      Toggle: {
        feedback: 'none',
        checked: index === 0,
        checkMark: { $node: './on' },
        group: { $component: 'ToggleGroup', of: '..' },
        ...(check ? { checks: [check] } : {}),
      },
    },
    children: [
      sliced('tab-on', { name: 'on', width, height }),
      text(word, { name: 'text', kind: 'number', size: 40, rim: COLOR.wood, width: width - 24, height: 52 }),
    ],
  });
  return part({ name: 'tabs', width: 900, height, components: { ToggleGroup: {} }, children: words.map(tab) }, own);
}

export interface ToggleOptions extends NodeData {
  checked?: boolean;
  check?: Call;
}

const toggle = (base: NodeData, { checked = true, check, ...own }: ToggleOptions, mark: NodeData) =>
  part(
    part(base, {
      components: {
        Toggle: { checked, checkMark: { $node: `./${mark.name}` }, ...(check ? { checks: [check] } : {}) },
      },
      children: [mark],
    }),
    own,
  );

/** On or off, for settings. */
export const toggleSwitch = (options: ToggleOptions = {}): NodeData =>
  toggle(
    { width: 152, height: 80, components: { Sprite: { frame: ui('switch') } } },
    options,
    picture(ui('switch-on'), { name: 'on', width: 152, height: 80 }),
  );

/** A box to tick; its words stand beside it as a text of the screen. */
export const checkBox = (options: ToggleOptions = {}): NodeData =>
  toggle(
    { width: 64, height: 64, components: { Sprite: { frame: ui('check') } } },
    options,
    picture(ui('check-on'), { name: 'on', width: 64, height: 64 }),
  );
