/*
 * Draws a smithy, an arena, a mine and a shop, each handed to place with its joints, parts and
 * life. The order of the parts is the order of painting: the smoke comes before the chimney and
 * rises from behind it, and the fire comes after the house so that it burns in front of the dark
 * opening. The arena makes its three flags in one pass, where the index picks both the spot and
 * the colour, so those lists must keep the same order. In the mine, the struck clip starts and
 * ends with an empty pose, which leaves the picture at rest.
 */
import { door } from '../castles/shapes';
import { beat } from '../motion';
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import { darkIron, darkWood, gold, iron, red, steel, wood } from '../wear/colours';
import { fixed, flame, flicker, moving, onIt, place, puff, smoke } from './place';

/** The smithy: red tiles, a fat chimney, and a fire that never goes out. */
export const tiejiangpu = place({
  width: 176,
  joints: { smoke: onIt([292, 74]), smoke2: onIt([292, 74]), fire: onIt([262, 300]), sign: onIt([84, 196]) },
  parts: [
    moving('smoke', [292, 74], puff),
    moving('smoke2', [292, 74], puff),
    fixed(
      'chimney',
      halves('M270 92H314V220H270z', '#8E8A99', 292) +
        halves('M262 82H322V102H262z', '#6D6978', 292) +
        line('M276 122h14M294 140h14M276 158h12', '#76727F', 5),
    ),
    fixed(
      'house',
      halves('M62 208H338V330H62z', '#F3E0B8', 200) +
        [62, 194, 326].map((x) => box(x, 206, 12, 124, '#9C6236', 1)).join('') +
        halves('M28 212L96 110H304L372 212z', '#D9574A', 200) +
        halves('M22 204H378V226H22z', '#A8382F', 200) +
        line('M96 134h32M150 152h30M228 134h34M70 176h30M216 178h32M288 164h26', '#B9453A', 6) +
        halves('M48 322H352V342H48z', '#9A96A5', 200) +
        put(door(56, 88, '#8A5530', '#6E4326'), 130, 322) +
        halves('M214 248Q214 238 224 238H302Q312 238 312 248V314H214z', '#5A3A28', 262) +
        fill('M222 254Q222 246 230 246H296Q304 246 304 254V314H222z', '#2F1C14'),
    ),
    moving('fire', [262, 312], flame(1.05) + put(flame(0.7), -22, 2) + put(flame(0.64), 22, 2)),
    fixed('anvil', halves('M176 300H236L228 312H212V324L224 336H186L198 324V312H190Q176 310 176 300z', darkIron, 208)),
    moving(
      'sign',
      [84, 196],
      line('M0-4V10M28-4V10', darkIron, 4) +
        halves('M-16 10H44V52H-16z', wood, 14) +
        put(halves('M-16-8H10Q18-8 18 0V6H-16z', steel) + box(-4, 4, 8, 22, darkWood), 14, 26),
    ),
  ],
  life: [...smoke('smoke'), flicker('fire'), beat(1.2, { sign: 4 }, { sign: -4 })],
});

/** The arena: rows of arches, flags all around, and two blades over the gate. */
export const jingjichang = place({
  width: 186,
  joints: {
    flagL: onIt([70, 120]),
    flagR: onIt([330, 120]),
    flagM: onIt([200, 96]),
    torchL: onIt([148, 262]),
    torchR: onIt([252, 262]),
  },
  parts: [
    ...(['flagL', 'flagM', 'flagR'] as const).map((name, index) =>
      moving(
        name,
        [
          [70, 120],
          [200, 96],
          [330, 120],
        ][index] as [number, number],
        line('M0 10V-66', '#7B4A26', 6) + halves('M3-66H50L36-48 50-30H3z', [red, gold, '#3F78C9'][index]!, 26),
      ),
    ),
    fixed(
      'ring',
      halves('M26 336V150Q200 84 374 150V336z', '#E3CDA2', 200) +
        halves('M18 156Q200 88 382 156V176Q200 110 18 176z', '#C9A96E', 200) +
        halves('M22 244Q200 204 378 244V258Q200 218 22 258z', '#C9A96E', 200) +
        [52, 96, 304, 348]
          .map((x) => fill(`M${x - 15} 236V${206 - (x > 60 && x < 340 ? 12 : 0)}q15-26 30 0V236z`, '#8A6A44'))
          .join('') +
        [52, 96, 304, 348].map((x) => fill(`M${x - 16} 336V294q16-28 32 0V336z`, '#8A6A44')).join('') +
        halves('M136 336V230Q136 178 200 178T264 230V336z', '#D9BD8A', 200) +
        fill('M156 336V242Q156 204 200 204T244 242V336z', '#5A3F28') +
        line('M172 336V216M200 336V206M228 336V216M158 262h84M158 300h84', '#3F2C1C', 6),
    ),
    fixed(
      'blades',
      put(
        put(
          halves('M-6 20L-6-58 0-70 6-58 6 20z', steel) + box(-15, 16, 30, 8, gold) + box(-4, 22, 8, 18, darkWood),
          0,
          6,
          42,
        ) +
          put(
            halves('M-6 20L-6-58 0-70 6-58 6 20z', steel) + box(-15, 16, 30, 8, gold) + box(-4, 22, 8, 18, darkWood),
            0,
            6,
            -42,
          ) +
          halves('M-20-24Q0-32 20-24V0Q20 18 0 28-20 18-20 0z', red),
        200,
        158,
      ),
    ),
    fixed('holders', mirror(halves('M48 0H68L62 46H54z', darkIron, 99), 200, 266)),
    moving('torchL', [142, 268], flame(0.7)),
    moving('torchR', [258, 268], flame(0.7)),
    fixed('steps', halves('M130 334H270L292 348H108z', '#C9A96E', 200)),
  ],
  life: [
    flicker('torchL'),
    flicker('torchR', 0.48),
    beat(
      1.2,
      { flagL: 3, flagM: -3, flagR: 4 },
      { flagL: { turn: -2, wide: 0.84 }, flagM: { turn: 2, wide: 0.86 }, flagR: { turn: -3, wide: 0.84 } },
    ),
  ],
});

/**
 * Stands on 0,0 and rises 48, so a lean or a size given to put works from its foot. At a size of
 * 0.7 the small crystal in each gleam is about 34 high and still starts from its own foot. In the
 * cart the feet lie at -42 to -46, while the cart's rim and body reach from -56 down to -8 and are
 * painted later, so the gems seem to stick out of the load. The white glint has the alpha 99 in
 * hex, which is 60 percent, and lets the given colour show through.
 */
const crystal = (colour: string) =>
  halves('M-10 0L-14-28 0-48 14-28 10 0z', colour) + fill('M-4-30L0-40 2-14z', '#FFFFFF99');

/** The mine in the hill: the cart comes out full of gems. */
export const zhuabuhaoyou = place({
  width: 186,
  joints: {
    cart: onIt([214, 330]),
    lamp: onIt([200, 196]),
    gleam1: onIt([66, 262]),
    gleam2: onIt([330, 220]),
    // The places of the towers in raids, and of the fires.
    xiao1: { at: [52, 196] },
    xiao2: { at: [124, 116] },
    xiao3: { at: [200, 126] },
    xiao4: { at: [276, 116] },
    xiao5: { at: [348, 194] },
    da2: { at: [200, 180] },
    gua5: { at: [200, 290] },
  },
  parts: [
    fixed(
      'hill',
      halves(
        'M10 338Q16 268 56 250 60 186 112 176 124 96 200 92T292 168Q350 184 352 246 390 268 392 338z',
        '#8E7A6B',
        214,
      ) +
        fill('M112 176Q124 96 200 92T292 168Q262 150 238 166 214 142 188 166 150 152 112 176z', '#7FB356') +
        fill(
          'M56 250Q60 186 112 176 100 196 110 212 78 216 56 250zM352 246Q350 184 292 168 306 190 298 204 332 212 352 246z',
          '#6FA04A',
        ) +
        line('M84 292l20-12M318 284l22 10M140 208l18-8M262 204l16 10', '#75645A', 7),
    ),
    moving('gleam1', [66, 300], crystal('#5CC9E8') + put(crystal('#8ADCF2'), 20, 4, 20, 0.7)),
    moving('gleam2', [344, 262], crystal('#C98AE8') + put(crystal('#E0B8F5'), -20, 4, -18, 0.7)),
    fixed(
      'cave',
      fill('M134 338V240Q134 196 200 196T266 240V338z', '#2F2320') +
        halves('M118 338V214H142V338zM258 338V214H282V338z', wood, 200) +
        halves('M108 192H292V218H108z', darkWood, 200) +
        line('M122 240l16 0M262 240h16', '#6E4326', 4) +
        dot(124, 205, 4, gold) +
        dot(276, 205, 4, gold),
    ),
    moving(
      'lamp',
      [200, 216],
      line('M0 0V14', darkIron, 4) +
        halves('M-11 14H11L14 40H-14z', '#FFE08A') +
        box(-14, 10, 28, 6, darkIron, 1) +
        box(-15, 38, 30, 6, darkIron, 1),
    ),
    fixed(
      'rails',
      line('M176 336H330M166 346H346', darkIron, 5) +
        [190, 222, 254, 286, 318].map((x) => line(`M${x} 332l-6 18`, '#7B4A26', 6)).join(''),
    ),
    moving(
      'cart',
      [214, 336],
      put(crystal('#5CC9E8'), -16, -44, -12) +
        put(crystal('#FFD25A'), 6, -46, 4) +
        put(crystal('#7ED957'), 24, -42, 16, 0.8) +
        halves('M-42-52H46L36-8H-32z', iron, 2) +
        halves('M-46-56H50V-46H-46z', darkIron, 2) +
        dot(-20, -4, 11, darkIron) +
        dot(24, -4, 11, darkIron) +
        dot(-20, -4, 4, steel) +
        dot(24, -4, 4, steel),
    ),
  ],
  life: [
    () => [
      [0, { cart: { x: 0 } }],
      [1.2, { cart: { x: 44 } }],
      [2.4, { cart: { x: 0 } }],
    ],
    beat(1.2, { lamp: 7 }, { lamp: -7 }),
    beat(1.2, { gleam1: { size: 1 }, gleam2: { size: 1.06 } }, { gleam1: { size: 1.06 }, gleam2: { size: 1 } }),
  ],
  clips: {
    // Played when a stone has hit it.
    struck: [
      [0, {}],
      [0.06, { all: { high: 0.93, wide: 1.04 } }, 'out'],
      [0.16, { all: { high: 1.04, wide: 0.98, turn: 1.2 } }],
      [0.24, { all: { high: 0.98, turn: -1 } }],
      [0.32, { all: { high: 1.01, turn: 0.6 } }],
      [0.4, {}],
    ],
  },
});

/** The merchant's shop under a striped awning. */
export const shangdian = place({
  width: 176,
  joints: {
    awning: onIt([200, 176]),
    lampL: onIt([78, 206]),
    lampR: onIt([322, 206]),
    balloon: onIt([318, 120]),
    scale: onIt([248, 262]),
  },
  parts: [
    moving(
      'balloon',
      [318, 120],
      line('M0 10Q6 40-4 70', '#8A5A34', 3) + oval(0, -18, 24, 28, '#E5533D') + dot(-8, -28, 6, '#FFFFFF88'),
    ),
    fixed(
      'back',
      halves('M70 170H330V334H70z', '#6C4BA6', 200) +
        halves('M120 96L200 62 280 96V172H120z', '#8A68C4', 200) +
        put(dot(0, 0, 20, gold) + dot(0, 0, 14, '#D99A2B') + box(-5, -5, 10, 10, gold, 1), 200, 122) +
        [96, 150, 250, 304].map((x) => line(`M${x} 200V330`, '#5A3D8E', 5)).join(''),
    ),
    fixed(
      'goods',
      box(88, 244, 224, 8, darkWood, 2) +
        halves('M104 244V214Q104 204 114 204H126Q136 204 136 214V244z', '#5CC9E8', 120) +
        halves('M148 244L154 208H170L176 244z', red, 162) +
        dot(198, 230, 14, gold) +
        dot(222, 232, 12, '#FFE08A'),
    ),
    moving(
      'scale',
      [262, 214],
      line('M0 30V-4M-24-2H24', gold, 5) +
        mirror(line('M24-2L14 14M24-2L34 14', gold, 2.5) + halves('M12 14H36Q34 24 24 24T12 14z', '#D99A2B', 99)),
    ),
    fixed(
      'counter',
      halves('M60 272H340V338H60z', wood, 200) +
        halves('M50 262H350V280H50z', darkWood, 200) +
        line('M90 288V334M130 288V334M270 288V334M310 288V334', '#8A5A2E', 5) +
        put(halves('M-30-16H30L24 24H-24z', '#F3E0B8') + line('M-14 0H14M-10 10H10', '#9C6236', 4), 200, 308),
    ),
    moving(
      'awning',
      [200, 176],
      [-4, -3, -2, -1, 0, 1, 2, 3]
        .map((index) =>
          halves(
            `M${index * 38 + 4} -30H${index * 38 + 34}L${index * 42 + 42} 28q-21 20-42 0z`,
            index % 2 ? '#FFFFFF' : '#E5533D',
            index < 0 ? 999 : -999,
          ),
        )
        .join('') + halves('M-156-40H156V-26H-156z', darkWood),
    ),
    moving(
      'lampL',
      [64, 208],
      line('M0 0V10', darkIron, 4) +
        halves('M-13 10H13Q20 28 13 46H-13Q-20 28-13 10z', '#FFB53A') +
        box(-8, 6, 16, 6, darkIron, 1),
    ),
    moving(
      'lampR',
      [336, 208],
      line('M0 0V10', darkIron, 4) +
        halves('M-13 10H13Q20 28 13 46H-13Q-20 28-13 10z', '#FFB53A') +
        box(-8, 6, 16, 6, darkIron, 1),
    ),
  ],
  life: [
    beat(1.2, { lampL: 6, lampR: -5 }, { lampL: -6, lampR: 6 }),
    beat(2.4, { awning: { high: 1 } }, { awning: { high: 1.04 } }),
    beat(2.4, {}, { balloon: { y: -10, turn: 4 } }),
    beat(1.2, { scale: 3 }, { scale: -3 }),
  ],
});
