const ENOUGH = 0xffffff;
const SHORT = 0xffb3a6;

/** Of a price on a button, by whether the player can pay it. */
export const priceColor = (isEnough: boolean) => (isEnough ? ENOUGH : SHORT);
