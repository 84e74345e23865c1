/*
 * Draws the distant landscapes and the two rooms as figures, built once when the module loads.
 * Small helpers return either plain art, which is joined into one still picture, or a sight with
 * its own place, art and motion. view() gives each sight a part, a joint and a movement under one
 * shared name, while hall() takes parts, joints and movements that its caller has already matched
 * by name. In joined art later pieces cover earlier ones, so the order of the sums matters.
 */
import type { Figure, Joint, Part } from '../figure';
import { beat, drift, type Motion } from '../motion';
import { dot, fill, halves, line, mirror, oval, put, shade } from '../paint';
import { darkIron, darkWood, gold, red, wood } from '../wear/colours';
import { flame, flicker } from './place';

/** Something in the distance that moves a little. */
interface Sight {
  /**
   * Becomes both the place of the part and its joint, so the art, drawn around (0, 0), moves
   * around this point.
   */
  at: readonly [number, number];
  art: string;
  /**
   * Takes the name of the joint first; the motion it returns is then called with the length of the
   * clip.
   */
  motion: (name: string) => Motion;
}

/** Hills at the horizon, 1200 wide, with whatever stands on them; the ground line is at y = 300. */
function view(colour: string, sights: readonly Sight[], still = ''): Figure {
  const far = shade(colour, 1.16);
  // The far ridge comes first, so the near one covers its foot. Both are 600 units across, which
  // the scale of 2 brings to 1200.
  const hills =
    fill('M0 300V190Q70 120 150 170 220 90 320 160 400 110 470 170 540 130 600 190V300z', far) +
    fill('M0 300V240Q60 196 140 222 230 180 320 226 420 190 500 226 560 210 600 236V300z', colour);
  // The index keeps names apart when a view has two sights of one kind, such as two flags. The
  // joints and the clip below must build the same names.
  const parts: Part[] = sights.map(({ at, art }, index) => ({ name: `sight${index}`, on: `sight${index}`, at, art }));
  // Sights follow the hills in `parts`, so they are drawn in front. The 6 seconds are a whole
  // multiple of the 1.5, 3 and 6 that the sights use. Without sights, idle still gets one empty
  // key.
  return {
    scale: 2,
    sharpness: 1.3,
    ground: [300, 300],
    joints: Object.fromEntries(
      sights.map(({ at }, index): [string, Joint] => [`sight${index}`, { at: [at[0], at[1]] }]),
    ),
    parts: [{ name: 'hills', on: 'root', art: hills + still }, ...parts],
    clips: { idle: sights.length ? sights.map(({ motion }, index) => motion(`sight${index}`)(6)) : [[[0, {}]]] },
  };
}

const bird = line('M-12-4Q-6-10 0 0 6-10 12-4', '#FFFFFF', 3.5);
const birds = (x: number, y: number): Sight => ({
  at: [x, y],
  art: bird + put(bird, 24, 14, 0, 0.7) + put(bird, -26, 12, 0, 0.6),
  motion: (name) => drift(name, 6, { x: 90, y: -24 }),
});
const vane = (x: number, y: number): Sight => ({
  at: [x, y],
  art:
    [0, 90, 180, 270].map((turn) => put(halves('M-3 0V-34H9V0z', '#FFF6E0'), 0, 0, turn)).join('') +
    dot(0, 0, 4, darkWood),
  // A full turn ends in the pose it began with, and 'linear' keeps the speed even where the loop
  // starts again. With 6 seconds that is 60 degrees a second.
  motion: (name) => (seconds) => [
    [0, {}],
    [seconds, { [name]: 360 }, 'linear'],
  ],
});
const flag = (x: number, y: number, colour = red): Sight => ({
  at: [x, y],
  art: line('M0 0V-26', darkWood, 3) + halves('M1-26L22-19 1-12z', colour, 10),
  // A bare number is a turn, so the flag sways between 3 and -3 degrees and narrows to 0.8.
  motion: (name) => beat(1.5, { [name]: 3 }, { [name]: { turn: -3, wide: 0.8 } }),
});
const puffing = (x: number, y: number): Sight => ({
  at: [x, y],
  art: dot(0, 0, 9, '#FFFFFF') + dot(8, 5, 6, '#F0ECE6'),
  motion: (name) => drift(name, 3, { x: 16, y: -46, size: 1.8 }),
});

/**
 * The paths hold absolute places, so x is passed to halves() as well, to keep the split in the
 * middle. Each roof reaches 4 beyond its tower on both sides.
 */
const towers = (x: number, y: number, colour: string) =>
  halves(
    `M${x - 40} ${y}V${y - 46}H${x - 22}V${y - 30}H${x - 10}V${y - 70}H${x + 12}V${y - 30}H${x + 24}V${y - 52}H${x + 42}V${y}z`,
    colour,
    x,
  ) +
  halves(
    `M${x - 44} ${y - 46}L${x - 31} ${y - 68} ${x - 18} ${y - 46}zM${x - 14} ${y - 70}L${x + 1} ${y - 100} ${x + 16} ${y - 70}zM${x + 20} ${y - 52}L${x + 33} ${y - 74} ${x + 46} ${y - 52}z`,
    '#C9655A',
    x,
  );
const house = (x: number, y: number, roof = '#D9746A') =>
  halves(`M${x - 22} ${y}V${y - 26}H${x + 22}V${y}z`, '#F3E0B8', x) +
  halves(`M${x - 30} ${y - 24}L${x} ${y - 50} ${x + 30} ${y - 24}z`, roof, x);
const tree = (x: number, y: number, colour = '#5FA058') =>
  line(`M${x} ${y}v-18`, darkWood, 5) + halves(`M${x - 18} ${y - 14}L${x} ${y - 58} ${x + 18} ${y - 14}z`, colour, x);
/**
 * The snow has to stay inside the rock: 32 below the tip, the slope is 70 * 32 / 110, about 20.4,
 * wide on each side, and the cap reaches 20.
 */
const peak = (x: number, y: number) =>
  halves(`M${x - 70} ${y}L${x} ${y - 110} ${x + 70} ${y}z`, '#9C94A8', x) +
  fill(
    `M${x - 20} ${y - 78}L${x} ${y - 110} ${x + 20} ${y - 78} ${x + 8} ${y - 84} ${x} ${y - 74} ${x - 10} ${y - 84}z`,
    '#FFFFFF',
  );

/** A room 1500 wide, seen from the front. */
function hall(parts: readonly Part[], joints: Record<string, Joint>, life: readonly Motion[]): Figure {
  // Each part that is not on 'root' needs its joint from the caller. The lengths used by the
  // movements go into 2.4 a whole number of times: the fires take 6 rounds of 0.4 and 5 of 0.48,
  // so they flicker out of step.
  return {
    scale: 2.1,
    sharpness: 1,
    ground: [360, 520],
    joints,
    parts,
    clips: { idle: life.map((motion) => motion(2.4)) },
  };
}
/**
 * Odd rows shift by 60, like laid bricks. Row 1, column 2 starts at x = 30 + 280 + 60 = 370 and y
 * = 144. The furthest stone ends at 684, inside the wall's 720.
 */
const stones = (colour: string) =>
  [0, 1, 2, 3, 4]
    .flatMap((row) =>
      [0, 1, 2, 3, 4].map((column) => line(`M${30 + column * 140 + (row % 2) * 60} ${70 + row * 74}h34`, colour, 7)),
    )
    .join('');
const torch = mirror(halves('M0 0H11L7 34H0z', darkIron, 99));
/**
 * The order counts: the first name is placed at x = 270, the second at 450. The joints and
 * flickers repeat these names by hand.
 */
const fires = ['fireL', 'fireR'] as const;

/**
 * The foot of the crystal is (0, 0), so `turn` tilts it around its base. A size of 1.3 makes it 56
 * * 1.3, about 73, high.
 */
const gem = (x: number, y: number, colour: string, size = 1, turn = 0) =>
  put(halves('M-12 0L-16-32 0-56 16-32 12 0z', colour) + fill('M-5-36L0-48 3-18z', '#FFFFFF88'), x, y, turn, size);

/**
 * The tip of the castle's middle roof is (290 + 1, 190 - 100), or (291, 90), and the first flag
 * has its foot there. Move them together.
 */
export const cbyuanjing = view(
  '#8FC274',
  [flag(290, 92), flag(112, 150, gold), birds(420, 70)],
  towers(290, 190, '#D9D2C4') + tree(120, 226) + tree(146, 230) + tree(470, 222) + house(100, 214),
);
export const tjpyuanjing = view(
  '#A9C46C',
  [puffing(176, 138), puffing(436, 150), birds(300, 80)],
  house(160, 220) + house(214, 228, '#7C94B8') + house(420, 224) + tree(90, 222) + tree(500, 226) + peak(320, 160),
);
export const sdyuanjing = view(
  '#E3C27A',
  [flag(300, 130, '#7A5BB8'), birds(160, 70)],
  halves('M236 222L300 130 364 222z', '#F2698A', 300) +
    fill('M276 222L300 130 324 222z', '#FFFFFF') +
    tree(120, 224, '#8CB85A') +
    halves('M420 226Q424 188 450 188T480 226z', '#4FA3A0', 450) +
    halves('M158 228V200H204V228z', '#F3E0B8', 181),
);
export const zbyuanjing = view(
  '#9DB878',
  [vane(470, 140), birds(240, 60)],
  peak(160, 190) +
    peak(260, 176) +
    halves('M454 222L460 140H480L486 222z', '#FFF1D6', 470) +
    tree(360, 222) +
    tree(384, 228),
);
export const gkyuanjing = view(
  '#7FB38A',
  [flag(160, 110), flag(440, 120, '#3F78C9'), birds(310, 60)],
  halves('M100 222V150Q160 116 220 150V222z', '#D9BD8A', 160) +
    [126, 160, 194].map((x) => fill(`M${x - 8} 222v-30q8-12 16 0v30z`, '#8A6A44')).join('') +
    line('M160 134V110', darkWood, 3) +
    halves('M420 222V140H460V222z', '#CFC6B8', 440) +
    tree(310, 222) +
    tree(340, 228),
);
/**
 * The smoke starts at y = 70, just above the middle summit at 190 - 110 = 80. The side peaks come
 * later and stand in front.
 */
export const yuanjing6 = view(
  '#8AA0C4',
  [puffing(300, 70), birds(130, 80)],
  peak(300, 190) + peak(200, 200) + peak(404, 204) + tree(100, 224, '#5C7FA0') + tree(500, 224, '#5C7FA0'),
);

/** Inside the castle: a throne, a long carpet, banners and torches. */
export const chengbaoneibu = hall(
  [
    {
      name: 'wall',
      on: 'root',
      art:
        halves('M0 20H720V440H0z', '#CFC2AE', 360) +
        stones('#B9AB95') +
        fill('M0 440H720V540H0z', '#A98F6E') +
        [0, 1, 2, 3, 4, 5, 6, 7]
          .map((index) => line(`M${index * 103} 440L${index * 130 - 95} 540`, '#957C5C', 4))
          .join('') +
        [110, 610]
          .map(
            (x) =>
              fill(`M${x - 40} 300V170Q${x - 40} 120 ${x} 120T${x + 40} 170V300z`, '#8A7B66') +
              halves(`M${x - 30} 292V172Q${x - 30} 132 ${x} 132T${x + 30} 172V292z`, '#9ED4F2', x) +
              line(`M${x} 132V292M${x - 30} 210H${x + 30}`, '#8A7B66', 7),
          )
          .join(''),
    },
    {
      name: 'carpet',
      on: 'root',
      art: halves('M300 440H420L500 540H220z', red, 360) + line('M306 440L232 540M414 440L488 540', gold, 6),
    },
    {
      name: 'throne',
      on: 'root',
      art:
        halves('M300 430V250Q300 190 360 190T420 250V430z', gold, 360) +
        halves('M318 420V262Q318 212 360 212T402 262V420z', '#8E2F48', 360) +
        halves('M286 370H434V444H286z', '#D99A2B', 360) +
        halves('M304 372H416V394H304z', '#B33F5C', 360) +
        put(fill('M-30 0L-36-30-14-14 0-38 14-14 36-30 30 0z', gold), 360, 196),
    },
    ...[220, 500].map(
      (x, index): Part => ({ name: `banner${index}`, on: `banner${index}`, at: [x, 90], art: banner('#3F78C9') }),
    ),
    { name: 'holders', on: 'root', art: put(torch, 270, 300) + put(torch, 450, 300) },
    ...fires.map((name, index): Part => ({ name, on: name, at: [index ? 450 : 270, 298], art: flame(0.8) })),
  ],
  { banner0: { at: [220, 90] }, banner1: { at: [500, 90] }, fireL: { at: [270, 298] }, fireR: { at: [450, 298] } },
  [
    flicker('fireL'),
    flicker('fireR', 0.48),
    beat(2.4, { banner0: 1.5, banner1: -1.5 }, { banner0: -1.5, banner1: 1.5 }),
  ],
);

/**
 * Has to be a function declaration: the castle hall above calls it while the module loads, before
 * a const here would have a value. The cloth hangs from (0, 0), so its joint swings it from the
 * bar.
 */
function banner(colour: string) {
  return (
    line('M-36 0H36', darkWood, 8) +
    halves('M-30 4H30V130L0 152-30 130z', colour) +
    put(fill('M0-16l5 10 11 1-8 8 3 11-11-6-11 6 3-11-8-8 11-1z', gold), 0, 66, 0, 1.4)
  );
}

/** Inside the gold mine: rails, props and veins that gleam. */
export const wajinkuangshinei = hall(
  [
    {
      name: 'rock',
      on: 'root',
      art:
        halves('M0 20H720V540H0z', '#6E5A50', 360) +
        fill('M60 540Q40 200 200 130 360 70 520 130 680 200 660 540z', '#8A7263') +
        fill('M130 540Q120 260 240 196 360 150 480 196 600 260 590 540z', '#4A3A34') +
        line('M90 180l40-20M620 190l-30-22M70 330l30-14M640 320l-26-10', '#5C4A42', 9),
    },
    {
      name: 'props',
      on: 'root',
      art:
        halves('M196 540V230H224V540zM496 540V230H524V540z', wood, 360) +
        halves('M176 206H544V238H176z', darkWood, 360),
    },
    {
      name: 'rails',
      on: 'root',
      art:
        line('M320 440L250 540M400 440L470 540', darkIron, 8) +
        [456, 482, 514]
          .map((y, index) => line(`M${306 - index * 22} ${y}H${414 + index * 22}`, '#7B4A26', 10))
          .join(''),
    },
    {
      name: 'gems',
      on: 'gems',
      art:
        gem(120, 420, gold, 1.3, -14) +
        gem(158, 430, '#FFDD7A', 1, 10) +
        gem(604, 410, gold, 1.4, 12) +
        gem(566, 428, '#FFDD7A', 0.9, -10) +
        gem(90, 250, '#5CC9E8', 0.9, -60) +
        gem(636, 252, '#C98AE8', 0.9, 60),
    },
    {
      name: 'heap',
      on: 'root',
      art:
        oval(130, 512, 90, 26, '#D99A2B') +
        [60, 96, 130, 166, 200]
          .map((x, index) => dot(x, 500 - (index % 2) * 12, 17, index % 2 ? '#FFDD7A' : gold))
          .join(''),
    },
    {
      name: 'lamp',
      on: 'lamp',
      at: [360, 238],
      art:
        line('M0 0V26', darkIron, 5) +
        halves('M-18 26H18L24 72H-24z', '#FFE08A') +
        halves('M-24 20H24V32H-24zM-26 70H26V80H-26z', darkIron),
    },
  ],
  { lamp: { at: [360, 238] }, gems: { at: [360, 420] } },
  [beat(2.4, { lamp: 6 }, { lamp: -6 }), beat(1.2, {}, { gems: { alpha: 0.8 } })],
);
