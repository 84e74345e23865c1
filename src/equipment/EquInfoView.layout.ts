/*
 * Lays out a card that explains one item: a head with icon, name and hint, then two rich text
 * blocks and the origin. The card stacks these from top to bottom, and each of the last two has a
 * line above it that goes with it. Behind the card lies a node of 4000 by 4000 whose tap calls
 * close, so a tap beside the card dismisses it.
 */
import { call, part, picture, richText, screen, text, ui } from '../../resources/kit';
import { itemCell } from './cell.parts';

const WIDTH = 560;
/**
 * The padding of 36 on both sides is taken off: 560 - 72 = 488.
 */
const INSIDE = WIDTH - 72;
/**
 * Left edge of the contents, counted from the middle: -244. The icon is placed by its centre, so
 * it adds half its width and lies at -179.
 */
const EDGE = -INSIDE / 2;
const ICON = 130;

const block = (name: string) =>
  part(richText('', { name, width: INSIDE, x: EDGE }), { components: { RichText: { fontSize: 30, lineHeight: 42 } } });
const line = (name: string) => picture(ui('line'), { name, width: INSIDE, height: 6 });

export default screen('EquInfoView', {
  blocks: false,
  children: [
    {
      name: 'window',
      ...{ width: 4000, height: 4000 },
      components: { Button: { feedback: 'none', clicks: [call('close')] } },
    },
    {
      name: 'back',
      children: [
        {
          name: 'root',
          ...{ width: WIDTH, height: 400 },
          components: {
            Sprite: { frame: ui('card'), mode: 'sliced' },
            Layout: { direction: 'vertical', spacingY: 18, padding: 36, fits: true },
          },
          children: [
            {
              name: 'head',
              ...{ width: INSIDE, height: ICON },
              children: [
                itemCell({ name: 'icon', width: ICON, x: EDGE + ICON / 2 }),
                text('', {
                  name: 'itemName',
                  ...{ kind: 'heading', align: 'left' },
                  ...{ x: EDGE + ICON + 20, y: 24, width: INSIDE - ICON - 20, height: 56 },
                }),
                text('', { name: 'description', kind: 'hint', align: 'left', x: EDGE + ICON + 20, y: -28 }),
              ],
            },
            block('supply'),
            line('line1'),
            block('props'),
            line('line2'),
            text('', { name: 'origin', kind: 'hint', width: INSIDE, x: EDGE, align: 'left' }),
          ],
        },
      ],
    },
  ],
});
