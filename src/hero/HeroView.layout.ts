/*
 * Builds the node tree of the hero panel: the hero on a stand, three worn items on each side, the
 * pet buttons beneath them, and the derived stats in two columns. The helper functions give each
 * slot, pet button and stat its nodes, and the default export puts them at offsets from TOP and
 * WIDTH. Node names and the method names in `call` are the link to HeroView: `equ_1` becomes
 * `equ_[0]`, `v1` becomes `v[0]`, and `showItem`, `choosePet` and `showHat` are its handlers.
 * Renaming one side alone breaks that link.
 */
import {
  COLOR,
  call,
  card,
  column,
  type NodeData,
  part,
  picture,
  qualityFrame,
  sliced,
  switched,
  text,
  track,
  ui,
} from '../../resources/kit';
import { slotShade } from '../equipment/cell.parts';
import { petHead } from '../pets/pet.parts';
import { heroScreen, stand, statName, TOP, WIDTH } from './hero.parts';
import { powers } from './PowersVector';

/**
 * The height of the stand. Nodes near its lower edge are placed from TOP - HEIGHT, so the combat
 * power, the helmet switch and the ground pet move along when it changes.
 */
const HEIGHT = 1000;
const SLOT = 150;
/**
 * Distance of a slot's centre from the middle: the outer edge of the slot then lies 26 inside the
 * edge of WIDTH.
 */
const SIDE = WIDTH / 2 - SLOT / 2 - 26;

/**
 * The opacity ends at 90, where it began, so the loop has no visible jump. The node it moves is
 * the child `effect`, which starts inactive until HeroView switches it on.
 */
const shine = {
  seconds: 2,
  loop: true,
  tracks: [{ node: 'effect', ...track('opacity', [0, 90, 'inOut'], [1, 255, 'inOut'], [2, 90]) }],
} as const;

/** Five stars, of which the first ones are lit. */
const stars: NodeData = {
  name: 'lv_star',
  y: SLOT / 2 - 16,
  children: [1, 2, 3, 4, 5].map((star) =>
    picture('texture/pet/star#0', {
      name: `star${star}`,
      ...{ width: 28, height: 28, x: (star - 3) * 25 },
      children: [picture('texture/pet/star#4', { name: 'on', width: 28, height: 28 })],
    }),
  ),
};

/** The worn item of a slot, from 1. */
const worn = (slot: number): NodeData => ({
  name: `equ_${slot}`,
  width: SLOT,
  height: SLOT,
  components: {
    Animation: { clips: { equipmentLight: shine } },
    Button: { feedback: 'scale', clicks: [call('showItem', slot)] },
  },
  children: [
    picture(ui('glow'), { name: 'effect', width: SLOT * 1.5, height: SLOT * 1.5, active: false }),
    qualityFrame(0, { name: 'quality', width: SLOT, height: SLOT }),
    slotShade(slot - 1, 96),
    { name: 'icon', width: 96, height: 96, y: -2, components: { Sprite: {} } },
    stars,
    text('', { name: 'lv', kind: 'small', align: 'left', x: 12 - SLOT / 2, y: 26 - SLOT / 2 }),
    text('', { name: 'refined', kind: 'small', align: 'right', x: SLOT / 2 - 12, y: 26 - SLOT / 2 }),
  ],
});

/** The button to choose the hero's pet of one kind. */
const pet = (name: string, kind: number): NodeData => ({
  name,
  width: SLOT,
  height: SLOT,
  components: { Button: { feedback: 'scale', clicks: [call('choosePet', kind)] } },
  children: [
    qualityFrame(0, { width: SLOT, height: SLOT }),
    picture(ui('more'), { name: 'icon', width: 72, height: 72, y: 12 }),
    petHead({ name: 'pet', width: SLOT, active: false }),
    text('PET_SET_S', { name: 'lab', kind: 'small', size: 30, y: 22 - SLOT / 2 }),
    picture(ui('dot'), { name: 'red', width: 48, height: 48, x: SLOT / 2 - 8, y: SLOT / 2 - 8, active: false }),
  ],
});

/**
 * Slots count from 1 here, while HeroView's arrays count from 0. The six slots share the one
 * `stars` object, so a change to it changes the description of all of them.
 */
const slots = [1, 2, 3, 4, 5, 6].map(worn);
/**
 * Three slots and two gaps are 3 * 150 + 2 * 24 = 498 high. Half of that is SLOT * 1.5 + 24, so
 * `y` is the middle of a column whose top edge is 26 under TOP. Another number of slots or another
 * gap needs another `y`.
 */
const stacked = (nodes: readonly NodeData[], x: number) => column(nodes, { x, y: TOP - 26 - SLOT * 1.5 - 24, gap: 24 });
/**
 * The place of a fourth slot: 84 is the two gaps of 24 in the column plus 36 that separate the pet
 * button from the third item.
 */
const below = { y: TOP - 26 - SLOT * 3.5 - 84 };

const pets: NodeData = {
  name: 'petNode',
  children: [
    part(pet('flySelect', 2), { x: -SIDE, ...below }),
    part(pet('groundSelect', 1), { x: SIDE, ...below }),
    text('TID_PET_HERO_DESC', { kind: 'hint', y: -696 }),
  ],
};

/** The places of the pets beside their hero. */
const beside: NodeData[] = [
  { name: 'flyPet', x: -222, y: TOP - 330, scale: 0.9 },
  { name: 'groundPet', x: 206, y: TOP - HEIGHT + 132 },
];

/**
 * The order comes from `powers`, and HeroView hands the labels to its StatBoard as one array, so
 * `v1` has to be the first stat, `v2` the second and so on.
 */
const stats = powers.flatMap((_, index) => {
  const width = (WIDTH - 16) / 2;
  // Even indexes go left and odd ones right, with 16 between the two cards. Index 3, for example,
  // is on the right in the second row, at y = -352 - 84 = -436.
  const [x, y] = [(index % 2 ? 1 : -1) * (width / 2 + 8), -352 - Math.floor(index / 2) * 84];
  return [
    card({ look: 'inset', width, height: 74, x, y }),
    ...statName(index, { x: x - width / 2 + 12, y, size: 34 }),
    text('0', { name: `v${index + 1}`, kind: 'heading', size: 38, align: 'right', x: x + width / 2 - 24, y }),
  ];
});

export default heroScreen('HeroView', 'TID_HERO', [
  ...stand({ height: HEIGHT, scale: 2 }),
  ...beside,
  text('', { name: 'star', kind: 'title', size: 48, y: TOP - 58, width: 480, height: 64 }),
  sliced('pill', { width: 380, height: 62, y: TOP - 126 }),
  text('', { name: 'lv', kind: 'small', x: -96, y: TOP - 126 }),
  picture('203', { width: 52, height: 52, x: 44, y: TOP - 124 }),
  text('', { name: 'level', kind: 'small', align: 'left', x: 76, y: TOP - 126 }),
  ...stacked(slots.slice(0, 3), -SIDE),
  ...stacked(slots.slice(3), SIDE),
  pets,
  sliced('pill', { width: 360, height: 84, x: -20, y: TOP - HEIGHT + 62 }),
  picture(ui('swords'), { width: 72, height: 72, x: -150, y: TOP - HEIGHT + 64 }),
  text('0', {
    name: 'labelCombotPower',
    ...{ kind: 'number', size: 52, color: COLOR.gold },
    ...{ x: 10, y: TOP - HEIGHT + 64, width: 250, height: 68 },
  }),
  switched(
    (control) => ({
      name: 'showDress',
      ...{ width: 260, height: 92, x: 316, y: TOP - HEIGHT + 62 },
      children: [text('TID_SHOW_HELMET', { kind: 'small', size: 30, x: -66 }), control],
    }),
    { scale: 0.8, x: 60, check: call('showHat') },
  ),
  ...stats,
]);
