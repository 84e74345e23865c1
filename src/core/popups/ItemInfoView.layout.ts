import { call, part, picture, qualityFrame, screen, text, ui } from '../../../resources/kit';

const WIDTH = 520;
const INSIDE = WIDTH - 72;

const icon = part({
  name: 'icon',
  width: 130,
  height: 130,
  x: 65 - INSIDE / 2,
  children: [
    qualityFrame(1, { name: 'bottom', width: 130, height: 130 }),
    { name: 'mask', children: [{ name: 'item', width: 100, height: 100, components: { Sprite: {} } }] },
  ],
});

export default screen('ItemInfoView', {
  blocks: false,
  children: [
    {
      name: 'window',
      width: 4000,
      height: 4000,
      components: { Button: { feedback: 'none', clicks: [call('close')] } },
    },
    {
      name: 'back',
      children: [
        {
          name: 'root',
          width: WIDTH,
          height: 300,
          components: {
            Sprite: { frame: ui('card'), mode: 'sliced' },
            Layout: { direction: 'vertical', spacingY: 20, padding: 36, fits: true },
          },
          children: [
            {
              name: 'head',
              width: INSIDE,
              height: 130,
              children: [
                icon,
                text('', {
                  name: 'itemName',
                  kind: 'heading',
                  align: 'left',
                  x: 150 - INSIDE / 2,
                  width: INSIDE - 150,
                }),
              ],
            },
            text('', { name: 'supply', size: 32, width: INSIDE, x: -INSIDE / 2, align: 'left' }),
            picture(ui('line'), { name: 'line1', width: INSIDE, height: 6 }),
            text('', { name: 'origin', kind: 'hint', width: INSIDE, x: -INSIDE / 2, align: 'left' }),
          ],
        },
      ],
    },
  ],
});
