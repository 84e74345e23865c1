import type { Figure } from '../figure';
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import { bone, darkIron, darkWood, gold, iron, leather, red, teal, white, wood } from '../wear/colours';
import { blush, feathers, pet, round, skull } from './pet';

/** Pets that are machines or other things. */
export const wonders: Record<string, Figure> = {
  // A flying barrel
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
    wing: feathers(white, '#C9D6EA'),
    foot: '',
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
  // A boat under a balloon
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
  // A clockwork robot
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
  // An ice chest on legs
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
