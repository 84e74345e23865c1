/*
 * Turns a drawn figure into the JSON of a Spine skeleton. `compile` builds one `Bones` helper to
 * convert places and directions, because the drawing has y downwards and clockwise angles while
 * bones have y upwards and counterclockwise ones. Parts become slots and attachments, with their
 * pictures added to the sheet on the way. A clip becomes an animation: its layers are split by
 * joint or part, then by channel, into timelines. Unknown joints or parts stop the compilation
 * with an error.
 */
import type { Clip, Ease, Figure, Joint, Layer, Move, Part, Point, Pose } from './figure';
import { layersOf, moveOf } from './figure';
import type { Sheet } from './sheet';

type Json = Record<string, unknown>;
type Nested = Record<string, Record<string, Json>>;

function put(tree: Nested, branch: string, twig: string, name: string, leaf: unknown) {
  tree[branch] ??= {};
  tree[branch][twig] ??= {};
  tree[branch][twig][name] = leaf;
}

const round = (value: number, digits = 2) => Number(value.toFixed(digits)) + 0;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The figure as skeleton data; its pictures go onto the sheet. */
export function compile(figure: Figure, sheet: Sheet): Json {
  const bones = new Bones(figure);
  const slots = figure.parts.map((part) => ({
    name: part.name,
    bone: part.on,
    attachment: part.name,
    ...(part.hidden && { color: 'ffffff00' }),
    ...(part.glows && { blend: 'additive' }),
  }));
  return {
    skeleton: { spine: '4.3' },
    bones: bones.data(),
    slots,
    constraints: bones.constraints(),
    skins: skinsOf(figure, sheet, bones),
    events: Object.fromEntries(
      Object.values(figure.clips).flatMap((clip) => eventsOf(clip).map(({ name }) => [name, {}])),
    ),
    animations: Object.fromEntries(Object.keys(figure.clips).map((name) => [name, animationOf(name, figure, bones)])),
  };
}

/** Converts places and steps of the drawing into the coordinates of bones, which can have directions of their own. */
class Bones {
  constructor(private readonly figure: Figure) {}

  private joint(name: string): Joint {
    const joint = name === 'root' ? { at: this.figure.ground } : this.figure.joints[name];
    if (!joint) throw new Error(`no joint "${name}"`);
    return joint;
  }

  /** The direction at rest, clockwise from the right. */
  heading(name: string | undefined): number {
    const { at, to } = name === undefined ? { at: [0, 0], to: undefined } : this.joint(name);
    return to ? (Math.atan2(to[1] - at[1]!, to[0] - at[0]!) * 180) / Math.PI : 0;
  }

  /** A step in the drawing, in the bone's coordinates. */
  step(bone: string | undefined, dx: number, dy: number): { x: number; y: number } {
    // At heading 0 this only scales and flips y. For a bone pointing straight down, heading 90, a
    // step of 10 down becomes 10 times the scale along x, the bone's own axis.
    const angle = radians(this.heading(bone));
    const { scale } = this.figure;
    return {
      x: (dx * Math.cos(angle) + dy * Math.sin(angle)) * scale,
      y: (dx * Math.sin(angle) - dy * Math.cos(angle)) * scale,
    };
  }

  /** A point of the drawing, in the bone's coordinates. */
  place(bone: string | undefined, [x, y]: Point) {
    const at = bone === undefined ? this.figure.ground : this.joint(bone).at;
    return this.step(bone, x - at[0], y - at[1]);
  }

  data() {
    // Keeps the order of the figure's joints. The runtime looks for a parent among the bones
    // already read, so a joint has to be listed after the one it is `on`.
    const all = Object.entries(this.figure.joints).map(([name, { at, to, on }]) => {
      const { x, y } = this.place(on, at);
      // Bone rotations are relative to the parent and run counterclockwise, so the parent's
      // heading comes first. A leg at 74 on a body at 0 gets -74, and a toe without a direction on
      // that leg gets 74, which sets it level again.
      const rotation = round(this.heading(on) - this.heading(name));
      const length = to ? round(Math.hypot(to[0] - at[0], to[1] - at[1]) * this.figure.scale) : 0;
      return {
        name,
        parent: on ?? 'root',
        ...(x && { x: round(x) }),
        ...(y && { y: round(y) }),
        ...(rotation && { rotation }),
        ...(length && { length }),
      };
    });
    return [{ name: 'root' }, ...all];
  }

  constraints(): Json[] {
    return Object.entries(this.figure.joints).flatMap(([name, { reaches, swings }]): Json[] => {
      // `reaches` wins over `swings` if a joint has both. With both `compress` and `stretch` the
      // bone may get shorter or longer, so its tip stays on the target.
      if (reaches) return [{ type: 'ik', name, bones: [name], target: reaches, compress: true, stretch: true }];
      if (!swings) return [];
      const strength = round(180 - 130 * swings);
      return [{ type: 'physics', name, bone: name, rotate: 1, inertia: 0.5 * swings, strength, damping: 0.86 }];
    });
  }
}

function skinsOf(figure: Figure, sheet: Sheet, bones: Bones) {
  const skins: Nested = {};
  // Looks go into the default skin under their own names, while a skin's art takes the part's
  // name. The runtime searches the active skin before the default one, so that art replaces the
  // usual picture, and whatever a skin lacks falls back to the default.
  const dress = (skin: string, part: Part, name: string, art: string) => {
    const attachment = attachmentOf(figure, part, art, sheet, bones);
    if (attachment) put(skins, skin, part.name, name, attachment);
  };
  for (const part of figure.parts) {
    dress('default', part, part.name, part.art);
    for (const [look, art] of Object.entries(part.looks ?? {})) dress('default', part, look, art);
    for (const [skin, art] of Object.entries(part.skins ?? {})) dress(skin, part, part.name, art);
  }
  return Object.entries(skins).map(([name, attachments]) => ({ name, attachments }));
}

function attachmentOf(figure: Figure, part: Part, art: string, sheet: Sheet, bones: Bones) {
  if (!art && !part.box) return null;
  const { name, box } = sheet.add(art, part.sharpness ?? figure.sharpness, part.box);
  const [left, top, width, height] = box;
  const [dx, dy] = part.at ?? [0, 0];
  // The middle of the art, where the part has it.
  const [x0, y0] = [(part.flip ? -1 : 1) * (left + width / 2), top + height / 2];
  // The middle is flipped first, then turned clockwise, then moved by `at`. `scaleX` and
  // `rotation` below act on the picture about its own middle, so the middle itself has to be
  // carried along here. With a turn of 90 a middle at (10, 0) goes to (0, 10).
  const [cos, sin] = [Math.cos(radians(part.turn ?? 0)), Math.sin(radians(part.turn ?? 0))];
  const { x, y } = bones.place(part.on, [dx + x0 * cos - y0 * sin, dy + x0 * sin + y0 * cos]);
  const rotation = round(bones.heading(part.on) - (part.turn ?? 0));
  return {
    path: name,
    ...(x && { x: round(x) }),
    ...(y && { y: round(y) }),
    ...(rotation && { rotation }),
    ...(part.flip && { scaleX: -1 }),
    width: round(width * figure.scale),
    height: round(height * figure.scale),
    ...(part.tint && { color: `${part.tint.slice(1)}ff` }),
  };
}

// Movement

interface Frame {
  time: number;
  value: number;
  /**
   * Shapes the way from the previous frame to this one, so the first frame's ease has no effect.
   */
  ease: Ease;
}

/** The timelines of a bone: how each follows from a pose, and its value at rest. */
const channels: Record<
  string,
  readonly [rest: number, of: (move: Move, bone: string | undefined, bones: Bones) => number]
> = {
  rotate: [0, ({ turn = 0 }) => -turn],
  translatex: [0, ({ x = 0, y = 0 }, bone, bones) => bones.step(bone, x, y).x],
  translatey: [0, ({ x = 0, y = 0 }, bone, bones) => bones.step(bone, x, y).y],
  scalex: [1, ({ wide = 1, size = 1 }) => wide * size],
  scaley: [1, ({ high = 1, size = 1 }) => high * size],
};

function animationOf(name: string, figure: Figure, bones: Bones) {
  const clip = figure.clips[name]!;
  const animation: Nested = {};
  for (const layer of layersOf(clip)) {
    // Collects the names over all poses of the layer, since a pose may leave some out. A name
    // missing from a pose goes back to rest at that time; it doesn't hold its last value.
    for (const moved of new Set(layer.flatMap(([, pose]) => Object.keys(pose)))) {
      // The later layer would overwrite timelines of the earlier one. A layer that leaves the
      // joint or part at rest throughout writes no timeline and doesn't count.
      if (animation.bones?.[moved] || animation.slots?.[moved])
        throw new Error(`two layers of "${name}" move "${moved}"`);
      const joint = figure.joints[moved];
      const part = figure.parts.find((one) => one.name === moved);
      if (!joint && !part) throw new Error(`"${name}" moves "${moved}", which is neither joint nor part`);
      if (joint) moveBone(animation, layer, moved, joint, bones);
      if (part) changeSlot(animation, layer, part);
    }
  }
  const events = eventsOf(clip);
  return { ...animation, ...(events.length && { events }) };
}

const eventsOf = (clip: Clip) =>
  layersOf(clip)
    .flatMap((layer) => layer.flatMap(([time, , , event]) => (event ? [{ time, name: event }] : [])))
    .sort((one, other) => one.time - other.time);

const moveIn = (pose: Pose, name: string): Move => {
  const move = pose[name];
  return typeof move === 'string' || move === undefined ? {} : moveOf(move);
};

const framesOf = (layer: Layer, value: (pose: Pose) => number) =>
  layer.map(([time, pose, ease = 'inOut']): Frame => ({ time, value: round(value(pose)), ease }));

function moveBone(animation: Nested, layer: Layer, name: string, { on }: Joint, bones: Bones) {
  for (const [channel, [rest, of]] of Object.entries(channels)) {
    // Translation is measured in the parent's coordinates, hence `on` and not `name`.
    const frames = framesOf(layer, (pose) => of(moveIn(pose, name), on, bones));
    const timeline = timelineOf(frames, rest, rest);
    if (timeline) put(animation, 'bones', name, channel, timeline);
  }
}

function changeSlot(animation: Nested, layer: Layer, part: Part) {
  const { name, hidden } = part;
  const frames = framesOf(layer, (pose) => moveIn(pose, name).alpha ?? (hidden ? 0 : 1));
  // The format takes a missing alpha as 0, but a visible part rests at 1, so here the two defaults
  // differ and its 1s are written out.
  const alpha = timelineOf(frames, hidden ? 0 : 1, 0);
  if (alpha) put(animation, 'slots', name, 'alpha', alpha);
  const looks = layer.map(([time, { [name]: look }]) => ({ time, name: typeof look === 'string' ? look : name }));
  // Keeps the first look and each change: part, part, blink, part leaves entries 0, 2 and 3. A
  // pose without a look returns to the part's own picture, and a clip that never leaves that
  // picture gets no timeline.
  const changes = looks.filter((look, index) => look.name !== looks[index - 1]?.name);
  if (changes.some((look) => look.name !== name)) put(animation, 'slots', name, 'attachment', changes);
}

/** The keys of one value; `left` is the format's default for a value that is left out. */
function timelineOf(frames: readonly Frame[], rest: number, left: number) {
  if (frames.every(({ value }) => value === rest)) return null;
  // Frames between two equal neighbours are left out, but not the first and the last, which give the clip its length.
  const kept = frames.filter(
    ({ value }, index) =>
      index === 0 ||
      index === frames.length - 1 ||
      value !== frames[index - 1]!.value ||
      value !== frames[index + 1]!.value,
  );
  return kept.map(({ time, value }, index) => {
    const next = kept[index + 1];
    const curve = next && next.value !== value ? curveOf(time, value, next) : undefined;
    return { ...(time && { time }), ...(value !== left && { value }), ...(curve && { curve }) };
  });
}

/** [time, value] of both handles, each 0 to 1 on the way to the next key. */
const curves: Record<Exclude<Ease, 'linear' | 'step'>, readonly [number, number, number, number]> = {
  in: [0.55, 0, 0.9, 0.6],
  out: [0.1, 0.5, 0.4, 1],
  inOut: [0.4, 0, 0.6, 1],
  back: [0.25, 1.1, 0.55, 1.35],
};

function curveOf(time: number, value: number, next: Frame) {
  // A key without a curve is linear to the runtime.
  if (next.ease === 'linear') return undefined;
  if (next.ease === 'step') return 'stepped';
  // From 0 at time 1 to 10 at time 2, `inOut` gives [1.4, 0, 1.6, 10]. The handles of `back` lie
  // beyond 1, so the value overshoots before it settles.
  const [t1, v1, t2, v2] = curves[next.ease];
  const at = (t: number) => round(time + (next.time - time) * t, 3);
  const to = (v: number) => round(value + (next.value - value) * v);
  return [at(t1), to(v1), at(t2), to(v2)];
}
