/*
 * Draws four castle styles as strings of vector art. In each family `keep`, `tower` and `front`
 * turn plain numbers such as width, height and level into shapes around x = 0 with the ground at y
 * = 0, where up is negative y. The pieces are joined with `+`, so the order of the calls is the
 * order of painting: what should lie in front has to come last.
 */
import { box, dot, fill, halves, line, mirror, put } from '../paint';
import type { Family } from './castle';
import { battlements, bush, cone, dome, door, pane, pennant, wall } from './shapes';

/**
 * Rows lie at 25, 50 and 72 percent of the height, and the middle one swaps sides so that the
 * joints don't line up. At width 100 and height 200 the first row starts its dashes at (-36, -50)
 * and (16, -70), the second at (10, -100) and (-30, -120).
 */
const stones = (width: number, height: number, colour: string) =>
  [0.25, 0.5, 0.72]
    .map((y, row) =>
      line(
        `M${width * (row % 2 ? 0.1 : -0.36)} ${-height * y}h16M${width * (row % 2 ? -0.3 : 0.16)} ${-height * (y + 0.1)}h12`,
        colour,
        4,
      ),
    )
    .join('');

/** A classic castle of grey stone. */
export const stone: Family = {
  keep: (width, height, level) =>
    wall(width, height, '#CFC6B8') +
    stones(width, height, '#B5AB9B') +
    battlements(width, -height, '#BDB3A4', 18) +
    door(40, 62, '#8A5530', '#A1978A') +
    mirror(pane(width * 0.32, -height * 0.72)) +
    (level > 2
      ? mirror(
          halves(`M${width * 0.24} ${-height + 8}h22v44l-11 10-11-10z`, '#3F78C9', 99) +
            dot(width * 0.24 + 11, -height + 28, 6, '#FFC94D'),
        )
      : ''),
  tower: (width, height) =>
    wall(width, height, '#DAD2C5') +
    stones(width, height, '#BDB3A4') +
    pane(0, -height * 0.78, 12, 20) +
    cone(width, 62, -height, '#D9574A'),
  front: (width, level) =>
    (level > 1 ? mirror(bush(width * 0.34) + bush(width * 0.44, '#5C9A43', 12)) : bush(-62)) +
    fill('M-20 0H20L32 10H-32z', '#D9C9A5'),
  flag: pennant('#3F78C9'),
};

/** Sand walls under turquoise domes. */
export const desert: Family = {
  // The dome comes before the wall because its lower edge lies 4 units below the wall's top and
  // has to vanish behind it. The two zigzags are 60 wide and start 8 from either side, so they run
  // into each other on a keep narrower than 136.
  keep: (width, height) =>
    dome(width * 0.62, 74, -height + 4, '#2FA79B') +
    dot(0, -height - 72, 6, '#FFC94D') +
    wall(width, height, '#EBC98A') +
    halves(`M${-width / 2 - 5} ${-height}h${width + 10}v14h${-width - 10}z`, '#C9964F') +
    line(
      `M${-width / 2 + 8} ${-height + 30}l10 10 10-10 10 10 10-10 10 10 10-10M${width / 2 - 68} ${-height + 30}l10 10 10-10 10 10 10-10 10 10 10-10`,
      '#C9964F',
      4,
    ) +
    fill('M-30 0V-44Q-34-66 0-84 34-66 30-44V0z', '#C9964F') +
    halves('M-22 0V-42Q-26-58 0-72 26-58 22-42V0z', '#5A3A28') +
    mirror(pane(width * 0.34, -height * 0.5, 14, 24, '#5A3A28', '#C9964F')),
  tower: (width, height, index) =>
    dome(width * 1.06, 54, -height + 2, index % 2 ? '#E5823B' : '#2FA79B') +
    line(`M0 ${-height - 50}v-14`, '#FFC94D', 5) +
    wall(width, height, '#F2D7A0') +
    line(
      `M${-width / 2 + 3} ${-height + 12}h${width - 6}M${-width / 2 + 2} ${-height * 0.45}h${width - 4}`,
      '#D9AC64',
      5,
    ) +
    pane(0, -height * 0.76, 12, 22, '#5A3A28', '#C9964F'),
  front: (width) => {
    const palm =
      line('M0 6Q8-30 2-56', '#8A5A34', 8) +
      [-70, -30, 20, 60]
        .map((turn) => put(halves('M0 0Q20-16 40 4 18-4 0 0z', '#5C9A43', 99), 2, -56, turn - 40))
        .join('') +
      dot(2, -50, 5, '#8A5A34');
    return (
      put(palm, -width * 0.42, 0) + put(palm, width * 0.46, 2, 0, -0.8, 0.8) + fill('M-26 0H26L40 10H-40z', '#E0B772')
    );
  },
  flag: '',
};

/**
 * `y` is the height of the eaves. The roof reaches 20 past the given width on each side and 10
 * below `y`, and its ridge bar starts 5 above `y - high`.
 */
const tiles = (width: number, y: number, colour: string, high = 34, ridge = '#FFC94D') =>
  halves(
    `M${-width / 2 - 20} ${y + 4}Q${-width / 2 + 2} ${y - 4} ${-width / 2 + 14} ${y - high}H${width / 2 - 14}Q${width / 2 - 2} ${y - 4} ${width / 2 + 20} ${y + 4}L${width / 2 + 8} ${y + 10}H${-width / 2 - 8}z`,
    colour,
  ) +
  box(-width / 2 + 8, y - high - 5, width - 16, 8, ridge, 3) +
  Array.from({ length: Math.round(width / 18) }, (_, index) => {
    const x = -width / 2 + 18 + index * 18;
    // Leaves out a seam too near the right corner. At width 90 there are five tries, at -27, -9,
    // 9, 27 and 45, and the last is dropped because 45 isn't below 35. The factor 0.86 pulls the
    // upper ends inwards, along the slope of the roof.
    return x < width / 2 - 10 ? line(`M${x * 0.86} ${y - high + 8}L${x} ${y + 4}`, '#00000022', 3) : '';
  }).join('');

/** Red walls, green tiles, and lanterns. */
export const chinese: Family = {
  keep: (width, height) =>
    wall(width * 0.6, height + 34, '#C9483B', 0) +
    tiles(width * 0.72, -height - 30, '#3E8A6B', 36) +
    mirror(pane(width * 0.16, -height - 18, 16, 18, '#FFE08A')) +
    wall(width, height - 6, '#C9483B', 0) +
    tiles(width * 1.06, -height + 6, '#3E8A6B', 34) +
    [-0.42, -0.18, 0.18, 0.42].map((x) => box(width * x - 5, -height + 16, 10, height - 16, '#8E2F28', 1)).join('') +
    halves('M-26 0V-58H26V0z', '#7A2A24') +
    line('M0 0V-58', '#5A1F1A', 4) +
    mirror(dot(8, -30, 4, '#FFC94D')) +
    box(-36, -76, 72, 16, '#2E5FA8', 2) +
    fill('M-38 0h76v-6h-76z', '#D8D0C2'),
  // A floor is a third of the height, and only above 160 are there three. A tower of 150 therefore
  // gets two floors of 50, at 0 and -50. They are painted from the ground up, so an upper wall
  // covers the ridge of the roof beneath it.
  tower: (width, height, index) =>
    [0, 1, 2]
      .slice(0, height > 160 ? 3 : 2)
      .map((floor) =>
        put(
          wall(width - floor * 8, height / 3, '#D9574A', 0) +
            pane(0, -height / 3 + 18, 12, 16) +
            tiles(width - floor * 8, -height / 3 + 2, index % 2 ? '#3F78C9' : '#3E8A6B', 18),
          0,
          (-floor * height) / 3,
        ),
      )
      .join(''),
  front: (width) =>
    mirror(
      line(`M${width * 0.36} 4V-64h14`, '#7A2A24', 5) +
        halves(`M${width * 0.36 + 4}-58h20q8 12 0 26h-20q-8-14 0-26z`, '#E5463B', 99) +
        box(width * 0.36 + 6, -62, 16, 5, '#FFC94D', 1) +
        line(`M${width * 0.36 + 14}-32v12`, '#FFC94D', 3),
    ) + fill('M-34 0H34L48 12H-48z', '#D8D0C2'),
  flag: '',
};

/** White floors on a foot of stone, roof upon dark roof. */
export const japanese: Family = {
  keep: (width, height, level) => {
    // Levels 1 and 2 give two floors, higher ones three. At height 200 two floors are 103 high
    // each, three are 72.
    const floors = Math.min(3, 1 + Math.ceil(level / 2));
    const floor = (height * 1.1 - 34) / floors + 10;
    // Counts down from the top floor so that a lower roof is painted over the foot of the floor
    // above it. The stone foot follows later and hides the lowest 2 units of the ground floor,
    // which stands at -34 while the foot rises to 36.
    return (
      Array.from({ length: floors }, (_, index) => floors - 1 - index)
        .map((at) => {
          const wide = width * (1 - at * 0.2);
          return put(
            wall(wide, floor, '#F6F2EA', 0) +
              mirror(pane(wide * 0.28, -floor * 0.62, 14, 14, '#4A4A5E')) +
              line(`M${-wide / 2} ${-floor * 0.24}h${wide}`, '#D9D2C4', 4) +
              tiles(wide, -floor, '#3D4A63', 26, at === floors - 1 ? '#FFC94D' : '#2C3649'),
            0,
            -34 - at * floor,
          );
        })
        .join('') +
      halves(`M${-width / 2 - 18} 0L${-width / 2} -36H${width / 2}L${width / 2 + 18} 0z`, '#A9A39B') +
      line(`M${-width / 2} -14h22M-26-24h20M14-12h24M${width / 2 - 26}-24h16`, '#8A847C', 4) +
      halves('M-22 0V-46H22V0z', '#6E4326') +
      line('M0 0V-46', '#4A2C18', 4)
    );
  },
  // The wall stands 20 above the ground on a foot 24 high, which is painted afterwards to cover
  // the joint.
  tower: (width, height) =>
    put(
      wall(width, height - 20, '#F6F2EA', 0) +
        pane(0, -height * 0.6, 14, 14, '#4A4A5E') +
        tiles(width, -height + 20, '#3D4A63', 24, '#FFC94D'),
      0,
      -20,
    ) + halves(`M${-width / 2 - 8} 0L${-width / 2}-24H${width / 2}L${width / 2 + 8} 0z`, '#A9A39B'),
  front: (width) => {
    const cherry =
      line('M0 4Q-6-24 4-44', '#6E4326', 8) +
      dot(-10, -52, 20, '#F7B6CB') +
      dot(14, -58, 22, '#F39DB9') +
      dot(4, -76, 18, '#FBCFDD');
    return (
      put(cherry, -width * 0.46, 0) +
      put(cherry, width * 0.46, 4, 0, -0.8, 0.8) +
      fill('M-26 0H26L40 12H-40z', '#D8D0C2')
    );
  },
  flag: '',
};
