/*
 * Lays out the popup of titles: one list that takes the free height, and one hidden row that
 * TitleView uses as the pattern for its entries.
 */
import { COLOR, call, card, INSIDE, list, type NodeData, picture, popup, progressBar, text } from '../../resources/kit';

const ROW = { width: INSIDE.large, height: 196 };
/**
 * Positions count from the row's middle, so LEFT + n lies n inside its left edge. The bar, 400
 * wide and centred at LEFT + 364, starts at LEFT + 164, in line with the name and the level above
 * it.
 */
const LEFT = -ROW.width / 2;

/** One kind of adventure, and how far the player is with it. */
const title: NodeData = card({
  name: 'cell',
  ...{ ...ROW, active: false },
  components: { TitleRow: {} },
  children: [
    picture('texture/adventure#task_0', { name: 'icon', width: 116, height: 116, x: LEFT + 84, y: 6 }),
    text('', { name: 'name', kind: 'heading', size: 38, align: 'left', x: LEFT + 164, y: 54, width: 290, height: 52 }),
    text('', { name: 'lv', kind: 'heading', size: 34, color: COLOR.blue, align: 'left', x: LEFT + 164, y: 6 }),
    progressBar({ name: 'bar', tone: 'gold', width: 400, height: 48, x: LEFT + 364, y: -52, words: '' }),
    text('', {
      name: 'bonus',
      ...{ kind: 'heading', size: 31, color: COLOR.good, align: 'right' },
      ...{ x: ROW.width / 2 - 28, y: 20, width: 330, height: 110, overflow: 'wrap' },
    }),
  ],
});

/**
 * The row stands beside the list and not in it, because TitleView passes it to list.show as a
 * template.
 */
export default popup('TitleView', {
  title: 'TID_ADVENTURE_TITLES',
  about: 'world',
  close: call('close'),
  parts: [
    list({
      name: 'list',
      ...{ width: ROW.width, height: 0, grows: true, gap: 14, components: { ListView: {} } },
    }),
  ],
  children: [title],
});
