import { call, type NodeData, pageTabs, popup, ui } from '../../resources/kit';

/** The inside of the book's panel; its upper edge is at `TOP`, its lower one at `BOTTOM`. */
export const WIDTH = 920;
export const TOP = 694;
export const BOTTOM = -736;
const PANEL = { width: 1000, height: 1560, y: 70 };

const PAGES = [
  { name: 'tag_1', words: 'PET_ILLUSTRATED', icon: 'texture/icon#lock_18' },
  { name: 'tag_2', words: 'PET_ASSIST', icon: 'texture/icon#achieve_4' },
  { name: 'tag_3', words: 'PET_TROOPS', icon: ui('swords') },
];

/** A page of the book of wisdom; `ways` are the pages that can be turned to from there. */
export const page = (
  view: 'PetsIllustratedview' | 'PetsAssistView',
  open: string,
  ways: readonly string[],
  children: NodeData[],
): NodeData =>
  popup(view, {
    ...PANEL,
    title: 'TID_PET_WISDOM',
    about: 'world',
    close: call('close'),
    children: [
      ...pageTabs(
        PANEL,
        open,
        PAGES.map((tab, index) =>
          ways.includes(tab.name)
            ? { ...tab, click: call('turnTo', index + 1) }
            : { ...tab, opacity: tab.name === open ? 255 : 150 },
        ),
      ),
      ...children,
    ],
  });
