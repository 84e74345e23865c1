import { call, card, emptyHint, hung, iconButton, popup, ROOM, redDot, STRIP_CELL, tab } from '../../../resources/kit';
import { HEIGHT, TOP, WIDTH } from '../pet.parts';
import { foodPage } from './food.parts';
import { gradePage } from './grade.parts';
import { PAGE } from './page.parts';
import { PANEL_HEIGHT, panel } from './panel.parts';
import { skillPage } from './skill.parts';
import { starPage } from './star.parts';
import { petStrip } from './strip.parts';

const GAP = 10;
const TABS = ['TID_PET_STAR', 'TID_PET_GRADE', 'TID_PET_LV', 'TID_PET_SKILL'];
const TAB = { width: (WIDTH - 96 - 3 * 8) / 4, height: 88 };

const panelTop = TOP - STRIP_CELL.height - GAP;
const tabs = { y: panelTop - PANEL_HEIGHT - GAP - TAB.height / 2 };
const page = { y: tabs.y - TAB.height / 2 - PAGE.height / 2 };

export default popup('PetsCultureView', {
  title: 'PET_CULTURE_T',
  about: 'world',
  close: call('close'),
  parts: [{ name: 'room', height: HEIGHT - ROOM.top - 60 }, emptyHint('TID_NO_PET', { active: false })],
  children: hung(HEIGHT, [
    petStrip({ y: TOP - STRIP_CELL.height / 2 }),
    panel({ y: panelTop - PANEL_HEIGHT / 2 }),
    {
      name: 'toggleContainer',
      ...tabs,
      components: { ToggleGroup: {} },
      children: TABS.map((words, index) =>
        tab(words, {
          name: `toggle${index + 1}`,
          ...TAB,
          x: (TAB.width - WIDTH) / 2 + index * (TAB.width + 8),
          checked: !index,
          check: call('updatePage', index + 1),
          children: [redDot(TAB, { name: 'red', active: false })],
        }),
      ),
    },
    iconButton('texture/ui#info', { name: 'btnRule', width: 84, x: WIDTH / 2 - 42, ...tabs, click: call('help') }),
    card({ name: 'paper', ...PAGE, ...page }),
    ...[starPage, gradePage, foodPage, skillPage].map((one) => ({ ...one, ...page })),
  ]),
});
