/** Colours of letters on paper, each readable in the smallest size. Layouts use them too. */
export const INK = {
  plain: 0x4a3426,
  soft: 0x74553a,
  good: 0x267324,
  bad: 0xbd2f20,
  blue: 0x1c659b,
} as const;

/** The rims of the white letters on buttons whose meaning changes. Layouts use them too. */
export const RIM = { next: 0xb0600c, beside: 0x1f6aa3, buy: 0x2f7d30 } as const;
