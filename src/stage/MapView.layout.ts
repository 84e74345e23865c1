/*
 * Describes the screen of the world map: a page view with a place for each chapter, a header above
 * it, and three panels with the details of a castle. The panels start inactive and share one
 * frame, to which each adds its own rows. Clicks are given as names of methods, so renaming a
 * handler means changing it here too.
 */
import {
  burst,
  button,
  COLOR,
  call,
  closeButton,
  edges,
  halo,
  iconButton,
  type NodeData,
  picture,
  richText,
  screen,
  sliced,
  text,
} from '../../resources/kit';
import { Chapters } from './Chapters';
import { chapterMap } from './chapterMap.parts';

/**
 * Also the upper inset of the page view, so the pages begin where the header ends. The wood is 196
 * + 400 = 596 high around y = 200 - 98 = 102, which puts its lower edge at 102 - 298 = -196.
 */
const HEADER = 196;

/** The chapter's name between the buttons to the others. */
const header: NodeData = {
  name: 'header',
  components: edges({ top: 0 }),
  anchor: [0.5, 1],
  children: [
    // Reaches beyond the upper edge, since the header stands lower where a host has buttons of its own.
    sliced('wood', { width: 1560, height: HEADER + 400, y: 200 - HEADER / 2 }),
    text('TID_SCROLL_MAP_3', { name: 'name', kind: 'number', size: 34, color: COLOR.gold, y: -44 }),
    sliced('banner-green', { width: 560, height: 116, y: -124 }),
    text('TID_SCROLL_MAP_10', {
      name: 'title',
      kind: 'title',
      size: 46,
      y: -120,
      width: 440,
      height: 60,
      components: { LocalizedLabel: {} },
    }),
    iconButton('texture/ui#back', {
      name: 'previous',
      width: 108,
      x: -356,
      y: -112,
      click: call('onPreviousClick'),
    }),
    iconButton('texture/ui#arrow', { name: 'next', width: 108, x: 356, y: -112, click: call('onNextClick') }),
    closeButton({ x: 478, y: -100, click: call('close') }),
  ],
};

/**
 * The close button is placed from this size, at 490 - 26 = 464 and 215 - 20 = 195, so it stays in
 * the upper right corner when the size changes.
 */
const PANEL = { width: 980, height: 430 };

/** The details of a castle, at the lower edge, so that the castle stays in sight. */
const castlePanel = (name: string, own: readonly NodeData[]): NodeData => ({
  name,
  ...PANEL,
  active: false,
  components: edges({ bottom: 50 }),
  children: [
    sliced('panel', { name: 'bg', ...PANEL }),
    sliced('inset', { width: 250, height: 250, x: -330 }),
    burst({ x: -330, width: 620 }),
    picture('texture/castle#castle_1', { name: 'castle', width: 224, height: 224, x: -330 }),
    text('', { name: 'castleName', kind: 'heading', align: 'left', x: -180, y: 140, width: 400, height: 56 }),
    ...own,
    closeButton({ x: PANEL.width / 2 - 26, y: PANEL.height / 2 - 20, click: call('closePanels') }),
  ],
});
/**
 * Aligned right, so longer words grow towards the castle's name and not out of the panel.
 */
const level = (words = '') =>
  text(words, { name: 'level', kind: 'number', size: 36, color: COLOR.gold, align: 'right', x: 380, y: 140 });
/**
 * One object used by both the locked and the highest panel, so a change here shows in both.
 */
const properties = text('', { name: 'properties', size: 34, align: 'left', x: -180, y: 76, width: 610, height: 50 });

/**
 * The only panel with a price and an upgrade button. Its properties are rich text under the same
 * name as the plain ones elsewhere. Total and price are separate texts, so each can have its own
 * colour, and the layout keeps them side by side whatever their width.
 */
const unlocked = castlePanel('Unlock', [
  level(),
  richText('', { name: 'properties', width: 620, x: -180, y: 76, components: { RichText: { fontSize: 34 } } }),
  {
    name: 'layout',
    ...{ x: -180, y: 0, height: 80, anchor: [0, 0.5] },
    components: { Layout: { direction: 'horizontal', spacingX: 4, fits: true } },
    children: [
      picture('item2007', { name: 'icon', width: 76, height: 76 }),
      text('0', { name: 'total', kind: 'heading', size: 36 }),
      text('/0', { name: 'consume', kind: 'heading', size: 36, color: COLOR.soft }),
    ],
  },
  halo({ width: 520, height: 230, x: 126, y: -112 }),
  button('TID_UPGRADE_CASTLE', {
    name: 'upgrade',
    ...{ size: 'medium', width: 400, x: 126, y: -112 },
    click: call('onUpgradeClick'),
  }),
]);
/**
 * A hint takes the place of the price and the button.
 */
const locked = castlePanel('Lock', [
  level(),
  properties,
  text('TID_LOCK_MONSTER', {
    name: 'hint',
    kind: 'hint',
    size: 32,
    align: 'left',
    x: -180,
    y: -76,
    width: 610,
    height: 90,
  }),
]);
/**
 * The level is fixed here, and there is nothing to pay or click but the close button.
 */
const highest = castlePanel('Max', [level('LV.MAX'), properties]);

/**
 * A new row in Chapters gets its place here by itself. Only the first chapter's map is built in,
 * and it starts inactive; the others are empty nodes, named chapter2 and so on, until their maps
 * are loaded.
 */
const maps = Chapters.map((_, index): NodeData => {
  const name = `chapter${index + 1}`;
  return index ? { name } : { name, children: [{ ...chapterMap(1), active: false }] };
});

/**
 * The header follows the page view and the panels follow both, so that they lie over the map. The
 * page view fills what the header leaves free.
 */
export default screen('MapView', {
  components: { MapView: { panels: { $component: 'CastlePanels', of: '' } }, CastlePanels: {} },
  children: [
    {
      name: 'back',
      components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
      children: [
        // In sight until a chapter has loaded.
        sliced('wood', { name: 'ground', components: { Align: { left: -40, right: -40, top: 0, bottom: -40 } } }),
        {
          name: 'pageView',
          components: {
            Align: { left: 0, right: 0, top: HEADER, bottom: 0 },
            PageView: { content: { $node: './content' } },
          },
          children: [{ name: 'content', anchor: [0, 0.5], children: maps }],
        },
        header,
      ],
    },
    unlocked,
    locked,
    highest,
  ],
});
