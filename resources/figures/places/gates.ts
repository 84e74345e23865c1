import { bush, pane } from '../castles/shapes';
import { beat } from '../motion';
import { dot, fill, halves, line, put } from '../paint';
import { fixed, flame, flicker, moving, onIt, place, puff, smoke } from './place';

/** The gate to the stages; now and then it opens. */
export const guanka = place({
  width: 150,
  joints: { vortex: onIt([200, 214]), rune: onIt([200, 92]) },
  parts: [
    fixed(
      'stones',
      halves('M66 338V214Q66 78 200 78T334 214V338H286V214Q286 128 200 128T114 214V338z', '#9A96A5', 200) +
        line(
          'M70 250h40M72 300h40M290 250h40M290 296h40M104 138l28 28M296 138l-28 28M160 94l10 32M240 94l-10 32',
          '#7C7888',
          6,
        ),
    ),
    {
      ...moving(
        'vortex',
        [200, 214],
        [0, 90, 180, 270]
          .map((turn) =>
            put(
              fill('M0 0Q50-70 0-84 76-78 70-10 50-40 0 0z', '#7C5CE0') +
                fill('M0 0Q34-46 4-62 50-54 46-8 32-28 0 0z', '#B79CFF'),
              0,
              0,
              turn,
            ),
          )
          .join('') + dot(0, 0, 14, '#FFFFFF'),
      ),
      hidden: true,
    },
    moving('rune', [200, 102], put(halves('M0-18L18 0 0 18-18 0z', '#7FD3FF') + dot(0, 0, 5, '#FFFFFF'), 0, 0)),
    fixed(
      'steps',
      halves('M96 332H304L330 348H70z', '#B5B1BF', 200) + put(bush(0), 76, 338) + put(bush(0, '#5C9A43'), 326, 338),
    ),
  ],
  life: [beat(1.2, {}, { rune: { size: 1.16 } })],
  clips: {
    vortex: [
      [
        [0, { vortex: { alpha: 0, size: 0.1 } }],
        [0.8, { vortex: { alpha: 1, size: 1, turn: 200 } }, 'out'],
        [2, { vortex: { alpha: 1, size: 1.05, turn: 560 } }, 'linear'],
        [2.4, { vortex: { alpha: 0, size: 0.2, turn: 720 } }, 'in'],
      ],
      beat(0.4, {}, { rune: { size: 1.3 } })(2.4),
    ],
  },
});

/** What is left of a castle that was taken by storm. */
export const feixu = place({
  width: 160,
  joints: {
    smoke: onIt([150, 196]),
    smoke2: onIt([150, 196]),
    fire: onIt([250, 300]),
    xiao1: { at: [110, 280] },
    xiao2: { at: [290, 286] },
    xiao3: { at: [170, 310] },
    da2: { at: [210, 240] },
    gua5: { at: [200, 300] },
  },
  parts: [
    moving('smoke', [150, 196], put(puff, 0, 0, 0, 1.2)),
    moving('smoke2', [150, 196], put(puff, 0, 0, 0, 1.1)),
    fixed(
      'walls',
      halves(
        'M70 338V196L92 186 104 204 124 180 136 208 146 200 150 262 176 270 190 250 214 276 232 262 240 230 262 224 272 246 294 232 306 268 330 276 334 338z',
        '#A39A8E',
        200,
      ) +
        fill('M178 338V304Q178 282 204 282T230 304V338z', '#4A3F38') +
        line('M88 232h20M96 280h22M272 276h22M284 312h20', '#857C71', 6) +
        put(pane(0, 0, 14, 22, '#3A322D'), 110, 226),
    ),
    fixed('beams', line('M146 338L210 262M250 338L226 286', '#5A3F2E', 11) + line('M296 336L250 300', '#46301F', 9)),
    moving('fire', [262, 330], flame(0.8)),
    fixed(
      'rubble',
      halves('M50 342L72 318 98 326 118 342zM270 344L296 322 330 330 352 344z', '#B5AB9B', 200) +
        halves('M160 346l14-16 20 4 10 12z', '#8E857A', 180),
    ),
  ],
  life: [...smoke('smoke'), flicker('fire')],
});
