import { call, INSIDE, type NodeData, pageTabs, popup } from '../../resources/kit';

export const WIDTH = INSIDE.large;

const PAGES = [
  { name: 'tag_1', words: 'PET_ILLUSTRATED', icon: 'texture/icon#lock_18' },
  { name: 'tag_2', words: 'PET_ASSIST', icon: 'texture/icon#achieve_4' },
];

/** A page of the book of wisdom; `ways` are the pages that can be turned to from there. */
export const page = (
  view: 'PetsIllustratedview' | 'PetsAssistView',
  { open, ways, ...own }: { open: string; ways: readonly string[]; parts: NodeData[]; children?: NodeData[] },
): NodeData =>
  popup(view, {
    title: 'TID_PET_WISDOM',
    about: 'world',
    close: call('close'),
    keeps: 'bottom',
    gap: 14,
    ...own,
    children: [
      ...pageTabs(
        open,
        PAGES.map((tab, index) =>
          ways.includes(tab.name)
            ? { ...tab, click: call('turnTo', index + 1) }
            : { ...tab, opacity: tab.name === open ? 255 : 150 },
        ),
      ),
      ...(own.children ?? []),
    ],
  });
