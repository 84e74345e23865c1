import type { Figure } from '../figure';
import * as fires from './fires';
import * as shots from './shots';
import * as states from './states';

export const figures: Record<string, Figure> = { ...fires, ...shots, ...states };
