/*
 * Draws the parts for four families of castles that look like toys and household things, as
 * strings of SVG for `castle` to assemble. As heights go upwards from the ground at y = 0, they
 * are negative. The order of the joined pieces is the order of painting, so roofs, stems and backs
 * often come first and have their lower edges covered. Towers vary by their index alone, while the
 * level adds or enlarges details on some of the keeps.
 */
import { dot, fill, halves, line, mirror, oval, put } from '../paint';
import type { Family } from './castle';
import { bush, cone, dome, door, pane } from './shapes';

/**
 * Drawn around (0, 0) and scaled there, so that callers can place the result without the size
 * shifting it.
 */
const star = (size: number, colour = '#FFD84A') =>
  put(fill('M0-14l4 9 10 1-8 7 3 10-9-6-9 6 3-10-8-7 10-1z', colour), 0, 0, 0, size);

/** As in a picture book: round, bright and a little crooked. */
export const cartoon: Family = {
  // The dome starts 6 below the top of the wall, which is painted later and hides its edge. Being
  // 62 high it ends 56 above the wall, exactly where the star is put, so these three numbers
  // belong together. Levels 4 and 5 get a second star above the door.
  keep: (width, height, level) =>
    dome(width * 0.9, 62, -height + 6, '#FF8FA8') +
    put(star(1.1), 0, -height - 56) +
    halves(
      `M${-width / 2 - 4} 0Q${-width / 2 - 12} ${-height / 2} ${-width / 2} ${-height}H${width / 2}Q${width / 2 + 12} ${-height / 2} ${width / 2 + 4} 0z`,
      '#FFE9C7',
    ) +
    halves(`M${-width / 2 - 6} ${-height}h${width + 12}v12h${-width - 12}z`, '#F2698A') +
    mirror(pane(width * 0.32, -height * 0.66, 20, 24, '#8AD4F5', '#FFFFFF')) +
    door(42, 60, '#5BB7A6', '#FFFFFF') +
    (level > 3 ? put(star(1), 0, -height + 34) : ''),
  tower: (width, height, index) => {
    // Pairs of wall and roof colour, repeated after three towers. The cast holds because the index
    // is never negative and the remainder stays within the three pairs.
    const [body, roof] = [
      ['#BFE8F5', '#3F93D9'],
      ['#FFD9E3', '#F2698A'],
      ['#D9F2C9', '#5FAF5A'],
    ][index % 3] as [string, string];
    // The whole tower leans by 2 degrees, odd and even ones in opposite ways. It turns around (0,
    // 0), its foot, and so stays on the ground.
    return put(
      halves(
        `M${-width / 2 - 3} 0Q${-width / 2 - 8} ${-height / 2} ${-width / 2} ${-height}H${width / 2}Q${width / 2 + 8} ${-height / 2} ${width / 2 + 3} 0z`,
        body,
      ) +
        pane(0, -height * 0.76, 16, 20, '#FFE08A', '#FFFFFF') +
        cone(width + 6, 70, -height, roof) +
        dot(0, -height - 70, 6, '#FFD84A'),
      0,
      0,
      index % 2 ? 2 : -2,
    );
  },
  front: (width) =>
    mirror(
      bush(width * 0.36, '#8CCB6E', 15) + dot(width * 0.36, -8, 4, '#FF8FA8') + dot(width * 0.33, -2, 3.4, '#FFD84A'),
    ) + fill('M-20 0H20L32 10H-32z', '#FFE08A'),
  flag: '',
};

/** Stacked wooden blocks. */
export const blocks: Family = {
  // Level 1 has a round roof block, the higher levels a pointed one. Below it the blocks fit
  // without gaps: a strip of 0.3 of the height, then pillars and a middle of 0.3 + 0.4 + 0.3 of
  // the width. The middle block leaves an arch open, which the dark shape fills with the same
  // outline, so both paths must change together.
  keep: (width, height, level) =>
    (level > 1
      ? halves(`M${-width * 0.3} ${-height}L0 ${-height - 52} ${width * 0.3} ${-height}z`, '#E5533D')
      : halves(`M${-width * 0.3} ${-height}Q0 ${-height - 70} ${width * 0.3} ${-height}z`, '#E5533D')) +
    halves(`M${-width / 2} ${-height}h${width}v${height * 0.3}h${-width}z`, '#F2B63A') +
    halves(
      `M${-width / 2} ${-height * 0.7}h${width * 0.3}v${height * 0.7}h${-width * 0.3}zM${width * 0.2} ${-height * 0.7}h${width * 0.3}v${height * 0.7}h${-width * 0.3}z`,
      '#4FA3E3',
      0,
    ) +
    halves(
      `M${-width * 0.2} ${-height * 0.7}h${width * 0.4}V0H${width * 0.14}V-22Q${width * 0.14}-52 0-52T${-width * 0.14}-22V0H${-width * 0.2}z`,
      '#6CBF5E',
    ) +
    fill(`M${-width * 0.14} 0V-22Q${-width * 0.14}-52 0-52T${width * 0.14}-22V0z`, '#4A3A2E') +
    [-0.36, 0, 0.36]
      .map((x, index) => put(index === 1 ? star(0.9, '#FFFFFF') : dot(0, 0, 9, '#FFFFFF'), width * x, -height * 0.85))
      .join(''),
  tower: (width, height, index) => {
    // The order matters: a tower takes its colours one after another from here, starting at its
    // own index.
    const colours = ['#E5533D', '#4FA3E3', '#F2B63A', '#6CBF5E', '#A77BD6'];
    // Blocks are about 48 high, with at least two to a tower. A height of 128 gives 3 blocks.
    const count = Math.max(2, Math.round(height / 48));
    // Stretches the blocks to fill the height exactly, 128 / 3 being about 42.7, so that the roof
    // sits on the last one.
    const high = height / count;
    // Blocks are shifted by 2 to the left and right in turn, to look stacked by hand. The roof
    // takes the colour that follows the top block's, so the two differ.
    return (
      Array.from({ length: count }, (_, at) =>
        put(
          halves(`M${-width / 2} 0V${-high}H${width / 2}V0z`, colours[(at + index) % 5]!) +
            line(`M${-width / 2 + 6} ${-high + 7}h${width - 12}`, '#FFFFFF55', 4),
          at % 2 ? 2 : -2,
          -at * high,
        ),
      ).join('') +
      (index % 2
        ? halves(
            `M${-width / 2} ${-height}Q${-width / 2} ${-height - width / 1.6} 0 ${-height - width / 1.6}T${width / 2} ${-height}z`,
            colours[(count + index) % 5]!,
          )
        : halves(`M${-width / 2} ${-height}L0 ${-height - 44} ${width / 2} ${-height}z`, colours[(count + index) % 5]!))
    );
  },
  // The block on the left and the ball on the right are different toys, which is why nothing is
  // mirrored here. The block is centred on -0.4 of the width, and that centre is passed along with
  // its path.
  front: (width) =>
    halves(`M${-width * 0.4 - 12} 2v-20h24v20z`, '#A77BD6', -width * 0.4) +
    dot(width * 0.42, -9, 11, '#E5533D') +
    dot(width * 0.42 - 3, -12, 3, '#FFFFFF'),
  flag: '',
};

/**
 * Six petals, turned by 60 degrees each around (0, 0). The heart comes afterwards and covers their
 * inner ends.
 */
const flower = (colour: string, heart = '#FFD84A') =>
  [0, 60, 120, 180, 240, 300].map((turn) => put(oval(0, -20, 12, 16, colour), 0, 0, turn)).join('') +
  dot(0, 0, 13, heart) +
  dot(-4, -4, 4, '#FFF1B8');
/**
 * Stands on (0, 0) and narrows towards its foot. The body goes 4 up behind the rim, which hides
 * the join, and a see-through dark strip below the rim serves as its shadow.
 */
const pot = (width: number, height: number, colour = '#C9693F') =>
  halves(`M${-width * 0.38} 0L${-width / 2} ${-height + 16}H${width / 2}L${width * 0.38} 0z`, colour) +
  halves(`M${-width / 2 - 7} ${-height}h${width + 14}v20h${-width - 14}z`, colour) +
  fill(`M${-width / 2} ${-height + 20}h${width}v5h${-width}z`, '#00000022');

/** Plants in pots. */
export const flowerpot: Family = {
  // Stem and leaves are painted before the pot, so they seem to grow out of it. The flower grows
  // with the level, from 0.98 of its size at level 1 to 1.3 at level 5.
  keep: (width, height, level) =>
    line(`M0 ${-height}v-34`, '#5C9A43', 9) +
    put(flower('#FF8FA8'), 0, -height - 46, 0, 0.9 + level * 0.08) +
    mirror(
      halves(
        `M0 ${-height}Q${width * 0.2} ${-height - 50} ${width * 0.5} ${-height - 36} ${width * 0.4} ${-height - 4} 0 ${-height}z`,
        '#6FB04F',
        99,
      ),
    ) +
    pot(width, height) +
    mirror(pane(width * 0.28, -height * 0.6, 16, 20)) +
    door(38, 56, '#7A4A2E', '#E59A6E'),
  tower: (width, height, index) => {
    // The plant takes 46% of the tower's height and the pot the rest: of 128, about 59 and 69.
    // Both are measured from this one value, so the stem starts at the pot's upper edge.
    const stem = height * 0.46;
    // Stems bend to opposite sides on odd and even towers, and each flower is turned 20 degrees
    // further than the one before, so the row does not look copied.
    return (
      line(`M0 ${-height + stem}Q${index % 2 ? 10 : -10} ${-height + stem / 2} 0 ${-height}`, '#5C9A43', 8) +
      put(halves('M0 0Q14-20 34-12 22 6 0 0z', '#6FB04F', 99), 0, -height + stem * 0.6) +
      put(flower(['#6FB7F2', '#FFB53A', '#C98AE8'][index % 3]!), 0, -height - 4, index * 20, 0.9) +
      pot(width, height - stem, index % 2 ? '#D98A55' : '#B9573A') +
      pane(0, -(height - stem) * 0.5, 12, 16)
    );
  },
  front: (width) =>
    mirror(
      bush(width * 0.38, '#6FB04F', 13) + dot(width * 0.38, -10, 4, '#FF8FA8') + dot(width * 0.36, -2, 4, '#FFFFFF'),
    ) + fill('M-20 0H20L32 10H-32z', '#D9B98A'),
  flag: '',
};

/** A throne of white porcelain. */
export const porcelain: Family = {
  // Painted from back to front: the golden back with a smaller white one inside it, the bowl, the
  // seat and the water. The back ends at half the height while the bowl reaches 0.56, so the bowl
  // covers its lower edge. The level is not used; only the size changes.
  keep: (width, height) =>
    halves(
      `M${-width * 0.36} ${-height * 0.5}Q${-width * 0.46} ${-height - 54} 0 ${-height - 54}T${width * 0.36} ${-height * 0.5}z`,
      '#FFC94D',
    ) +
    halves(
      `M${-width * 0.27} ${-height * 0.5}Q${-width * 0.35} ${-height - 40} 0 ${-height - 40}T${width * 0.27} ${-height * 0.5}z`,
      '#F7FAFD',
    ) +
    halves(
      `M${-width * 0.3} 0Q${-width * 0.26} ${-height * 0.3} ${-width / 2} ${-height * 0.56}H${width / 2}Q${width * 0.26} ${-height * 0.3} ${width * 0.3} 0z`,
      '#F1F5FA',
    ) +
    halves(
      `M${-width / 2 - 10} ${-height * 0.72}Q0 ${-height * 0.9} ${width / 2 + 10} ${-height * 0.72}V${-height * 0.54}Q0 ${-height * 0.44} ${-width / 2 - 10} ${-height * 0.54}z`,
      '#FFC94D',
    ) +
    fill(
      `M${-width / 2 + 6} ${-height * 0.68}Q0 ${-height * 0.82} ${width / 2 - 6} ${-height * 0.68}Q0 ${-height * 0.56} ${-width / 2 + 6} ${-height * 0.68}z`,
      '#8AD4F5',
    ) +
    door(32, 44, '#3F78C9', '#D5DDEB'),
  tower: (width, height, index) => {
    // Rolls of about 50 each: 184 gives 4 rolls of 46, and 96 gives 2 of 48.
    const count = Math.max(2, Math.round(height / 50));
    const high = height / count;
    // Each roll is drawn 5 shorter than its share, which leaves a gap between it and the next. The
    // ovals close the top one, and odd towers have a loose strip hanging at the right.
    return (
      Array.from({ length: count }, (_, at) =>
        put(
          halves(`M${-width / 2} 0V${-high + 5}H${width / 2}V0z`, '#FFFFFF') +
            line(`M${-width / 2 + 4} ${-high * 0.5}h${width - 8}`, '#D5DDEB', 3),
          0,
          -at * high,
        ),
      ).join('') +
      oval(0, -height + 2, width / 2, 9, '#E8EEF6') +
      oval(0, -height + 2, width / 5, 4, '#B9966A') +
      (index % 2 ? halves(`M${width / 2 - 4} ${-height * 0.5}h12v44l-6 6-6-6z`, '#FFFFFF', 999) : '') +
      put(star(0.8, '#FFC94D'), 0, -height - 16)
    );
  },
  // Lies below the ground line like the other fronts, 12 deep and narrowing by 12 on each side, so
  // it does not cover the foot of the keep.
  front: (width) =>
    halves(`M${-width * 0.46} 0h${width * 0.92}l-12 12h${-width * 0.92 + 24}z`, '#8AD4F5') +
    line(`M${-width * 0.3} 0l-8 12M0 0v12M${width * 0.3} 0l8 12`, '#FFFFFF', 3),
  flag: '',
};
