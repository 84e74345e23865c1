import type { NodeData } from '../../src/engine/prefab';
import { avatar } from './items';
import { COLOR } from './look';
import { line } from './panels';
import { type Call, part, picture, sliced, ui } from './part';
import { text } from './text';

interface TabsOptions extends NodeData {
  /** What each tab's node is called, "tab1" and so on when left out. */
  names?: readonly string[];
  gap?: number;
  /** Called with each change; the toggle tells which tab it is by its name or tag. */
  check?: Call;
}

/** Tabs of equal width, the first one chosen. */
export function tabs(words: readonly string[], options: TabsOptions): NodeData {
  const { names, gap = 12, check, ...own } = options;
  const width = ((own.width ?? 900) - gap * (words.length - 1)) / words.length;
  const height = own.height ?? 96;
  const children = words.map((word, index) =>
    tab(word, {
      name: names?.[index] ?? `tab${index + 1}`,
      tag: index,
      width,
      height,
      x: (index - (words.length - 1) / 2) * (width + gap),
      checked: index === 0,
      ...(check ? { check } : {}),
    }),
  );
  return part({ name: 'tabs', width: 900, height, components: { ToggleGroup: {} }, children }, own);
}

/** A toggle with a "text" and, while chosen, an "on", in a toggle group on the parent. */
export function tab(word: string, options: ToggleOptions): NodeData {
  const { checked = false, check, width = 280, height = 96, ...own } = options;
  return part(
    {
      width,
      height,
      components: {
        Sprite: { frame: ui('tab'), mode: 'sliced' },
        Toggle: {
          feedback: 'none',
          checked,
          checkMark: { $node: './on' },
          group: { $component: 'ToggleGroup', of: '..' },
          ...(check ? { checks: [check] } : {}),
        },
      },
      children: [
        sliced('tab-on', { name: 'on', width, height }),
        text(word, {
          name: 'text',
          kind: 'number',
          size: 40,
          rim: COLOR.wood,
          width: width - 24,
          height: Math.max(52, height - 44),
        }),
      ],
    },
    own,
  );
}

interface ToggleOptions extends NodeData {
  checked?: boolean;
  check?: Call;
}

/** A head to choose among others, in a toggle group on the parent. */
export function headToggle(head: string, options: ToggleOptions = {}): NodeData {
  const { checked = false, check, width = 168, ...own } = options;
  const lit: NodeData = {
    name: 'on',
    width,
    height: width,
    children: [
      sliced('ring-on', { width, height: width }),
      picture(ui('tick'), { width: 66, height: 66, x: width * 0.34, y: -width * 0.34 }),
    ],
  };
  const group = { $component: 'ToggleGroup', of: '..' };
  const base = part(avatar({ head, width }), { components: { Toggle: { group } } });
  return toggle(base, { checked, ...(check ? { check } : {}), ...own }, lit);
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

const side = (word: string, x: number) => text(word, { kind: 'small', size: 30, rim: COLOR.wood, x });

/** On or off, for settings; with `words` it also says which. */
export const toggleSwitch = ({ words = false, ...options }: ToggleOptions & { words?: boolean } = {}): NodeData =>
  toggle(
    {
      width: 152,
      height: 80,
      components: { Sprite: { frame: ui('switch') } },
      children: words ? [side('OFF', 32)] : [],
    },
    options,
    picture(ui('switch-on'), { name: 'on', width: 152, height: 80, children: words ? [side('ON', -34)] : [] }),
  );

/** Puts a switch on something larger, so that a tap anywhere on that turns it. */
export function switched(whole: (control: NodeData) => NodeData, options: Parameters<typeof toggleSwitch>[0]) {
  const { components: { Toggle, ...components } = {}, ...control } = toggleSwitch({ ...options, name: 'control' });
  const turns = { ...Toggle, feedback: 'none', checkMark: { $node: './control.on' } } as const;
  return part(whole({ ...control, components }), { components: { Toggle: turns } });
}

/** A box to tick. Its words belong to it, and can be tapped as well; their node is called `label`. */
export function checkBox({
  words = '',
  label = 'words',
  checked = true,
  check,
  ...own
}: ToggleOptions & { words?: string; label?: string }): NodeData {
  const size = { width: 64, height: 64 };
  const tick = picture(ui('check-on'), { name: 'on', ...size });
  const toggled = { checked, checkMark: { $node: './box.on' }, ...(check ? { checks: [check] } : {}) };
  const box = picture(ui('check'), { name: 'box', ...size, children: [tick] });
  // Higher than the box, so that it is easy to tap.
  const whole = line([box, text(words, { name: label })], { gap: 16, height: 92 });
  return part(whole, part({ components: { Toggle: toggled } }, own));
}
