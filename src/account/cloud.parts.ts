import { type NodeData, picture, track } from '../../resources/kit';

/** A cloud that drifts from one side of the window to the other, again and again. */
export const cloud = (source: string, y: number, scale: number, seconds: number, from: number): NodeData => {
  const [left, right] = [-900, 900];
  const turn = ((right - from) / (right - left)) * seconds;
  const drift = {
    seconds,
    loop: true,
    tracks: [track('x', [0, from], [turn, right, 'step'], [turn + 0.01, left], [seconds, from])],
  } as const;
  return picture(source, { y, scale, components: { Animation: { first: 'drift', clips: { drift } } } });
};
