import { dust, dustJoint, gathers, settles } from '../dust';
import type { Clip, Figure, Joint, Key, Layer, Part, Pose } from '../figure';
import { beat, rise, spin } from '../motion';
import { oval } from '../paint';

/**
 * The parts of the castles of one family. Everything is drawn standing on (0, 0), and grows with the castle's
 * level from 1 to 5.
 */
export interface Family {
  /** The main building. */
  keep(width: number, height: number, level: number): string;
  /** One of the towers around it, left (-1) or right (1) of the keep; `index` tells them apart. */
  tower(width: number, height: number, index: number, side: number): string;
  /** What lies in front on the ground. */
  front(width: number, level: number): string;
  /** A flag or the like on the top of the keep, swinging in the wind. */
  flag: string;
  /** Things that move all the time: where they sit on the keep, as parts of its width and height, and how they move. */
  lively?: readonly Lively[];
}

interface Lively {
  art: string;
  x: number;
  y: number;
  /** From this level on. */
  level?: number;
  behind?: boolean;
  /** Seconds of one round, and the pose in its middle; a full `spin` instead turns it round and round. */
  round: number;
  middle?: Pose[string];
  spin?: boolean;
}

/** Towers by level: where they stand, how wide and how high they are, and whether behind the keep. */
const plans = [
  { keep: [132, 112], towers: [] },
  { keep: [136, 124], towers: [[78, 46, 128]] },
  {
    keep: [140, 132],
    towers: [
      [-80, 48, 150],
      [82, 46, 126],
    ],
  },
  {
    keep: [144, 138],
    towers: [
      [-50, 50, 220, 1],
      [-92, 46, 136],
      [90, 50, 172],
    ],
  },
  {
    keep: [150, 144],
    towers: [
      [-46, 52, 236, 1],
      [50, 50, 262, 1],
      [-100, 50, 170],
      [100, 50, 184],
      [-142, 36, 96],
      [142, 36, 104],
    ],
  },
] as const satisfies readonly { keep: readonly [number, number]; towers: readonly (readonly number[])[] }[];

const ground = [200, 340] as const;
/** A castle of a family. Its towers rise when it appears, and dust hides its rebuilding. */
export function castle(family: Family, level: number): Figure {
  const { keep, towers } = plans[level - 1]!;
  const [width, height] = keep;
  const joints: Record<string, Joint> = { keep: { at: ground } };
  const parts: Part[] = [
    {
      name: 'ground',
      on: 'keep',
      art: `<g opacity=".18">${oval(200, 342, 76 + level * 22, 13 + level * 1.5, '#2b1d14')}</g>`,
    },
  ];
  const front: Part[] = [];
  towers.forEach(([x, wide, high, behind], index) => {
    const name = `tower${index + 1}`;
    joints[name] = { at: [200 + x, 340] };
    const part = { name, on: name, at: joints[name].at, art: family.tower(wide, high, index, Math.sign(x)) };
    (behind ? parts : front).push(part);
  });
  const lively = (family.lively ?? []).filter((one) => level >= (one.level ?? 1));
  const moving = lively.map(({ art, x, y, behind }, index): Part => {
    const name = `lively${index + 1}`;
    joints[name] = { at: [200 + (x * width) / 2, 340 - y * height], on: 'keep' };
    if (behind) parts.push({ name, on: name, at: joints[name].at, art });
    return { name, on: name, at: joints[name].at, art: behind ? '' : art };
  });
  joints.flag = { at: [200, 340 - height - 4], on: 'keep' };
  const tops = [...towers].map(([x, , high]) => [200 + x, 340 - high * 0.72] as const);
  // Where the fires of a raid burn.
  const fires = {
    da2: [200, 340 - height * 0.8],
    xiao1: tops[0] ?? [160, 290],
    xiao2: tops[1] ?? [246, 300],
    xiao3: tops[2] ?? [180, 320],
    gua5: [200, 300],
  } as const;
  for (const [name, at] of Object.entries(fires)) joints[name] = { at: [at[0]!, at[1]!] };
  joints.dust = dustJoint;
  parts.push(
    { name: 'flag', on: 'flag', at: joints.flag.at, art: family.flag },
    { name: 'keep', on: 'keep', at: ground, art: family.keep(width, height, level) },
    ...moving.filter((part) => part.art),
    ...front,
    { name: 'front', on: 'keep', at: ground, art: family.front(width + level * 34, level) },
    dust,
  );
  const life = (seconds: number) => [
    wave(seconds),
    ...lively.map((one, index) => move(`lively${index + 1}`, one)(seconds)),
  ];
  return { scale: 1.5, sharpness: 1.2, ground, joints, parts, clips: clipsOf(towers.length, life) };
}

const wave = beat(1.2, {}, { flag: { turn: 5, wide: 0.82 } });

const move = (name: string, { round, middle, spin: spins }: Lively) =>
  spins ? spin(name, round) : beat(round, {}, { [name]: middle ?? {} });

function clipsOf(towers: number, life: (seconds: number) => Layer[]): Record<string, Clip> {
  const names = ['keep', ...Array.from({ length: towers }, (_, index) => `tower${index + 1}`)];
  const rising = names.map((name, index) => rise(name, index * 0.09));
  const shaken = (way: number): Pose =>
    Object.fromEntries(
      names.map((name, index) => [name, { turn: way * (index % 2 ? -1 : 1), high: 1 - Math.abs(way) / 30 }]),
    );
  const shake: Layer = [
    [0, {}],
    ...Array.from({ length: 10 }, (_, index): Key => [0.1 + index * 0.1, shaken(index % 2 ? 1.6 : -1.6)]),
    [1.2, {}],
  ];
  return {
    idle: life(2.4),
    ruchang: [...rising, wave(1.2)],
    guodu1: [shake, gathers],
    guodu2: [...rising, settles],
  };
}

/** The five castles of a family, by name. */
export const castles = (name: string, family: Family, numbers: readonly number[] = [1, 2, 3, 4, 5]) =>
  Object.fromEntries(numbers.map((number, index) => [`${name}${number}`, castle(family, index + 1)]));
