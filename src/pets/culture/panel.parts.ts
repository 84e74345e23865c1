/*
 * Lays out the panel of the chosen pet: the glade with the pet on its podium and an info card
 * beside it, and two rows of four stat cards underneath. The sizes at the top are derived from
 * each other, so a change to the glade or the stat cards moves the rest along. Children later in
 * the list lie over earlier ones, which is why the scenery comes first and the rising words and
 * the info card after the pet.
 */
import {
  burst,
  COLOR,
  card,
  grid,
  LAND,
  type NodeData,
  outlook,
  picture,
  progressBar,
  row,
  sliced,
  text,
  track,
  ui,
} from '../../../resources/kit';
import { starRow, WIDTH } from '../pet.parts';

const GLADE = { width: WIDTH, height: 380 };
/**
 * Four cards and three gaps of 8 fill WIDTH exactly.
 */
const STATS = { width: (WIDTH - 24) / 4, height: 80 };
/**
 * 380 + 8 + 160 + 8 = 556: the glade, a gap, and two rows of stats with a gap between them.
 */
export const PANEL_HEIGHT = GLADE.height + 8 + STATS.height * 2 + 8;

/**
 * Positions count from the panel's centre. (556 - 380) / 2 = 88 lifts the glade until its top edge
 * meets the panel's at 278, and its lower edge is then at -102.
 */
const MIDDLE = (PANEL_HEIGHT - GLADE.height) / 2;
/**
 * The y is 74 above the glade's lower edge: 88 - 190 + 74 = -28. Podium, burst and rising words
 * are all placed from here.
 */
const PET = { x: -268, y: MIDDLE - GLADE.height / 2 + 74 };
/**
 * The right edge ends 24 before the panel's, and 332 within the glade's 380 leaves 24 above and
 * below as well.
 */
const CARD = { width: 500, height: 332, x: WIDTH / 2 - 274, y: MIDDLE };
/**
 * Card contents run from -220 to 220, which is 30 in from each edge and gives the 440 of INSIDE.
 */
const LEFT = 30 - CARD.width / 2;
const INSIDE = CARD.width - 60;

/** The eight values in the order in which the screen names them. */
const STATS_SHOWN = [
  [10, 'TID_HP_VALUE'],
  [11, 'TID_CLOSE_HURT'],
  [13, 'TID_BLOCK_HURT'],
  [14, 'TID_CRIT_VALUE'],
  [12, 'TID_RANGE_HURT'],
  [15, 'TID_DODGE_VALUE'],
  [16, 'TID_RANGE_VALUE'],
  [17, 'TID_BLOCK_VALUE'],
] as const;

/**
 * The two labels are numbered differently: desc counts places from 1, while v carries the
 * property's id. The third card thus holds desc3 and v13.
 */
const stat = ([id, words]: (typeof STATS_SHOWN)[number], index: number): NodeData =>
  card({
    look: 'inset',
    ...STATS,
    children: [
      picture(`property_${id}`, { width: 50, height: 50, x: 36 - STATS.width / 2, y: 2 }),
      text(words, { name: `desc${index + 1}`, kind: 'hint', size: 30, align: 'left', x: 68 - STATS.width / 2, y: 18 }),
      text('0', {
        name: `v${id}`,
        ...{ kind: 'heading', size: 34, align: 'left', x: 68 - STATS.width / 2, y: -16 },
        ...{ width: STATS.width - 80, height: 42 },
      }),
    ],
  });

/**
 * The words climb from y 32 to 222, reach full size at 0.3 and fade from 0.6. The node itself is
 * given no y, as this track sets it, and the last key hides it again.
 */
const LEVEL_UP = {
  seconds: 0.9,
  tracks: [
    track('active', [0, true], [0.9, false]),
    track('y', [0, PET.y + 60, 'out'], [0.9, PET.y + 250]),
    track('scale', [0, 0.4, 'back'], [0.3, 1], [0.9, 1]),
    track('opacity', [0, 255], [0.6, 255], [0.9, 0]),
  ],
};

/** Words that rise from the pet as its level does. */
const levelUp: NodeData = {
  name: 'lvUpSpine',
  ...{ x: PET.x, active: false },
  components: { Animation: { clips: { combatEffectivenessUp: LEVEL_UP } } },
  children: row(
    [
      picture(ui('up'), { width: 72, height: 72 }),
      text('TID_PET_LV_UP', { kind: 'title', size: 50, color: COLOR.gold, width: 240, height: 66 }),
    ],
    { gap: 0 },
  ),
};

/**
 * The pill's right edge falls on 220, the end of the inner width. The exp text shares its y with
 * the bar and follows it in the list, so that it is written across it.
 */
const info = card({
  name: 'pet',
  ...CARD,
  children: [
    picture('texture/pet/star#b', { name: 'gd', x: LEFT + 34, y: 104, scale: 0.86 }),
    text('', {
      name: 'name',
      ...{ kind: 'title', size: 42, align: 'left', x: LEFT + 84, y: 104, width: INSIDE - 84, height: 56 },
    }),
    starRow(46, { x: LEFT, y: 38 }),
    sliced('pill', {
      ...{ width: 106, height: 46, x: INSIDE / 2 - 53, y: 38 },
      children: [text('', { name: 'tp', kind: 'small', size: 30 })],
    }),
    text('', { name: 'lv', kind: 'heading', size: 32, align: 'left', x: LEFT, y: -28 }),
    picture(ui('swords'), { width: 46, height: 46, x: LEFT + 168, y: -28 }),
    text('', { name: 'pow', kind: 'heading', size: 32, align: 'left', x: LEFT + 198, y: -28 }),
    progressBar({ name: 'p', tone: 'blue', width: INSIDE, height: 38, y: -92 }),
    text('', { name: 'exp', kind: 'small', size: 30, y: -92 }),
  ],
});

/** The chosen pet, alive on its glade, and all that can be said of it. */
export const panel = (own: NodeData): NodeData => ({
  name: 'selectPet',
  ...{ width: WIDTH, height: PANEL_HEIGHT },
  components: { PetPanel: {} },
  children: [
    outlook('texture/glade', { ...GLADE, y: MIDDLE, shown: { ...LAND, x: -250, y: -150 } }),
    picture(ui('podium'), { width: 320, height: 104, x: PET.x, y: PET.y - 16 }),
    burst({ x: PET.x, y: PET.y + 120, width: 560 }),
    { ...PET, scale: 1.25, children: [{ name: 'icon' }] },
    levelUp,
    info,
    ...grid(STATS_SHOWN.map(stat), { columns: 4, gap: 8, y: STATS.height + 4 - PANEL_HEIGHT / 2 }),
  ],
  ...own,
});
