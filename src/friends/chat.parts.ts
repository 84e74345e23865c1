import {
  ALL,
  avatar,
  button,
  type Call,
  editBox,
  emptyHint,
  INSIDE,
  list,
  type NodeData,
  part,
  picture,
  text,
  ui,
} from '../../resources/kit';
import { ABOVE, GAP, HEAD, PADDING, roomFor } from './lineSize';
import { LONGEST_LINE } from './rules';

const WIDTH = INSIDE.large;

const side = (name: 'them' | 'me', width: number, look: string, click?: Call): NodeData => {
  const way = name === 'them' ? -1 : 1;
  const [near, far] = way < 0 ? (['left', 'right'] as const) : (['right', 'left'] as const);
  const x = way * (width / 2 - HEAD - GAP);
  const words = text('', {
    name: 'text',
    ...{ size: 34, align: 'left', width: roomFor(width) },
    ...{ x: way < 0 ? PADDING.x : -PADDING.x, y: -PADDING.y, anchor: [way < 0 ? 0 : 1, 1] },
  });
  const bubble = picture(look, { name: 'bubble', width: 200, height: 90, x, y: -ABOVE, anchor: [way < 0 ? 0 : 1, 1] });
  const dog = picture('texture/Pet#81', {
    name: 'dog',
    ...{ width: 72, height: 72, active: false },
    ...{ scale: [-way, 1] },
  });
  return {
    name,
    children: [
      avatar({ width: HEAD, x: way * (width / 2 - HEAD / 2), y: -HEAD / 2 - 6, ...(click && { click }) }),
      text('', { name: 'name', kind: 'heading', size: 30, align: near, x, y: -22, width: 260, height: 38 }),
      text('', { name: 'lv', kind: 'hint', size: 30, align: far, x: -x, y: -22 }),
      part(bubble, { components: { Sprite: { mode: 'sliced' } }, children: [words, dog] }),
    ],
  };
};

/** A `ChatLine` of any chat, to be copied for a list. A tap on somebody else's head calls `click`. */
export const chatLine = (width: number, click?: Call): NodeData => ({
  name: 'line',
  ...{ width, height: HEAD, anchor: [0.5, 1], active: false },
  components: { ChatLine: {} },
  children: [side('them', width, '138', click), side('me', width, 'u72')],
});

/** All that was said, as high as the window has room; `nothing` is the hint while it is empty. */
export const chatList = (nothing: string): NodeData =>
  part(list({ name: 'list', width: WIDTH - 32, height: ALL, grows: true, gap: 0, padding: 12 }), {
    components: { ListView: {}, Sprite: { frame: ui('inset'), mode: 'sliced' } },
    children: [part(emptyHint(nothing, { active: false }), { components: { Align: { centerY: 0 } } })],
  });

/** The box in which the player writes, "input", and the button "send" with what lies `over` it. */
export const inputLine = (send: Call, over: readonly NodeData[] = []): NodeData => ({
  name: 'below',
  height: 108,
  children: [
    ...editBox('TID_CHAT_TIPS', {
      name: 'input',
      ...{ x: -120, width: WIDTH - 250, size: 32, maxLength: LONGEST_LINE },
    }),
    button('TID_CHAT_SEND', {
      name: 'send',
      ...{ size: 'medium', width: 220, x: WIDTH / 2 - 110, click: send },
      children: over,
    }),
  ],
});
