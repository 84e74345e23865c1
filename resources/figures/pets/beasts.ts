/*
 * Turns colours, SVG path strings and flags into animal figures by handing each entry to pet(),
 * which adds the joints, parts and clips. The helpers and entries run once, when the module loads.
 * Heads, manes and front pieces use the full drawing plane, while ears, tails, wings and feet are
 * drawn around their own (0, 0) and placed by pet(). Strings joined with + paint in that order, so
 * a skull must come before the face on it. Wings and flight are separate choices: shehuiji has a
 * wing without flies and stays grounded. The empty body and foot of kun suppress the defaults.
 */
import type { Figure } from '../figure';
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import { darkWood, gold, red, teal, white } from '../wear/colours';
import { blush, feathers, nose, pet, round, skull, smile } from './pet';

/**
 * Fixed to the head's plane, not to a local origin, so moving it moves the muzzle of tiangou,
 * laohu and tianmao together. The oval reaches from x 86 to 134 and from y 107 to 141. The nose
 * and smile must fit inside that and be added after it, or the muzzle paints over them. For
 * tiangou, nose() covers y 111 to 121 and smile(130) dips to 133.5, so both stay on the oval. A
 * new y for either should leave room for the stroke of the mouth, which is 4.5 wide.
 */
const snout = (colour: string) => oval(110, 124, 24, 17, colour);
const pointed = (coat: string, inner: string) => ({
  art: halves('M-16 14Q-14-40 20-50 34-14 20 20z', coat, 999) + fill('M-4 8Q0-24 16-34 22-10 14 14z', inner),
  at: [146, 72] as const,
});
/**
 * The root sits at (0, 0) and the tail sweeps to the left and up, since negative y is higher. The
 * tip is a second shape painted over the first. Both share the outer curve between (-50,-48) and
 * (-44,4) with the control point (-62,-14), written in opposite directions, so change it in both
 * or the tip no longer follows the edge. After a single Q, every further four numbers form another
 * curve, a control point and then an end point. Dropping one number therefore shifts the meaning
 * of all that follow.
 */
const plume = (colour: string, tip = white) =>
  halves('M6 6Q-18 20-44 4-62-14-50-48-36-28-22-30-30-44-22-60 0-40 8-14z', colour, 999) +
  fill('M-50-48Q-62-14-44 4-34-6-40-18-50-28-50-48z', tip);
/**
 * The outline starts and ends slightly right of the origin, at (6,8) and (8,-8). With the tail
 * placed at x 64, those points land at x 70 and 72, under the round body, which pet() lists later
 * and which hides the join. The far end curls up to (-28,-44), roughly along the tail joint, whose
 * end lies (-44,-34) from its root. The stripes of laohu are separate strokes set by hand inside
 * this outline, for example from (-40,-22) to (-26,-22), so a new shape here needs new stripes
 * there.
 */
const brush = (colour: string) => halves('M6 8Q-34 16-42-16-46-40-28-44-20-30-18-20-10-8 8-8z', colour, 999);
const feathered = (one: string, two: string, three: string) =>
  halves('M0-10Q50-60 92-34 80-28 88-18 70-16 74-4 56-4 56 8 30 14 0 12z', one, 999) +
  fill('M14-8Q46-40 74-26 60-14 56-4 30 6 12 4z', two) +
  fill('M10-6Q30-24 46-18 38-6 30 0 18 4 10 2z', three);

/** Pets that run, swim and fly. */
export const beasts: Record<string, Figure> = {
  // The dog of heaven
  tiangou: pet({
    coat: '#F4F1EA',
    belly: '#FFFFFF',
    head:
      halves(skull, '#F4F1EA', 112) +
      fill('M46 104Q44 60 84 55 96 76 82 112 62 124 46 104z', '#8FB7E8') +
      snout(white) +
      nose() +
      smile(130) +
      blush,
    eyes: round(),
    ear: { art: halves('M-14-6Q-10-26 12-22 42-2 34 44 12 50 4 26z', '#6F9AD6', 999), at: [146, 74] },
    tail: plume('#F4F1EA', '#8FB7E8'),
    front:
      halves('M64 160Q102 178 142 160L144 172Q102 192 62 172z', gold, 104) +
      dot(104, 184, 9, gold) +
      dot(104, 186, 3, '#8A5F1C'),
  }),
  yingwu: pet({
    coat: '#E5463B',
    belly: '#FFD25A',
    flies: true,
    head:
      fill('M92 60Q70 30 46 34 66 44 74 58 56 50 42 58 66 64 78 74z', '#3F8FE0') +
      halves(skull, '#E5463B', 112) +
      mirror(oval(22, 0, 19, 22, white), 112, 104) +
      halves('M98 112Q104 96 124 100 150 108 142 142 134 128 112 128 96 126 98 112z', '#3A3340', 124),
    eyes: round('#2B1D14', 7),
    wing: feathered('#3F8FE0', '#5CC46C', '#FFD25A'),
    tail:
      halves('M8-6Q-30 4-56 44-30 38-22 30-26 46-14 56 4 30 16 10z', '#3F8FE0', 999) +
      fill('M-4 8Q-26 22-44 38-30 34-22 30z', '#FFD25A'),
    foot: line('M0-6V6M0 6l-8 6M0 6l8 6', '#F2A93B', 5),
  }),
  // A rooster
  shehuiji: pet({
    coat: white,
    belly: '#FFFFFF',
    head:
      halves('M72 62Q62 30 84 28 88 14 106 20 124 10 132 28 150 30 140 62z', red, 106) +
      halves(skull, white, 112) +
      fill('M96 112Q130 100 148 118 130 132 98 128z', '#F2A93B') +
      fill('M96 122Q124 120 144 118 130 134 98 130z', '#D9822B') +
      halves('M102 132Q116 130 120 146 112 158 100 148z', red, 999) +
      line('M70 84L88 118', '#E39A8C', 4),
    eyes: round('#2B1D14', 8) + line('M-34-16l22 6M34-16l-22 6', '#2B1D14', 7),
    wing:
      halves('M0-10Q40-40 60-10 66 10 50 30 30 34 0 16z', white, 999) +
      line('M20 6Q36 8 48-4M18 16Q34 20 48 10', '#C9D2E0', 4),
    tail: [-30, 0, 28]
      .map((turn, index) =>
        put(halves('M6 6Q-44-6-46-56-20-40 10-10z', ['#3E7D6B', '#E5533D', '#3F5FA8'][index]!, 999), 0, 0, turn),
      )
      .join(''),
    foot: line('M0-10V4M0 4l-10 6M0 4h12M0 4l8 8', '#F2A93B', 6),
    front: line('M70 158Q104 196 140 158', gold, 7) + dot(105, 184, 12, gold) + dot(105, 184, 7, '#D99A2B'),
  }),
  dujiaoshou: pet({
    coat: '#F7F2FF',
    belly: '#FFFFFF',
    flies: true,
    wing: feathers('#A9D8FF', white),
    mane:
      halves('M104 50Q40 44 30 96 18 130 34 176 58 166 60 140z', '#FF8FB1', 999) +
      fill('M96 54Q50 54 44 100 36 134 46 160 60 146 62 120z', '#A78BF0') +
      fill('M88 60Q62 66 58 104 54 130 60 146 70 120 74 96z', '#7CCBFF'),
    head:
      halves('M92 58L112 4 128 56z', gold, 112) +
      line('M100 40l20 4M104 26l14 3', '#D99A2B', 4) +
      halves(skull, '#F7F2FF', 112) +
      oval(116, 130, 32, 21, '#F3D9EE') +
      oval(106, 126, 3.5, 5, '#B98AB0') +
      oval(128, 126, 3.5, 5, '#B98AB0') +
      line('M106 140Q117 147 128 140', '#B98AB0', 4) +
      blush,
    eyes: round('#4B3B78', 9, 22),
    ear: pointed('#F7F2FF', '#FFC4D6'),
    tail:
      halves('M6 0Q-40-10-50 30-60 60-40 70-30 40-14 26z', '#FF8FB1', 999) +
      fill('M0 4Q-34 0-40 34-44 54-38 62-26 36-10 24z', '#A78BF0'),
    foot: halves('M-12-10H12L16 8H-14z', '#C9B6E8'),
  }),
  // A fish with wings
  kun: pet({
    coat: '#3E7FC4',
    belly: '#DDF2FB',
    flies: true,
    body: '',
    head:
      halves('M40 122Q36 58 106 56q66 0 68 66Q172 190 106 194 42 190 40 122z', '#3E7FC4', 999) +
      fill('M50 150Q110 170 172 138 166 192 106 194 62 192 50 150z', '#DDF2FB') +
      line('M84 168Q88 180 90 190M106 170V192M128 166Q126 180 122 190', '#A9D3E8', 4) +
      line('M96 142Q124 152 150 136', '#1F4A78', 5) +
      halves('M96 58Q80 30 92 12 100 24 108 16 118 30 116 58z', teal, 999) +
      dot(66, 92, 5, '#7FB2E5') +
      dot(80, 78, 3.5, '#7FB2E5') +
      blush,
    eyes: round('#123255', 10, 24),
    wing: halves('M0-8Q50-30 74 8 50 6 48 20 24 22 0 12z', '#2F68A6', 999),
    tail: halves('M16-30Q-20-24-34-60-50-80-70-66-58-48-60-34-76-30-78-10-56-8-44-18-20-4 16-2z', '#3E7FC4', 999),
    foot: '',
  }),
  laohu: pet({
    coat: '#F59A3C',
    belly: '#FFF1D6',
    head:
      halves(skull, '#F59A3C', 112) +
      line('M94 62h20M96 72h16M104 60v24M92 84h24', '#3A2418', 5) +
      line('M50 92l16 6M48 110l16 2M158 92l-14 6M160 110l-14 2', '#3A2418', 6) +
      snout('#FFF1D6') +
      nose(114, '#D9574A') +
      smile(126) +
      blush,
    eyes: round(),
    ear: { art: halves('M-14 8Q-16-22 8-24T28 10z', '#F59A3C', 999) + oval(8, -4, 9, 9, '#FFD9B8'), at: [144, 74] },
    tail: brush('#F59A3C') + line('M-30-40l10-2M-40-22l14 0M-34-4l10-6', '#3A2418', 6),
  }),
  tuboshu: pet({
    coat: '#A9744A',
    belly: '#E8C79A',
    head:
      halves(skull, '#A9744A', 112) +
      mirror(oval(34, 6, 22, 20, '#C99A6A'), 110, 122) +
      nose(112) +
      box(103, 124, 7, 14, white, 2) +
      box(111, 124, 7, 14, white, 2) +
      line('M92 122Q110 130 128 122', '#5A3520', 4),
    eyes: round('#2B1D14', 8),
    ear: { art: halves('M-10 8Q-12-14 6-16T20 8z', '#8A5A34', 999), at: [140, 70] },
    tail: halves('M8 10Q-30 20-48 0-50-18-30-18-10-14 8-8z', '#8A5A34', 999),
    front:
      halves('M86 190Q86 172 104 172t18 18Q116 214 104 216 92 214 86 190z', '#D9A441', 106) +
      halves('M82 190Q84 166 104 166t22 24Q104 198 82 190z', darkWood, 106) +
      line('M104 166v-8', darkWood, 5),
  }),
  zhu: pet({
    coat: '#F6A5B5',
    belly: '#FFC9D3',
    head:
      halves(skull, '#F6A5B5', 112) +
      oval(112, 122, 26, 19, '#F9C1CC') +
      oval(103, 121, 5, 7, '#B9607A') +
      oval(121, 121, 5, 7, '#B9607A') +
      line('M98 146Q111 154 124 146', '#B9607A', 4.5) +
      blush,
    eyes: round(),
    ear: { art: halves('M-14-4Q-6-30 26-28 36 0 16 22 0 16-14-4z', '#E98BA0', 999), at: [142, 74] },
    tail: line('M4 0q-16 4-20-8t10-12 10 12-18 8', '#E98BA0', 7),
    foot: halves('M-12-10H12L14 8H-14z', '#C96F86'),
  }),
  // The cat of heaven carries the moon on its brow
  tianmao: pet({
    coat: '#5B4B8A',
    belly: '#8A78BF',
    flies: true,
    wing: feathers('#B9A6F0', gold),
    head:
      halves(skull, '#5B4B8A', 112) +
      fill('M106 62a13 13 0 1 0 8 22 10 10 0 1 1-8-22z', gold) +
      snout('#8A78BF') +
      nose(114, '#FF9EB5') +
      smile(126, '#2C2348') +
      line('M66 120l-20-4M66 128l-20 4M150 120l20-4M150 128l20 4', '#C9BDEB', 3),
    eyes: mirror(oval(21, 0, 12, 13, '#FFE45C') + oval(22, 0, 4, 10, '#2C2348')),
    mood: [1, '#FFE45C'],
    ear: pointed('#5B4B8A', '#FF9EB5'),
    tail:
      halves('M8 6Q-30 14-38-20-42-54-22-66-8-66-10-54-22-44-18-24-10-8 8-8z', '#5B4B8A', 999) +
      put(fill('M0-14l4 9 10 1-8 7 3 10-9-6-9 6 3-10-8-7 10-1z', gold), -14, -66),
  }),
  chanchu: pet({
    coat: '#E3B23C',
    belly: '#FFF0B8',
    head:
      mirror(halves('M20-24Q20-52 44-52t24 28q0 18-24 18T20-24z', '#E3B23C', 999), 106, 96) +
      halves('M34 122Q36 76 106 76t72 46Q176 160 106 162 36 160 34 122z', '#E3B23C', 112) +
      fill('M42 130Q106 156 170 130 164 160 106 162 48 160 42 130z', '#FFF0B8') +
      line('M42 128Q106 152 170 128', '#8A5F1C', 5) +
      dot(66, 96, 5, '#C9922A') +
      dot(146, 96, 6, '#C9922A') +
      dot(106, 88, 4, '#C9922A'),
    eyes: mirror(oval(43, -34, 13, 14, white) + oval(45, -33, 6, 9, '#2B1D14')),
    foot: halves('M-22 0Q-16-14 8-10 26-8 26 8H-24z', '#C9922A'),
    front: dot(106, 196, 20, gold) + dot(106, 196, 15, '#D99A2B') + box(100, 190, 12, 12, gold, 1),
  }),
  deer: pet({
    coat: '#C98A52',
    belly: '#FFF0DC',
    head:
      mirror(line('M26-40Q36-70 58-78M40-62L30-84M52-74L74-76', darkWood, 7), 104, 102) +
      halves(skull, '#C98A52', 112) +
      oval(112, 128, 28, 21, '#FFF0DC') +
      nose(118) +
      smile(132) +
      blush +
      dot(84, 74, 4, '#FFF0DC') +
      dot(104, 68, 4, '#FFF0DC') +
      dot(124, 74, 4, '#FFF0DC'),
    eyes: round('#2B1D14', 9, 22),
    ear: {
      art: halves('M-10-4Q12-26 46-20 40 8 6 16z', '#C98A52', 999) + fill('M2 0Q16-14 36-12 30 4 8 8z', '#F3C9B0'),
      at: [152, 84],
    },
    tail: halves('M8 4Q-16 10-24-8-20-22-6-20 4-14 10-6z', '#FFF0DC', 999),
    foot: halves('M-9-16H9L12 8H-11z', '#8A5A34'),
  }),
};
