import { dot, fill, line, mirror, oval } from '../paint';

const dark = '#3B2A20';
const lip = '#8E3B34';

/** Both eyes around the point between them. A woman's have lashes. */
const pair = (eye: string) => mirror(`<g transform="translate(21 0)">${eye}</g>`);
const shine = dot(-18, -4, 3, '#fff') + dot(24, -4, 3, '#fff');
const lashes = line('M-30-6l-7-4M-28-11l-5-6M28-11l5-6M30-6l7-4', dark, 3);
const iris = (colour: string) => pair(oval(0, 0, 8.5, 11.5, dark) + oval(0, 3, 6, 7, colour)) + shine;

const looks = [
  pair(oval(0, 0, 8, 11, dark)) + shine,
  iris('#3F78C9'),
  iris('#3E8A5A'),
  pair(oval(0, 1, 9, 9, dark)) + shine + pair(line('M-9-9Q0-14 9-10', dark, 4)),
  pair(oval(0, 1, 8, 9.5, dark)) + shine + line('M-31-15l19 5M31-15l-19 5', dark, 5),
  pair(oval(0, 1, 10, 12, dark) + oval(0, 4, 7, 7, '#A5642F')) + shine + pair(dot(4, 6, 2, '#fff')),
  pair(line('M-10 3Q0-9 10 3', dark, 6)),
];

/** The looks that a player chooses from, for the men and the women. */
export const eyes = { 1: looks, 2: looks.map((eye) => eye + lashes) } as const;

export const mouths: readonly string[] = [
  line('M-10-2Q0 8 10-2', lip, 5),
  line('M-8 0H8', lip, 5),
  fill('M-12-4Q0-1 12-4 10 9 0 9T-12-4z', lip) + fill('M-7 5Q0 1 7 5 4 9 0 9T-7 5z', '#F08A7E'),
  line('M-9 1Q2 6 10-5', lip, 5),
  oval(0, 0, 6, 5, lip),
  line('M-11-2Q-5 6 0-1 5 6 11-2', lip, 4.5),
  fill('M-13-4H13Q11 9 0 9T-13-4z', lip) + fill('M-11-4H11l-1 4H-10z', '#fff'),
];

/** The moods of eyes, which replace their usual look for a moment. */
export const moods = (ink = dark) => ({
  shut: pair(line('M-9-1Q0 6 9-1', ink, 5)),
  happy: pair(line('M-10 4Q0-9 10 4', ink, 6)),
  hurt: line('M-30-8L-14 0-30 8M30-8L14 0 30 8', ink, 5.5),
  dead: pair(line('M-8-8L8 8M8-8L-8 8', ink, 5.5)),
  dizzy: pair(line('M1 1q-3-3 1-5 7-1 7 5-1 8-9 8-9-3-9-10 6-12 12-11', ink, 3.5)),
});

/** The moods of a hero's eyes. */
export const faces = {
  ...moods(),
  fierce: pair(oval(0, 2, 8, 9, dark)) + shine + line('M-33-14l22 8M33-14l-22 8', dark, 5.5),
};
export const cries = {
  shout: fill('M-10-6Q0-10 10-6 12 11 0 12T-10-6z', lip) + fill('M-7 6Q0 2 7 6 5 11 0 11T-7 6z', '#F08A7E'),
  ouch: line('M-12 4Q-7-4-2 2 3 7 7 1 9-2 12 0', lip, 5),
  grin: fill('M-13-5Q0-1 13-5 11 10 0 10T-13-5z', lip) + fill('M-11-4Q0 0 11-4L10 0Q0 4-10 0z', '#fff'),
};
