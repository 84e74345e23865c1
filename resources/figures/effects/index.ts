/*
 * Joins four modules into one record keyed by export name; later modules win clashes.
 */
import type { Figure } from '../figure';
import * as calls from './calls';
import * as fires from './fires';
import * as shots from './shots';
import * as states from './states';

export const figures: Record<string, Figure> = { ...calls, ...fires, ...shots, ...states };
