import type { Figure } from '../figure';
import { beasts } from './beasts';
import { wonders } from './wonders';

/** The pets by the name of their figure. */
export const figures: Record<string, Figure> = { ...beasts, ...wonders };
