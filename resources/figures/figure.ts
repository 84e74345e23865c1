/**
 * How a figure is written. It is drawn once, at rest, in SVG: x to the right, y downwards, everything in the same
 * coordinates. Joints say where it bends, parts are cut out of the drawing and fixed to a joint, and clips are lists
 * of poses. All turns are in degrees, clockwise.
 */
export interface Figure {
  /** Skeleton units for each unit of the drawing. */
  scale: number;
  /** Pixels of the picture for each unit of the drawing. */
  sharpness: number;
  /** The point of the drawing that the figure stands on. */
  ground: Point;
  /** Parents before their children. */
  joints: Record<string, Joint>;
  /** From back to front. */
  parts: readonly Part[];
  clips: Record<string, Clip>;
}

export type Point = readonly [x: number, y: number];

export interface Joint {
  at: Point;
  /** The joint that carries it; the ground when left out. */
  on?: string;
  /** The place of its far end, for joints that swing or reach. */
  to?: Point;
  /** How much it lags behind and swings by itself: 0 (stiff) to 1 (like a ribbon). */
  swings?: number;
  /** Stretches its far end to that joint, as a leg does to its foot. */
  reaches?: string;
}

export interface Part {
  /** Its own name, for poses and for pictures that replace it. */
  name: string;
  /** The joint that moves it. */
  on: string;
  /** SVG elements; an empty text shows nothing. */
  art: string;
  /** Moves the art there, so that the same art can serve several times. */
  at?: Point;
  /** Turns it around that point. */
  turn?: number;
  flip?: boolean;
  /** Multiplies the art's colours. */
  tint?: string;
  /** Other pictures of the same part, by the name that poses use. */
  looks?: Record<string, string>;
  /** The part's art in each skin. */
  skins?: Record<string, string>;
  /** [x, y, width, height]: needed for parts whose picture can be replaced, by one drawn in the same box. */
  box?: Box;
  /** Shows only where a pose gives it an alpha. */
  hidden?: boolean;
  /** Pixels for each unit, for art that needs fewer than the rest, like large plain shapes. */
  sharpness?: number;
  /** Adds its light to what is behind it. */
  glows?: boolean;
}

export type Box = readonly [x: number, y: number, width: number, height: number];

/** What a pose does to a joint, counted from rest, and to the part of the same name. */
export interface Move {
  turn?: number;
  x?: number;
  y?: number;
  /** Factors. */
  wide?: number;
  high?: number;
  size?: number;
  /** 0 to 1, of the part of that name. */
  alpha?: number;
}

/**
 * By joint: a turn or a move; by part: the look that it shows. What a pose does not name is at rest.
 */
export type Pose = Record<string, number | string | Move>;

/** How a pose is reached: `back` goes past it and returns, `step` jumps. */
export type Ease = 'linear' | 'in' | 'out' | 'inOut' | 'back' | 'step';

/** [seconds, pose, how it is reached, event that fires there]. Begins at 0; a loop ends as it begins. */
export type Key = readonly [at: number, pose: Pose, ease?: Ease, event?: string];
export type Layer = readonly Key[];
/** One list of poses, or several that move different things at the same time. */
export type Clip = Layer | readonly Layer[];

export const layersOf = (clip: Clip): readonly Layer[] =>
  typeof clip[0]?.[0] === 'number' ? [clip as Layer] : (clip as readonly Layer[]);

/** The poses laid over each other, the later ones adding to the earlier. */
export function mix(...poses: readonly Pose[]): Pose {
  const mixed: Pose = {};
  for (const pose of poses) {
    for (const [name, move] of Object.entries(pose)) {
      const before = mixed[name];
      const both = typeof move !== 'string' && typeof before !== 'string' && before !== undefined;
      mixed[name] = both ? add(moveOf(before), moveOf(move)) : move;
    }
  }
  return mixed;
}

export const moveOf = (move: number | Move): Move => (typeof move === 'number' ? { turn: move } : move);

function add(one: Move, other: Move): Move {
  const sum: Record<string, number> = { ...one };
  for (const [key, value] of Object.entries(other) as [keyof Move, number][]) {
    const multiplies = key === 'wide' || key === 'high' || key === 'size' || key === 'alpha';
    sum[key] = multiplies ? (sum[key] ?? 1) * value : (sum[key] ?? 0) + value;
  }
  return sum;
}
