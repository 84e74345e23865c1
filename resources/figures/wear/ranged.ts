import { box, dot, fill, halves, line, mirror, put } from '../paint';
import * as c from './colours';

/** Held at (0, 0), its string on the left: the arrow flies to the right. */
const bow = (limb: string, grip: string, width = 8, tips = '') =>
  line('M-8-58L-8 58', '#FFFFFF', 2) +
  line('M-8-58Q24-34 10 0 24 34-8 58', limb, width) +
  tips +
  box(4, -11, 12, 22, grip);

/** By style, 1 to 15. Thrown things point upwards. */
export const ranged: readonly string[] = [
  // pointed branch
  halves('M-5 44L-5-28 0-52 5-28 5 44z', c.wood) +
    line('M5-8l12-12M-5 14l-10-10', c.wood, 5) +
    dot(17, -21, 5, '#7DB94E'),
  // big nail
  halves('M-14-44h28v8L5-32 0 46-5-32-14-36z', c.iron),
  // slingshot
  line('M0 34V4M0 6Q-22 0-20-34M0 6Q22 0 20-34', c.wood, 9) +
    line('M-20-34Q0-6 20-34', c.red, 4) +
    halves('M-9-22q9-6 18 0 2 12-9 14-11-2-9-14z', c.darkLeather),
  // short bow
  bow(c.wood, c.leather),
  // throwing knife
  box(-5, 8, 10, 28, c.darkLeather) + dot(0, 38, 5, c.iron) + halves('M-9 10v-24L0-46l9 32v24z', c.steel),
  // javelin
  halves('M-3.5 62v-96h7v96z', c.wood) + halves('M-9-34L0-66l9 32-9 8z', c.steel) + box(-5, -2, 10, 16, c.blue),
  // throwing axe
  halves('M-4 44v-76h8v76z', c.darkWood) +
    halves('M-5-38q22-8 30-2 6 16-2 34-12-2-28-12z', c.steel, 99) +
    box(-5, 20, 10, 14, c.red),
  // flail ball
  line('M0 44V14', c.darkIron, 5) +
    [0, 45, 90, 135, 180, 225, 270, 315]
      .map((turn) => put(halves('M-6-18L0-33l6 15z', c.iron), 0, -12, turn))
      .join('') +
    halves('M-20-12a20 20 0 0 1 40 0 20 20 0 0 1-40 0z', c.steel) +
    dot(-7, -19, 4, c.white),
  // bone dart
  halves('M-4 40V-20L0-48l4 28v60z', c.bone) +
    mirror(dot(4, 40, 5.5, c.bone)) +
    mirror(fill('M4 26l12 12V16L4 4z', c.red)),
  // long bow
  bow(c.darkWood, c.red, 8, dot(-8, -58, 5, c.gold) + dot(-8, 58, 5, c.gold)),
  // winged bow
  bow(
    c.white,
    c.blue,
    9,
    put(wing(), 12, -22, 20) + put(wing(), 12, 22, 160, -1) + dot(-8, -58, 5, c.gold) + dot(-8, 58, 5, c.gold),
  ),
  // small anchor
  line('M0-26V40M-13-12h26', c.iron, 8) +
    line('M-24 18Q-18 42 0 42T24 18', c.iron, 9) +
    mirror(fill('M16 22l18-12 2 20z', c.darkIron)) +
    line('M-7-36a7 7 0 1 1 14 0 7 7 0 1 1-14 0', c.gold, 5),
  // harpoon
  halves('M-4 62v-92h8v92z', c.darkGold) +
    halves('M0-66l13 34-8-3v14H-5v-14l-8 3z', c.teal) +
    line('M0 30q18 8 10 26', c.linen, 4),
  // throwing star
  [0, 90, 180, 270].map((turn) => put(halves('M-11-8L0-42 11-8 0 0z', c.iron), 0, 0, turn)).join('') +
    dot(0, 0, 8, c.red) +
    dot(0, 0, 4, '#3A2A2A'),
  // bow of horn
  bow(c.bone, c.fur, 11, line('M2-46l10 4M10-30l9 2M2 46l10-4M10 30l9-2', c.darkWood, 4)),
];

function wing() {
  return halves('M0 0q26-6 34-26-22 2-34 12z', c.white, 99) + line('M6-3l18-10', '#C9D6EA', 2.5);
}

/** What a bow shoots, pointing to the right. */
export const arrow =
  line('M-34 0H24', c.wood, 4) + halves('M22-8L42 0 22 8z', c.steel, 99) + fill('M-40-7h10l7 7-7 7h-10l6-7z', c.red);
