import { emoji, line, place, shade } from './drawing';
import { bust } from './heads';
import { dot, fill, halves } from './items/shapes';

// Icons for places, people and actions, on the plane of 100 x 100. Each thing has the same picture everywhere.

/** A podium for the three best. */
export const podium =
  halves('M4 56h30v38H4z', '#b9c6d8', 19) +
  halves('M66 66h30v28H66z', '#e0a06a', 81) +
  halves('M33 38h34v56H33z', '#ffc53d') +
  place(emoji('star'), { scale: 0.4, y: -30 }) +
  line('M46 60l6-5v24', '#fff', 7);

/** A player's head, without its ground; `size` 1 fills the plane. */
const face = (look: Parameters<typeof bust>[0], x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size * 0.56}) translate(-100 -84)">${bust(look)}</g>`;

const BOY = { sex: 1, hair: 1, eyes: 1, mouth: 1, armour: 6 } as const;
const GIRL = { sex: 2, hair: 1, eyes: 1, mouth: 1, armour: 4 } as const;

export const heroFace = face(BOY, 50, 50, 1);
/** Two friends. */
export const friends =
  face(GIRL, 68, 56, 0.74) + face(BOY, 32, 62, 0.74) + place(emoji('red-heart'), { scale: 0.34, x: 2, y: -36 });

/** A guest of the mine, with a pick. */
export const guest = face(BOY, 44, 50, 0.92) + place(emoji('pick'), { scale: 0.56, x: 22, y: 22 });

/** The stall of the merchant who travels. */
export const stall =
  halves('M12 34h6v60h-6zM82 34h6v60h-6z', '#8a5530') +
  fill('M18 40h64v22H18z', '#5b3a78') +
  halves('M8 60h84v34H8z', '#c98a52') +
  fill('M8 60h84v7H8z', '#e0a873') +
  place(emoji('coin'), { scale: 0.3, y: 30 }) +
  [0, 1, 2, 3, 4]
    .map((stripe) => {
      const [x, colour] = [5 + stripe * 18, stripe % 2 ? '#fff6e4' : '#f26d5b'];
      return fill(`M${x + 3} 14h${stripe === 4 ? 12 : 15}l3 20a9 9 0 0 1-18 0z`, colour);
    })
    .join('') +
  halves('M8 8h84v8H8z', '#a8683a');

/** A signpost where two ways part. */
export const signpost =
  halves('M45 12h10v84H45z', '#8a5530') +
  halves('M14 16h58l16 13-16 13H14z', '#ffb347', 60) +
  halves('M86 48H34L18 61l16 13h52z', '#6fc0f2', 60) +
  line('M28 29h30M46 61h28', '#fff', 5);

/** An anvil with the hammer above it. */
export const anvil =
  halves('M4 44h70q18 0 22 8-14 14-32 14l-5 12h12v16H27V78h12l-5-12Q10 64 4 44z', '#7f8da0') +
  place(emoji('hammer'), { scale: 0.56, x: 8, y: -26, turn: -14 });

/** A land from a fairy tale, drawn by hand: mountains, a wood, a river, and the way to the castle. */
export const fairyMap =
  fill('M8 20l28-8 28 8 28-8v68l-28 8-28-8-28 8z', '#c98a52') +
  fill('M8 16l28-8 28 8 28-8v68l-28 8-28-8-28 8z', '#fff0cf') +
  fill('M36 8l28 8v68l-28-8z', '#f3dcae') +
  fill('M14 30q10-12 22-6t16 2q14-8 24 2t8 22-12 18-24 2-22 4-14-16 2-28z', '#9ad67a') +
  line('M50 27q-8 14 4 22t-2 23', '#6fc0f2', 6) +
  fill('M18 46l9-16 9 16z', '#8f8aa0') +
  fill('M27 30l9 16h-9z', '#76718a') +
  fill('M24 35l3-5 3 5-3 2z', '#fff') +
  dot(24, 60, 5, '#4d9f4a') +
  dot(33, 63, 5, '#4d9f4a') +
  line('M40 66q10 4 18-4t8-14', '#e5534b', 4).replace('/>', ' stroke-dasharray="1 8"/>') +
  place(emoji('castle'), { scale: 0.32, x: 20, y: -14 });

/** A book for lessons, with an edge that sets it off from any ground. */
export const lessons =
  fill('M20 86q-8 0-8-8V20q0-12 12-12h58q6 0 6 6v74z', '#8f2f3a') +
  fill('M24 76h60v14H24q-7 0-7-7t7-7z', '#fff6e4') +
  line('M26 83h56', '#e3cfa8', 3) +
  halves('M24 6h58q6 0 6 6v64H24q-7 0-12 5V18Q12 6 24 6z', '#f0584f', 52) +
  fill('M12 18Q12 6 24 6h2v70h-2q-7 0-12 5z', '#c23f45') +
  place(emoji('glowing-star'), { scale: 0.52, x: 6, y: -9 });

/** Life dust, with which pets are raised. */
export const lifeDust =
  halves('M4 84Q18 80 30 62t20-14 22 16 24 20q-6 10-46 10T4 84z', '#ff8fae') +
  fill('M22 78q10-4 18-14t14-8q-14 12-32 22z', '#ffc2d2') +
  place(emoji('red-heart', { '#f8312f': '#f0436a' }), { scale: 0.4, y: -20 }) +
  place(emoji('sparkles', { '#f9c23c': '#fff' }), { scale: 0.46, x: 2, y: 22 }) +
  dot(22, 44, 4, '#ff8fae') +
  dot(78, 40, 5, '#ff8fae') +
  dot(70, 22, 3, '#ffc2d2') +
  dot(30, 24, 3, '#ffc2d2');

const PIG = '#ff9fb6';
/** A piggy bank that stands on its own feet, with a coin in its back. */
export const piggyBank =
  place(emoji('coin'), { scale: 0.34, x: -8, y: -34 }) +
  line('M9 52q-8-2-5-9t8 0', shade(PIG, 0.8), 5) +
  fill('M23 76h14v19H23zM60 76h14v19H60z', shade(PIG, 0.74)) +
  fill('M32 78h14v20H32zM69 74h13v24H69z', shade(PIG, 0.86)) +
  halves('M46 28c24 0 40 14 40 32S72 88 46 88 8 78 8 60s14-32 38-32z', PIG, 46, shade(PIG, 0.93)) +
  fill('M62 34q4-16 18-14 2 12-6 20z', shade(PIG, 0.8)) +
  '<ellipse cx="88" cy="58" rx="8" ry="11" fill="#ffc4d1"/><ellipse cx="86" cy="56" rx="2" ry="3" fill="#c9607c"/><ellipse cx="91" cy="57" rx="2" ry="3" fill="#c9607c"/>' +
  dot(73, 49, 4.5, '#4a2b33') +
  dot(74.5, 47.5, 1.5, '#fff') +
  line('M72 69q6 5 12 2', '#c9607c', 3.5) +
  line('M32 33h20', '#b65f78', 5) +
  '<ellipse cx="30" cy="46" rx="10" ry="5" fill="#fff" opacity=".45" transform="rotate(-28 30 46)"/>';
