import type { NodeData } from '../../src/engine/prefab';
import { type Call, part, picture, sliced, ui } from './part';
import { text } from './text';

interface PageTab extends NodeData {
  name: string;
  words: string;
  icon: { $frame: string } | string;
  click?: Call;
}

const GAP = 14;

/** The room that the tabs need below the panel. */
export const PAGE_TABS = 164;

/**
 * Tabs below a panel that lead to its other pages; that of the open page hangs lower. Each has a "red" dot. Spread them
 * into the panel's `children`.
 */
export const pageTabs = (open: string, pages: readonly PageTab[], width = 226): NodeData[] =>
  pages.map(({ words, icon, click, ...own }, index) => {
    const isOpen = own.name === open;
    const look = sliced(isOpen ? 'nav-on' : 'nav', {
      ...{ width, height: 210, z: -1 },
      x: (index - (pages.length - 1) / 2) * (width + GAP),
      components: {
        Align: { bottom: isOpen ? -183 : -167 },
        ...(click && { Button: { feedback: 'scale', clicks: [click] } }),
      },
      children: [
        sliced('tile', { width: 102, height: 104, y: 0 }),
        picture(icon, { name: 'icon', width: 76, height: 76, y: 4 }),
        text(words, { name: 'text', kind: 'number', size: 38, y: -68 }),
        picture(ui('dot'), { name: 'red', width: 48, height: 48, x: 54, y: 38, active: false }),
      ],
    });
    return part(look, own);
  });
