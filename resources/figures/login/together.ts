/*
 * Merges several figures into one by adding a number to the names of their joints and parts,
 * moving them sideways by x and gathering their layers under a single clip. Joints, parts and
 * poses go through the same renaming, since a pose finds its joint by name.
 */
import { type Clip, type Figure, type Joint, layersOf, type Move, type Part, type Pose } from '../figure';

interface Member {
  figure: Pick<Figure, 'joints' | 'parts'>;
  /** How far it stands from its own place. */
  x: number;
  clip: Clip;
}

/** Several figures on one ground as a single one, from back to front; their clips run side by side. */
export function together(clip: string, ground: Figure['ground'], members: readonly Member[]) {
  const joints: Record<string, Joint> = {};
  const parts: Part[] = [];
  const layers = members.flatMap(({ figure, x, clip: own }, index) => {
    // Counts from 1, so the body of the first member becomes body_1 and cannot overwrite that of
    // the second.
    const named = (name: string) => `${name}_${index + 1}`;
    for (const [name, { at, to, on, reaches, ...joint }] of Object.entries(figure.joints)) {
      joints[named(name)] = {
        ...joint,
        at: [at[0] + x, at[1]],
        ...(to && { to: [to[0] + x, to[1]] }),
        ...(on && { on: named(on) }),
        ...(reaches && { reaches: named(reaches) }),
      };
    }
    // A part without a place counts as [0, 0] and is still moved by x; skins are dropped.
    for (const { skins, at: [left, top] = [0, 0], ...part } of figure.parts) {
      parts.push({ ...part, name: named(part.name), on: named(part.on), at: [left + x, top] });
    }
    const renamed = (pose: Pose): Pose =>
      Object.fromEntries(
        Object.entries(pose).map(([name, move]): [string, number | string | Move] => [named(name), move]),
      );
    return layersOf(own).map((layer) => layer.map(([at, pose, ...rest]) => [at, renamed(pose), ...rest] as const));
  });
  return { ground, joints, parts, clips: { [clip]: layers } };
}
