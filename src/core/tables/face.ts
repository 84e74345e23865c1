/** Who one is: the man (1) or the woman (2), with which hair, eyes and mouth. */
export interface Face {
  hid: number;
  h: number;
  e: number;
  m: number;
}

/** A face as one number. Lists of players carry it where others have the number of a built-in head. */
export const headOf = ({ hid = 1, h = 1, e = 1, m = 1 }: Partial<Face>) => hid * 1000 + h * 100 + e * 10 + m;

/** Nothing for a built-in head. */
export function faceOf(head: number): Face | null {
  const [hid = 0, h = 0, e = 0, m = 0] = String(head).split('').map(Number);
  const isFace = head > 1000 && head < 3000 && h && e && m;
  return isFace ? { hid, h, e, m } : null;
}
