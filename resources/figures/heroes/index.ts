/*
 * Builds both heroes once, in style 1 and without a hat.
 */
import { mensHair, womensHair } from './hair';
import { hero } from './hero';

export const men = hero(1, mensHair);
export const women = hero(2, womensHair);
