/*
 * Draws the parts for four families of castles made of food and drink, each as a string of SVG
 * that `castle` places and sets in motion. The drawing functions get their sizes from the castle's
 * plan and work around x = 0 with the ground at y = 0, so heights are negative. Pieces are joined
 * in painting order: what comes later covers what came before, and many joins are hidden that way.
 * Towers choose their shape or colours by the remainder of their index, so a castle with more
 * towers shows more variety. The flags are empty here, as the tops are part of the keeps.
 */
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import type { Family } from './castle';
import { bush, cone, door, pane, wall } from './shapes';

/**
 * Five blobs spaced 0.23 of the width apart, the odd ones 8 higher and the last two darker. At a
 * width of 132 the outer centres lie about 61 to either side of the middle, close to the wall's
 * edges at 66.
 */
const foam = (width: number, y: number) =>
  Array.from({ length: 5 }, (_, index) =>
    dot((index - 2) * width * 0.23, y - (index % 2 ? 10 : 2), width * 0.16, index > 2 ? '#F1E8D6' : '#FFFFFF'),
  ).join('');

/** A beer mug among barrels. */
export const beer: Family = {
  // The handle comes first: its ends start 4 inside the right edge, so the wall painted after it
  // covers them. The foam and its overflow come after the wall to lie over its top edge. The level
  // is not used, so this keep grows only through its width and height.
  keep: (width, height) =>
    line(
      `M${width / 2 - 4} ${-height * 0.8}Q${width / 2 + 46} ${-height * 0.84} ${width / 2 + 40} ${-height * 0.46} ${width / 2 + 32} ${-height * 0.16} ${width / 2 - 4} ${-height * 0.2}`,
      '#D99A2B',
      15,
    ) +
    wall(width, height, '#F5B63A', 4) +
    [-0.3, -0.02, 0.26].map((x) => box(width * x, -height + 22, 14, height - 44, '#FFD772', 7)).join('') +
    halves(`M${-width / 2 - 6} 0v-14h${width + 12}v14z`, '#B9782A') +
    foam(width, -height) +
    fill(`M${-width / 2} ${-height}h20v26q-10 12-20 0z`, '#FFFFFF') +
    door(38, 58, '#7B4A26', '#B9782A'),
  // Odd towers are bottles with a label, even ones barrels with three hoops. The index starts at
  // 0, so the single tower of a level 2 castle is a barrel.
  tower: (width, height, index) =>
    index % 2
      ? halves(
          `M${-width / 2} 0V${-height * 0.7}Q${-width / 2} ${-height * 0.84} ${-width / 5} ${-height * 0.9}V${-height - 16}H${width / 5}V${-height * 0.9}Q${width / 2} ${-height * 0.84} ${width / 2} ${-height * 0.7}V0z`,
          '#3E7D4F',
        ) +
        box(-width / 5 - 2, -height - 26, width / 2.5 + 4, 12, '#B77B45', 2) +
        halves(`M${-width / 2} ${-height * 0.56}h${width}v40h${-width}z`, '#FFF1D6') +
        dot(0, -height * 0.56 + 20, 10, '#E5533D')
      : halves(
          `M${-width / 2 + 4} 0Q${-width / 2 - 10} ${-height / 2} ${-width / 2 + 4} ${-height}H${width / 2 - 4}Q${width / 2 + 10} ${-height / 2} ${width / 2 - 4} 0z`,
          '#A8713D',
        ) +
        [0.14, 0.5, 0.86]
          .map((y) => halves(`M${-width / 2 - 4} ${-height * y - 4}h${width + 8}v9h${-width - 8}z`, '#5E6B7A'))
          .join('') +
        pane(0, -height * 0.74, 12, 18) +
        cone(width, 36, -height, '#E8BC58'),
  // The width given here is wider than the keep, by 34 for each level. At level 1 it is 132 + 34 =
  // 166, which puts the small barrels about 70 from the middle, just outside the keep's edge at
  // 66.
  front: (width) =>
    mirror(dot(width * 0.42, -12, 15, '#A8713D') + dot(width * 0.42, -12, 10, '#C98B52')) +
    fill('M-20 0H20L32 10H-32z', '#D9C9A5'),
  flag: '',
};

/**
 * A strip of icing whose lower edge hangs in drops, overlapping the wall by 4 on both sides. `y`
 * is its upper edge.
 */
const icing = (width: number, y: number, colour: string) => {
  // About one drop per 26 units, but at least three, so that narrow towers still look iced. A
  // width of 132 gives 5 drops, while 46 would round to 2 and is raised to 3.
  const drops = Math.max(3, Math.round(width / 26));
  // Dividing by the rounded count makes the drops fill the width exactly: 132 / 5 = 26.4 each.
  const step = width / drops;
  // The path runs along the top to the right and comes back to the left in relative curves, hence
  // the negative steps. Long and short drops alternate, starting with a short one at the right.
  return `<path d="M${-width / 2 - 4} ${y}H${width / 2 + 4}V${y + 14}${Array.from({ length: drops }, (_, index) => `q${-step / 2} ${index % 2 ? 26 : 14}${-step} 0`).join('')}z" fill="${colour}"/>`;
};
/**
 * Drawn around (0, 0), so callers place, turn and enlarge it by its middle.
 */
const berry = halves('M-9-4Q0-12 9-4 8 8 0 13-8 8-9-4z', '#E5463B') + fill('M-8-6L0-2 8-6 3-11H-3z', '#5C9A43');
/**
 * Stands on (0, 0) with its wax 34 high and the flame's tip at 54, so placing it at a tower's top
 * needs no further offset.
 */
const candle = (colour: string) =>
  halves('M-5 0V-34H5V0z', colour) +
  line('M-4-8L4-14M-4-20L4-26', '#FFFFFF', 3) +
  fill('M0-54q9 12 0 18-9-6 0-18z', '#FFB53A');

/** Sponge, icing and strawberries. */
export const cake: Family = {
  // From level 2 on a second tier of 0.6 of the width stands on top; level 1 has one enlarged
  // berry instead. Either is painted before the wall and its icing, which then hide the lower
  // edge. The tier adds 56 to the height, so level 2 reaches 124 + 56 = 180 before its berries.
  keep: (width, height, level) =>
    (level > 1
      ? put(
          wall(width * 0.6, 56, '#F7D9A8', 0) +
            icing(width * 0.6, -56, '#FF9FBB') +
            [-0.2, 0, 0.2].map((x) => put(berry, width * x, -62)).join(''),
          0,
          -height,
        )
      : put(berry, 0, -height - 8, 0, 1.6)) +
    wall(width, height, '#F7D9A8', 0) +
    halves(`M${-width / 2} ${-height * 0.5}h${width}v12h${-width}z`, '#E5678A') +
    icing(width, -height, '#FFFFFF') +
    [-0.4, -0.2, 0.2, 0.4].map((x) => put(berry, width * x, -height - 4)).join('') +
    door(36, 52, '#8A5034', '#FFFFFF'),
  // The candle is painted first so that the icing covers its foot. Candle and wall take their
  // colours from the index modulo 3, so the towers with index 0 and 3 look alike.
  tower: (width, height, index) =>
    put(candle(['#6FB7F2', '#FF9FBB', '#9BE15D'][index % 3]!), 0, -height) +
    wall(width, height, ['#FFC4D6', '#C9A2E8', '#BFE8D8'][index % 3]!, 0) +
    icing(width, -height, '#FFFFFF') +
    pane(0, -height * 0.62, 12, 18) +
    halves(`M${-width / 2} -14h${width}v14h${-width}z`, '#FFFFFF'),
  front: (width) =>
    halves(`M${-width * 0.5} 0h${width}l-14 14h${-width + 28}z`, '#E3EAF2') + mirror(put(berry, width * 0.36, -6, 20)),
  flag: '',
};

/** Cheese, bread and other food. */
export const food: Family = {
  // A wedge that rises from left to right: with a height of 112 it goes from about 78 to 128. The
  // pale band repeats the two upper corners and is 16 thick, so a change of the slope has to be
  // made in both paths.
  keep: (width, height) =>
    halves(`M${-width / 2 - 8} 0V${-height * 0.7}L${width / 2 + 8} ${-height - 16}V0z`, '#FFC94D') +
    fill(
      `M${-width / 2 - 8} ${-height * 0.7}L${width / 2 + 8} ${-height - 16}v16L${-width / 2 - 8} ${-height * 0.7 + 16}z`,
      '#FFE08A',
    ) +
    dot(width * 0.3, -height * 0.56, 14, '#E0A52E') +
    dot(-width * 0.3, -height * 0.34, 11, '#E0A52E') +
    dot(width * 0.36, -height * 0.2, 9, '#E0A52E') +
    dot(width * 0.06, -height * 0.78, 8, '#E0A52E') +
    door(38, 54, '#8A5034', '#D99A2B'),
  // Three kinds in turn: a loaf with three cuts, a narrow body with green leaves on top, and a
  // mushroom with a window. Six towers show each kind twice, while two towers show only the first
  // two.
  tower: (width, height, index) =>
    index % 3 === 0
      ? halves(
          `M${-width / 2} 0V${-height + 26}Q${-width / 2} ${-height - 6} 0 ${-height - 6}T${width / 2} ${-height + 26}V0z`,
          '#D9964F',
        ) +
        [0.25, 0.5, 0.75]
          .map((y) => line(`M${-width / 4} ${-height * y}L${width / 4} ${-height * y - 14}`, '#F5D29A', 7))
          .join('')
      : index % 3 === 1
        ? halves(
            `M${-width / 2 + 6} 0V${-height + 14}Q0 ${-height - 14} ${width / 2 - 6} ${-height + 14}V0z`,
            '#C9574A',
          ) +
          line(
            `M${-width / 2 + 10} ${-height * 0.3}q12 8 24 0M${-width / 2 + 10} ${-height * 0.6}q12 8 24 0`,
            '#F0A98A',
            5,
          ) +
          put(halves('M0 0Q-26-16-16-40L0-22 16-40Q26-16 0 0z', '#6FB04F'), 0, -height + 8)
        : halves(`M${-width / 2} 0V${-height + 20}H${width / 2}V0z`, '#FFF1D6') +
          halves(
            `M${-width / 2 - 14} ${-height + 26}Q${-width / 2 - 10} ${-height - 24} 0 ${-height - 24}T${width / 2 + 14} ${-height + 26}z`,
            '#E5463B',
          ) +
          dot(-10, -height, 6, '#FFFFFF') +
          dot(12, -height + 8, 5, '#FFFFFF') +
          pane(0, -height * 0.6, 12, 18),
  // The board is 4% wider than the given width and lies below the ground line, so the fruit on it
  // rests at ground level.
  front: (width) =>
    halves(`M${-width * 0.52} 0h${width * 1.04}v12h${-width * 1.04}z`, '#A8713D') +
    mirror(oval(width * 0.4, -7, 13, 10, '#E5463B') + line(`M${width * 0.4}-16v-6`, '#5C9A43', 4)),
  flag: '',
};

/**
 * One petal is drawn above (0, 0) and turned in steps of 72 degrees around that point; only the
 * finished flower is moved to its place. Moving the petals first would make them circle around the
 * wrong centre.
 */
const pattern = (x: number, y: number, colour = '#3F78C9') =>
  put(
    [0, 72, 144, 216, 288].map((turn) => put(oval(0, -8, 5, 7, colour), 0, 0, turn)).join('') + dot(0, 0, 4, '#FFC94D'),
    x,
    y,
  );

/** A teapot, with cups as towers. */
export const teapot: Family = {
  // Handle and spout are painted before the body, which hides where they join it. The steam in
  // `lively` is placed by hand to fit the spout: at a width of 132 it sits 1.64 * 66, about 108,
  // from the middle, and the mouth reaches from 100 to 124. Whoever moves the spout has to move
  // the steam too.
  keep: (width, height) =>
    line(
      `M${-width / 2 + 4} ${-height * 0.74}Q${-width / 2 - 50} ${-height * 0.74} ${-width / 2 - 40} ${-height * 0.4}T${-width / 2 + 10} ${-height * 0.2}`,
      '#3F78C9',
      13,
    ) +
    halves(
      `M${width / 2 - 14} ${-height * 0.3}Q${width / 2 + 30} ${-height * 0.4} ${width / 2 + 34} ${-height * 0.9}L${width / 2 + 58} ${-height}Q${width / 2 + 56} ${-height * 0.2} ${width / 2 - 10} ${-height * 0.1}z`,
      '#F3F6FA',
      999,
    ) +
    halves(
      `M${-width * 0.34} 0Q${-width * 0.66} ${-height * 0.2} ${-width * 0.56} ${-height * 0.56} ${-width * 0.44} ${-height * 0.92} 0 ${-height * 0.92}T${width * 0.56} ${-height * 0.56}Q${width * 0.66} ${-height * 0.2} ${width * 0.34} 0z`,
      '#F7FAFD',
    ) +
    halves(
      `M${-width * 0.3} ${-height * 0.88}Q0 ${-height * 1.2} ${width * 0.3} ${-height * 0.88}Q0 ${-height * 0.8} ${-width * 0.3} ${-height * 0.88}z`,
      '#3F78C9',
    ) +
    dot(0, -height * 1.08, 10, '#FFC94D') +
    pattern(-width * 0.34, -height * 0.5) +
    pattern(width * 0.34, -height * 0.5) +
    door(34, 50, '#2E5FA8', '#C9D6EA'),
  tower: (width, height, index) => {
    // One cup for about 58 units of height, and never fewer than two: a tower of 236 gets 4 cups,
    // one of 96 gets 2.
    const cups = Math.max(2, Math.round(height / 58));
    // The exact share, 236 / 4 = 59, so that the rim of the top cup meets the tower's height,
    // where the leaves are put.
    const high = height / cups;
    // Cups are stacked from the ground up. The tower's index shifts the two alternating colours,
    // so neighbours in the plan start with different ones.
    return (
      Array.from({ length: cups }, (_, at) =>
        put(
          halves(
            `M${-width * 0.32} 0Q${-width * 0.56} ${-high * 0.3} ${-width * 0.58} ${-high}H${width * 0.58}Q${width * 0.56} ${-high * 0.3} ${width * 0.32} 0z`,
            (at + index) % 2 ? '#F7FAFD' : '#BFE3E0',
          ) +
            line(`M${-width * 0.56} ${-high + 6}h${width * 1.12}`, '#3F78C9', 5) +
            pattern(0, -high * 0.48, '#3F78C9'),
          0,
          -at * high,
        ),
      ).join('') + put(halves('M-4 0V-20Q0-40 22-38 20-18 4-16V0z', '#6FB04F'), 0, -height)
    );
  },
  front: (width) =>
    halves(`M${-width * 0.5} 0h${width}l-20 12h${-width + 40}z`, '#3F78C9') + mirror(bush(width * 0.4, '#6FB04F', 11)),
  flag: '',
  lively: [
    {
      art: dot(0, 0, 9, '#FFFFFF') + dot(8, -16, 7, '#F3F6FA') + dot(-2, -30, 5, '#FFFFFF'),
      x: 1.64,
      y: 1.08,
      round: 1.2,
      middle: { y: -16, alpha: 0.2, size: 1.2 },
    },
  ],
};
