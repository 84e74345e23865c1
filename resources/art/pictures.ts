import { type Drawing, emoji, place, shape } from './drawing';

/** Single pictures by the path that they are loaded from. */
export const pictures: Record<string, Drawing> = {
  /** Stands in for a picture that cannot be loaded. */
  'texture/none': { ...shape(100, 100, place(emoji('red-question-mark'), { scale: 0.7 })), width: 96, height: 96 },
};
