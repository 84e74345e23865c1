import type { Figure } from '../figure';
import { cart } from './cart';
import * as fair from './fair';
import * as home from './home';
import * as views from './views';

export const figures: Record<string, Figure> = { ...home, ...fair, ...views, cart };
