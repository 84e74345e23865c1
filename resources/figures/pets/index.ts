import type { Figure } from '../figure';
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import { bone, darkIron, darkWood, gold, iron, leather, red, teal, white, wood } from '../wear/colours';
import { blush, nose, pet, round, smile } from './pet';

const skull = 'M46 104Q44 54 104 54t58 50Q160 156 104 158T46 104z';
const snout = (colour: string) => oval(110, 124, 24, 17, colour);
const pointed = (coat: string, inner: string) => ({
  art: halves('M-16 14Q-14-40 20-50 34-14 20 20z', coat, 999) + fill('M-4 8Q0-24 16-34 22-10 14 14z', inner),
  at: [146, 72] as const,
});
const plume = (colour: string, tip = white) =>
  halves('M6 6Q-18 20-44 4-62-14-50-48-36-28-22-30-30-44-22-60 0-40 8-14z', colour, 999) +
  fill('M-50-48Q-62-14-44 4-34-6-40-18-50-28-50-48z', tip);
const brush = (colour: string) => halves('M6 8Q-34 16-42-16-46-40-28-44-20-30-18-20-10-8 8-8z', colour, 999);
const feathered = (one: string, two: string, three: string) =>
  halves('M0-10Q50-60 92-34 80-28 88-18 70-16 74-4 56-4 56 8 30 14 0 12z', one, 999) +
  fill('M14-8Q46-40 74-26 60-14 56-4 30 6 12 4z', two) +
  fill('M10-6Q30-24 46-18 38-6 30 0 18 4 10 2z', three);

/** The pets by the name of their figure. */
export const figures: Record<string, Figure> = {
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
  // A rooster whom nobody calls a chicken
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
  // A barrel that has learnt to fly
  feitong: pet({
    coat: wood,
    belly: wood,
    flies: true,
    body: '',
    head:
      halves('M48 64Q104 48 160 64 176 120 156 190 104 206 52 190 32 120 48 64z', wood, 112) +
      line('M74 66Q64 126 76 192M104 62V198M134 66Q144 126 132 192', '#8A5A2E', 4) +
      halves('M44 76Q104 62 164 76L166 90Q104 76 42 90zM42 166Q104 182 166 166L162 180Q104 196 46 180z', iron, 112) +
      fill('M82 136Q110 146 138 134 134 158 110 160 88 158 82 136z', '#5A2F1B') +
      fill('M92 139h10v8h-9zM112 140h10v8h-9z', white),
    eyes: mirror(oval(21, 0, 15, 17, white) + oval(23, 2, 7, 9, '#2B1D14')),
    wing:
      halves('M0-8Q44-56 96-40 84-28 90-16 70-14 72 2 40 14 0 12z', white, 999) +
      line('M20-4Q46-28 74-28M20 4Q44-8 62-8', '#C9D6EA', 4),
    foot: '',
  }),
  // The fish that one day becomes a giant bird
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
  sangshi: pet({
    coat: '#5E7F9A',
    belly: '#47657E',
    head:
      halves(skull, '#9CC58B', 112) +
      halves('M44 100Q42 50 104 50t60 50L148 84 136 94 122 78 104 92 88 76 72 94 60 82z', '#4B4456', 112) +
      line('M132 112l18 14M138 108l-4 10M146 114l-4 10', '#5C7F4E', 4) +
      fill('M88 132Q108 124 128 132 126 148 108 148 90 148 88 132z', '#4A2B3A') +
      fill('M94 131h8v8h-8zM112 130h7v8h-7z', white),
    eyes:
      oval(-20, 0, 12, 13, '#FFF4B8') +
      oval(20, 0, 8, 9, '#FFF4B8') +
      dot(-18, 1, 4, '#2B1D14') +
      dot(21, 1, 3, '#2B1D14'),
    foot: halves('M-14-10Q0-16 14-10L18 8H-14z', '#4B4456'),
    front:
      fill('M60 214l10-12 8 12 10-14 10 14 10-12 10 12 10-14 8 14 8-10 4 12v24H56z', '#5E7F9A') +
      line('M84 172l14 12M98 172l-14 12', '#9CC58B', 5),
  }),
  // A boat under a balloon, with a mind of its own
  feichuan: pet({
    coat: wood,
    belly: wood,
    flies: true,
    body: '',
    head:
      line('M62 100L70 158M146 100L138 158M104 112V150', darkWood, 4) +
      halves('M34 72Q34 16 104 16t70 56Q166 116 104 118 42 116 34 72z', red, 104) +
      fill(
        'M78 20Q60 66 80 115 90 117 96 118 82 66 96 16zM132 20Q148 66 128 115 120 117 112 118 126 66 112 16z',
        '#FFE9B8',
      ) +
      halves('M36 150H172Q176 200 140 212H74Q40 204 36 150z', wood, 106) +
      halves('M30 142H178V156H30z', darkWood, 106) +
      line('M46 172H166M54 190H158', '#8A5A2E', 4) +
      halves('M168 150Q196 142 196 122 206 150 180 168z', gold, 999) +
      line('M92 196Q106 204 120 196', '#5A2F1B', 5),
    eyes: mirror(oval(22, 72, 12, 13, white) + oval(24, 74, 5.5, 7, '#2B1D14')),
    tail: halves('M0-30L-34-50-30-16-40 6 0 0z', '#FFE9B8', 999),
    foot: '',
  }),
  youling: pet({
    coat: white,
    belly: white,
    flies: true,
    body: '',
    head:
      halves(
        'M44 120Q40 48 106 48t62 72L172 206 154 194 140 212 124 196 106 216 90 196 74 212 60 194 42 206z',
        '#F3F6FF',
        116,
      ) +
      oval(108, 136, 10, 13, '#5B5A80') +
      blush,
    eyes: round('#3F3E63', 10, 21),
    mood: [1, '#3F3E63'],
    ear: { art: halves('M-10-4Q10-20 34-8 30 12 4 14z', '#DDE4F8', 999), at: [160, 150] },
    foot: '',
  }),
  // The cat of heaven carries the moon on its brow
  tianmao: pet({
    coat: '#5B4B8A',
    belly: '#8A78BF',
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
  IndianWarrior: pet({
    coat: '#B5743F',
    belly: '#D9A05C',
    mane: mirror(halves('M40 30Q62 70 52 118 40 122 36 110z', '#2F2433', 999), 104, 60),
    head:
      put(halves('M-8 0Q-13-34 0-58 13-34 8 0z', white) + fill('M-7-40Q0-60 7-40 4-36-4-36z', red), 84, 62, -16) +
      put(halves('M-8 0Q-13-38 0-64 13-38 8 0z', white) + fill('M-7-46Q0-66 7-46 4-42-4-42z', teal), 108, 58, 6) +
      halves(skull, '#D99A6A', 112) +
      halves('M44 102Q42 50 104 50t60 52Q148 72 104 72T44 102z', '#2F2433', 112) +
      halves('M45 92Q60 64 104 64t59 28l-1-14Q148 54 104 54T46 78z', red, 112) +
      mirror(fill('M14-4l8 8 8-5-7-8z', gold), 104, 68) +
      line('M60 118h14M60 126h14M140 118h14M140 126h14', white, 4.5) +
      line('M98 132Q109 140 120 132', '#8E3B34', 5),
    eyes: round(),
    foot: halves('M-14-10Q0-16 12-10 24-6 24 8H-15z', leather),
    front:
      line('M64 164Q104 190 144 164', bone, 6) + fill('M84 176l6 14 6-13zM100 180l6 15 6-15zM116 177l6 13 5-14z', bone),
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
  // Wound up with a key every morning
  robot: pet({
    coat: '#C98A4B',
    belly: gold,
    body:
      halves('M56 154H146Q152 194 142 232H62Q50 194 56 154z', '#C98A4B', 102) +
      dot(102, 194, 18, gold) +
      [0, 45, 90, 135].map((turn) => put(box(-22, -4, 44, 8, gold, 2), 102, 194, turn)).join('') +
      dot(102, 194, 7, '#8A5A2E'),
    head:
      line('M104 52V30', darkIron, 5) +
      dot(104, 26, 8, red) +
      halves('M46 66Q46 52 60 52H150Q164 52 164 66V142Q164 156 150 156H60Q46 156 46 142z', '#C98A4B', 112) +
      fill('M60 76Q60 70 66 70H146Q152 70 152 76V120Q152 126 146 126H66Q60 126 60 120z', '#4A3328') +
      line('M84 140h40M92 135v10M104 135v10M116 135v10', '#7B4A26', 4) +
      [54, 156].map((x) => dot(x, 62, 3, gold) + dot(x, 147, 3, gold)).join(''),
    eyes: mirror(dot(21, 0, 11, '#FFE08A') + dot(21, 0, 5, '#FFFFFF')),
    mood: [0.9, '#FFE08A'],
    ear: { art: box(-4, -10, 14, 24, darkIron) + dot(16, 2, 9, gold), at: [164, 100] },
    tail:
      line('M10 0H-26', darkIron, 7) +
      mirror(dot(0, 12, 11, gold), -36, 0) +
      `<g transform="translate(-36 0) scale(1 -1)">${dot(0, 12, 11, gold)}</g>`,
    foot: halves('M-16-10H14Q24-4 24 8H-16z', darkIron),
  }),
  // An ice chest on legs; it keeps the fish fresh
  refrigerator: pet({
    coat: '#BFE3F2',
    belly: '#BFE3F2',
    body: '',
    head:
      halves('M48 50Q48 38 60 38H148Q160 38 160 50V212Q160 224 148 224H60Q48 224 48 212z', '#BFE3F2', 112) +
      line('M50 146H158', '#7FB4CC', 6) +
      halves(
        'M46 46Q46 30 62 30H146Q162 30 162 46L158 66 148 52 138 74 126 52 112 62 98 50 86 72 74 52 62 62 52 52z',
        white,
        112,
      ) +
      box(140, 92, 8, 34, '#7FB4CC', 4) +
      box(140, 160, 8, 26, '#7FB4CC', 4) +
      line('M94 118Q106 128 118 118', '#3F6C84', 5) +
      blush +
      put(
        [0, 60, 120]
          .map((turn) => put(line('M0-15V15M-5-11L0-6 5-11M-5 11L0 6 5 11', white, 3.5), 0, 0, turn))
          .join(''),
        96,
        184,
      ),
    eyes: round('#274A5E', 8),
    mood: [0.9, '#274A5E'],
    foot: halves('M-14-12H12Q22-4 22 8H-15z', '#7FB4CC'),
  }),
};
