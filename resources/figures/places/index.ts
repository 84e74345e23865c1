/*
 * Gathers the figures of the places into one table, keyed by the names under which they are
 * exported.
 */
import type { Figure } from '../figure';
import { zhaohuantai } from './calling';
import { cart } from './cart';
import * as fair from './fair';
import * as gates from './gates';
import * as home from './home';
import { fuhuachao } from './nest';
import * as views from './views';
import * as works from './works';

/**
 * A module taken in whole gives all its exports to the table, so those have to be figures, and
 * helpers must stay unexported. On an equal name the later entry wins.
 */
export const figures: Record<string, Figure> = {
  ...home,
  ...gates,
  ...fair,
  ...works,
  ...views,
  cart,
  fuhuachao,
  zhaohuantai,
};
