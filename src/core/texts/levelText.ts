/** A level that stands by itself, wherever it is met. In a sentence it is "12级". */
export const levelText = (level: number) => `Lv.${level}`;
