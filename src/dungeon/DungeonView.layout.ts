/*
 * Lays out the dungeons' popup as a column of two tappable cards, one for the daily dungeons and
 * one for the tower. The cards start out without words; the DungeonItem component on them stands
 * for what they show and for the taps on them.
 */
import {
  call,
  card,
  column,
  itemSlot,
  type NodeData,
  outlook,
  popup,
  redDot,
  row,
  sliced,
  text,
} from '../../resources/kit';
import { PANEL, WIDTH } from './sizes';

const KIND = { width: WIDTH, height: 596 };
const SCENE = { width: WIDTH, height: 400 };
const DROP = 124;

/** A way into one of the two kinds: its picture, and below it what can be won. */
const kind = (place: number): NodeData => {
  // Positions count from the card's centre, so its upper edge is at 596 / 2 = 298 and the scene,
  // 400 high, ends at -102.
  const top = KIND.height / 2;
  // Centred in the strip that the scene leaves free: (596 - 400) / 2 - 298 = -200.
  const drops = row(
    [1, 2, 3, 4].map((index) => itemSlot({ name: `drop_${index}`, width: DROP, click: call('explain') })),
    { x: (WIDTH - 4 * DROP - 60) / 2 - 26, y: (KIND.height - SCENE.height) / 2 - top, gap: 16 },
  );
  // The place becomes part of the name, and the entrances and badges of the room find the cards by
  // the paths that end in list0 and list1.
  return card({
    name: `list${place}`,
    ...KIND,
    components: { DungeonItem: {}, Button: { feedback: 'scale', clicks: [call('onClick')] } },
    children: [
      outlook('texture/texture14#c1', {
        ...SCENE,
        y: top - SCENE.height / 2,
        shown: { ...SCENE, name: 'scene' },
      }),
      sliced('banner-green', { width: 330, height: 116, x: 190 - WIDTH / 2, y: top - 62 }),
      text('', { name: 'dungeonName', kind: 'title', size: 50, x: 190 - WIDTH / 2, y: top - 56 }),
      sliced('pill', {
        name: 'limit',
        ...{ width: 330, height: 70, x: WIDTH / 2 - 195, y: top - SCENE.height + 58 },
        children: [text('', { name: 'words', kind: 'small', size: 34, width: 300, height: 46 })],
      }),
      text('', {
        name: 'drop',
        kind: 'hint',
        size: 30,
        align: 'left',
        ...{ x: 30 - WIDTH / 2, y: (KIND.height - SCENE.height) / 2 - top, width: 330, height: 120, overflow: 'wrap' },
      }),
      ...drops,
      redDot(KIND, { name: 'red', active: false }),
    ],
  });
};

export default popup('DungeonView', {
  ...PANEL,
  title: 'DUNGEON_TIP_11',
  about: 'hero',
  close: call('quit'),
  children: column([kind(0), kind(1)], { y: -24, gap: 26 }),
});
