const ENOUGH = 0xffffff;
const SHORT = 0xffb3a6;

/** The colour of a price on a button. */
export const priceColor = (isEnough: boolean) => (isEnough ? ENOUGH : SHORT);
