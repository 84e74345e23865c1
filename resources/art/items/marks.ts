import { emoji, place, shade } from '../drawing';

const seal = (colour: string, sign: string) =>
  `<circle cx="82" cy="84" r="16" fill="${shade(colour, 0.7)}"/><circle cx="82" cy="82" r="16" fill="#fff"/><circle cx="82" cy="82" r="13" fill="${colour}"/>${place(sign, { scale: 0.21, x: 32, y: 32 })}`;

/** The marks of the lines of gear, 1 to 5, by what they raise: strength, accuracy, block, dodge, crit. */
export const marks: readonly string[] = [
  seal('#f2604f', emoji('raised-fist')),
  seal('#ffc53d', emoji('bullseye')),
  seal('#4fa0f0', emoji('shield')),
  seal('#6ccb5f', emoji('feather')),
  seal('#9b6be0', emoji('fire')),
];
