import { type ButtonOptions, button, call, card, column, type NodeData, screen } from '../../resources/kit';

const BUTTON = { width: 300, height: 108 };
const GAP = 20;

/** What can be done with somebody, beside his head: a tap elsewhere closes it. */
export const functionsPopup = (
  view: 'FriendFunctionsView' | 'ChatFunctionsView',
  functions: readonly (ButtonOptions & { words: string })[],
): NodeData =>
  screen(view, {
    blocks: false,
    children: [
      {
        name: 'back',
        ...{ width: 4000, height: 4000 },
        components: { Button: { feedback: 'none', clicks: [call('close')] } },
        children: [
          card({
            name: 'root',
            look: 'wood',
            width: BUTTON.width + 64,
            height: functions.length * (BUTTON.height + GAP) + 48,
            components: { BlockInput: {} },
            children: column(
              functions.map(({ words, ...own }) => button(words, { ...BUTTON, size: 'medium', ...own })),
              { gap: GAP, y: 4 },
            ),
          }),
        ],
      },
    ],
  });
