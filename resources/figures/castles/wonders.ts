/*
 * Draws four castles of an odder kind: a sea creature, a boiler house, a windmill and a wreck.
 * Their functions take sizes and give back art around x = 0 with the ground at y = 0, painted in
 * the order in which the pieces are joined. Higher levels add ornaments to three of the keeps, and
 * an odd or even `index` switches three kinds of tower between two variants. Two families also
 * carry `lively` entries, pieces of art kept apart from the building with numbers of their own.
 */
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import type { Family } from './castle';
import { cone, door, pane, wall } from './shapes';

/**
 * `way` multiplies the sideways place of the tip and of the suckers, so its sign decides to which
 * side they lie. Suckers shrink as they climb: at width 60 their radii are 7.8, 6.9, 6 and 5.1.
 */
const tentacle = (width: number, height: number, way: number) =>
  halves(
    `M${-width / 2} 0Q${-width / 3} ${-height * 0.6} ${(-width / 5) * way} ${-height * 0.8} ${way * width * 0.5} ${-height * 1.16} ${way * width * 0.9} ${-height * 0.86} ${way * width * 0.5} ${-height * 0.98} ${way * width * 0.24} ${-height * 0.72} ${width / 2} ${-height * 0.5} ${width / 2} 0z`,
    '#9A63C9',
    0,
  ) +
  [0.14, 0.3, 0.46, 0.6]
    .map((y, index) => dot(way * (width * 0.16 - index), -height * y, width * (0.13 - index * 0.015), '#F2B8E0'))
    .join('');

/** An octopus in a sea cliff. */
export const octopus: Family = {
  // `T` mirrors the last control point about the top of the head, so the right half matches the
  // left only while that control point is as high as the top, at -height - 30. The crown, from
  // level 3 up, starts 8 below that top, which keeps it sitting on the head.
  keep: (width, height, level) =>
    halves(
      `M${-width * 0.56} 0Q${-width * 0.4} ${-height * 0.3} ${-width * 0.52} ${-height * 0.5} ${-width * 0.62} ${-height - 30} 0 ${-height - 30}T${width * 0.52} ${-height * 0.5}Q${width * 0.4} ${-height * 0.3} ${width * 0.56} 0z`,
      '#A96BD6',
    ) +
    mirror(dot(width * 0.22, -height * 0.76, 21, '#FFFFFF') + dot(width * 0.24, -height * 0.74, 10, '#3A2450')) +
    dot(-width * 0.3, -height - 4, 8, '#C99AEA') +
    dot(-width * 0.16, -height - 16, 5, '#C99AEA') +
    dot(width * 0.26, -height - 8, 6, '#8A4FB8') +
    mirror(oval(width * 0.36, -height * 0.52, 9, 6, '#F28AB5')) +
    (level > 2 ? halves(`M-26 ${-height - 22}l-8-30 18 14L0 ${-height - 64}l16 26 18-14-8 30z`, '#FFC94D') : '') +
    fill('M-26 0V-30Q-26-56 0-56T26-30V0z', '#5A2F78') +
    fill('M-20-38l8 12 8-16 6 14 8-14 6 12 6-10Q18-52 0-52T-20-38z', '#FFFFFF'),
  tower: (width, height, _, side) => tentacle(width * 1.1, height * 0.94, side),
  front: (width) =>
    [-0.46, -0.2, 0.2, 0.46]
      .map((x) =>
        halves(`M${width * x - 22} 8Q${width * x - 18}-12 ${width * x}-10T${width * x + 22} 8z`, '#63C6EC', width * x),
      )
      .join('') + line(`M${-width * 0.3} 6q10 6 20 0M${width * 0.1} 8q10 6 20 0`, '#FFFFFF', 4),
  flag: '',
};

/**
 * Four bars through the centre make eight teeth, which is why the turns stop at 135: 180 would
 * paint the first bar again. At radius 24 a bar is 60 long, so a tooth stands out by 6. The disc
 * follows and covers the crossing.
 */
const gear = (r: number, colour: string) =>
  [0, 45, 90, 135].map((turn) => put(box(-r - 6, -r * 0.2, r * 2 + 12, r * 0.4, colour, 2), 0, 0, turn)).join('') +
  dot(0, 0, r, colour) +
  dot(0, 0, r * 0.5, '#6E4326') +
  dot(0, 0, r * 0.2, colour);
const steamCloud = dot(0, 0, 12, '#FFFFFF') + dot(-10, -14, 9, '#F0ECE6') + dot(8, -20, 8, '#FFFFFF');

/** Brass, rivets and a boiler. */
export const steam: Family = {
  // Rivets are set 5.5 below the top of a band, the middle of its 11. The dial's lower rim is 24
  // below its centre at 0.62 of the height and the door frame reaches 50 up, so the two overlap on
  // a keep lower than about 120.
  keep: (width, height) =>
    halves(
      `M${-width / 2} 0V${-height * 0.8}Q${-width / 2} ${-height - 22} 0 ${-height - 22}T${width / 2} ${-height * 0.8}V0z`,
      '#C98A3C',
    ) +
    [0.2, 0.84]
      .map(
        (y) =>
          halves(`M${-width / 2 - 4} ${-height * y}h${width + 8}v11h${-width - 8}z`, '#8A5A2E') +
          [-0.4, -0.2, 0, 0.2, 0.4].map((x) => dot(width * x, -height * y + 5.5, 3, '#FFD772')).join(''),
      )
      .join('') +
    dot(0, -height * 0.62, 24, '#8A5A2E') +
    dot(0, -height * 0.62, 19, '#FFF6E0') +
    line(
      `M0 ${-height * 0.62}L10 ${-height * 0.62 - 10}M-12 ${-height * 0.62}h1M12 ${-height * 0.62}h-1M0 ${-height * 0.62 - 13}v1`,
      '#D9483F',
      4,
    ) +
    door(36, 44, '#5E6B7A', '#8A5A2E'),
  tower: (width, height, index) =>
    halves(`M${-width * 0.34} 0V${-height}H${width * 0.34}V0z`, index % 2 ? '#97A5B4' : '#B9773A') +
    halves(`M${-width * 0.5} ${-height - 12}h${width}v18h${-width}z`, '#6E4326') +
    [0.3, 0.62]
      .map((y) => halves(`M${-width * 0.4} ${-height * y}h${width * 0.8}v9h${-width * 0.8}z`, '#FFC94D'))
      .join('') +
    pane(0, -height * 0.82, 12, 16, '#FFB53A', '#6E4326') +
    fill(`M${-width * 0.28} ${-height - 12}h${width * 0.56}v5h${-width * 0.56}z`, '#2F2520'),
  front: (width) =>
    mirror(line(`M${width * 0.3} 2V-22h${width * 0.14}V2`, '#97A5B4', 10) + dot(width * 0.3, -22, 7, '#FFC94D')) +
    fill('M-20 0H20L32 10H-32z', '#B9A58A'),
  flag: '',
  lively: [
    { art: gear(24, '#FFC94D'), x: -0.94, y: 0.44, round: 2.4, spin: true },
    { art: gear(16, '#E0A13A'), x: 0.96, y: 0.34, round: 1.6, spin: true, level: 2 },
    { art: steamCloud, x: 0.5, y: 1.34, round: 1.2, middle: { y: -22, alpha: 0.1, size: 1.4 } },
  ],
};

/**
 * Has to be drawn from the hub at (0, 0) outwards, since the windmill turns four copies about that
 * point. The cloth lies on one side of the pole only, so the four together look like a pinwheel.
 */
const sail =
  line('M0 0V-84', '#7B4A26', 6) +
  halves('M4-20H28V-82H4z', '#FFF6E0', 16) +
  line('M4-36H28M4-52H28M4-68H28M16-20V-82', '#D9C9A5', 3);

/** A windmill. */
export const windmill: Family = {
  // From level 3 a gallery crosses at half the height: a beam, five posts of 16 and a rail at
  // their tops. The roof's eaves lie 2 below the top of the walls, so no gap opens between them.
  keep: (width, height, level) =>
    halves(`M${-width * 0.42} 0L${-width * 0.3} ${-height - 20}H${width * 0.3}L${width * 0.42} 0z`, '#F3DDB8') +
    (level > 2
      ? halves(`M${-width * 0.46} ${-height * 0.5}h${width * 0.92}v9h${-width * 0.92}z`, '#8A5A2E') +
        [-0.4, -0.2, 0, 0.2, 0.4].map((x) => line(`M${width * x} ${-height * 0.5}v-16`, '#8A5A2E', 4)).join('') +
        line(`M${-width * 0.44} ${-height * 0.5 - 16}h${width * 0.88}`, '#8A5A2E', 4)
      : '') +
    cone(width * 0.62, 58, -height - 18, '#C9574A') +
    pane(0, -height * 0.42 - 22, 14, 18) +
    door(34, 50, '#7B4A26', '#D9B98A') +
    halves(`M${-width * 0.44} 0l2-12h${width * 0.84}l2 12z`, '#A9A39B'),
  // Odd towers are barns, even ones silos. With a height of 100 the barn's wall ends at 50 and its
  // roof starts at 48 and peaks at 82; the silo's wall ends at 80 and its cone reaches 120.
  tower: (width, height, index) =>
    index % 2
      ? wall(width, height * 0.5, '#C9693F', 0) +
        line(
          `M${-width / 2 + 4} -4L${width / 2 - 4} ${-height * 0.46}M${width / 2 - 4} -4L${-width / 2 + 4} ${-height * 0.46}`,
          '#FFF1D6',
          5,
        ) +
        halves(
          `M${-width / 2 - 8} ${-height * 0.48}L${-width * 0.3} ${-height * 0.72} 0 ${-height * 0.82} ${width * 0.3} ${-height * 0.72} ${width / 2 + 8} ${-height * 0.48}z`,
          '#6E4326',
        )
      : halves(`M${-width / 2} 0V${-height * 0.8}H${width / 2}V0z`, '#D9B070') +
        [0.2, 0.4, 0.6].map((y) => line(`M${-width / 2} ${-height * y}h${width}`, '#B98A4A', 4)).join('') +
        cone(width, 40, -height * 0.8, '#8E9AA8') +
        pane(0, -height * 0.66, 12, 16),
  front: (width) =>
    mirror(
      halves(`M${width * 0.4 - 14} 4Q${width * 0.4 - 18}-16 ${width * 0.4}-18T${width * 0.4 + 14} 4z`, '#E8C98A', 999) +
        line(`M${width * 0.4 - 8}-14h16`, '#B98A4A', 4),
    ) + [-0.28, -0.24, 0.26, 0.3].map((x) => line(`M${width * x} 6v-20`, '#E0B43A', 4)).join(''),
  flag: '',
  lively: [
    {
      art: [0, 90, 180, 270].map((turn) => put(sail, 0, 0, turn)).join('') + dot(0, 0, 9, '#7B4A26'),
      x: 0,
      y: 1.14,
      round: 4.8,
      spin: true,
    },
  ],
};

/** A stranded ship. */
export const island: Family = {
  // The emblem is drawn round its own origin and then placed on the sail, so it can be moved as a
  // whole. The gold ball at the left end of the hull needs level 4.
  keep: (width, height, level) =>
    line(`M0 ${-height * 0.5}V${-height - 70}M${-width * 0.22} ${-height - 46}h${width * 0.44}`, '#7B4A26', 7) +
    halves(
      `M${-width * 0.24} ${-height - 40}H${width * 0.24}Q${width * 0.34} ${-height * 0.8} ${width * 0.26} ${-height * 0.52}H${-width * 0.26}Q${-width * 0.16} ${-height * 0.8} ${-width * 0.24} ${-height - 40}z`,
      '#FFF6E0',
    ) +
    put(
      dot(0, -4, 14, '#37364F') + box(-8, 6, 16, 9, '#37364F', 2) + mirror(dot(5, -4, 4, '#FFF6E0')),
      4,
      -height * 0.82,
    ) +
    halves(
      `M${-width * 0.7} ${-height * 0.62}L${-width * 0.44} ${-height * 0.46}H${width * 0.46}L${width * 0.66} ${-height * 0.66}Q${width * 0.62} 0 ${width * 0.4} 0H${-width * 0.4}Q${-width * 0.6} 0 ${-width * 0.7} ${-height * 0.62}z`,
      '#A8713D',
    ) +
    line(
      `M${-width * 0.6} ${-height * 0.3}H${width * 0.58}M${-width * 0.52} ${-height * 0.14}H${width * 0.5}`,
      '#7B4A26',
      5,
    ) +
    [-0.36, 0.36]
      .map((x) => dot(width * x, -height * 0.3, 9, '#4A2C18') + dot(width * x, -height * 0.3, 5, '#FFE08A'))
      .join('') +
    door(34, 46, '#6E4326', '#FFC94D') +
    (level > 3 ? dot(-width * 0.62, -height * 0.62, 9, '#FFC94D') : ''),
  // Odd towers are lighthouses, even ones palms. A red band starts at its share of the height and
  // grows upwards by 0.17, so the two cover 0.22 to 0.39 and 0.56 to 0.73. The palm's leaves
  // spring from 0.2 of the width, halfway between the trunk's upper corners at 0.1 and 0.3.
  tower: (width, height, index) =>
    index % 2
      ? wall(width, height, '#FFFFFF') +
        [0.22, 0.56]
          .map((y) =>
            halves(`M${-width / 2 - 2} ${-height * y}h${width + 4}v${-height * 0.17}h${-width - 4}z`, '#E5533D'),
          )
          .join('') +
        halves(`M${-width * 0.34} ${-height}v-22h${width * 0.68}v22z`, '#FFE08A') +
        cone(width * 0.8, 30, -height - 20, '#37364F')
      : halves(
          `M${-width * 0.2} 0Q${-width * 0.06} ${-height * 0.5} ${width * 0.1} ${-height + 14}L${width * 0.3} ${-height + 18}Q${width * 0.16} ${-height * 0.5} ${width * 0.2} 0z`,
          '#A9744A',
        ) +
        [-80, -40, 10, 50, 96]
          .map((turn) =>
            put(halves('M0 0Q24-26 56-4 26-10 0 8z', '#5CA05E', 999), width * 0.2, -height + 14, turn - 50),
          )
          .join('') +
        dot(width * 0.12, -height + 22, 6, '#6E4326') +
        dot(width * 0.28, -height + 24, 6, '#6E4326'),
  front: (width) =>
    halves(`M${-width * 0.56} 12Q${-width * 0.4}-8 0-6T${width * 0.56} 12z`, '#F2D7A0') +
    put(
      halves('M-16 0V-14Q-16-24 0-24T16-14V0z', '#8A5A34') +
        box(-18, -14, 36, 5, '#FFC94D', 1) +
        box(-4, -16, 8, 9, '#FFC94D', 1),
      width * 0.34,
      4,
    ),
  flag: '',
};
