import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, type Image, loadImage, type SKRSContext2D } from '@napi-rs/canvas';
import { ROOT } from './root';

globalThis.navigator ??= { userAgent: 'node' } as Navigator;
const runtime = await import('@esotericsoftware/spine-pixi-v8');
const { AtlasAttachmentLoader, Physics, RegionAttachment, Skeleton, SkeletonJson, TextureAtlas } = runtime;
type Region = InstanceType<typeof runtime.TextureAtlasRegion>;
type Pose = InstanceType<typeof Skeleton>;

const SPINES = join(ROOT, 'build/res/spines');
const COLUMNS = 8;

interface Subject {
  pose: Pose;
  picture: Image;
}

async function load(name: string): Promise<Subject> {
  const atlas = new TextureAtlas(readFileSync(join(SPINES, `${name}.atlas`), 'utf8'));
  const json = readFileSync(join(SPINES, `${name}.json`), 'utf8');
  const data = new SkeletonJson(new AtlasAttachmentLoader(atlas)).readSkeletonData(json);
  return { pose: new Skeleton(data), picture: await loadImage(join(SPINES, atlas.pages[0]!.name)) };
}

/** Plays an animation, and calls back at equal distances with the skeleton in each pose. */
function play({ pose }: Subject, name: string, seen: (index: number, time: number) => void) {
  const state = new runtime.AnimationState(new runtime.AnimationStateData(pose.data));
  pose.setupPose();
  const { duration } = state.setAnimation(0, name, false).animation!;
  // Swinging parts need small steps.
  const steps = 8;
  for (let index = 0; index <= (COLUMNS - 1) * steps; index++) {
    const dt = index ? duration / (COLUMNS - 1) / steps : 0;
    state.update(dt);
    pose.update(dt);
    state.apply(pose);
    pose.updateWorldTransform(index ? Physics.update : Physics.reset);
    if (index % steps === 0) seen(index / steps, (index / steps / (COLUMNS - 1)) * duration);
  }
}

/** Calls back with each picture of the pose, from back to front, and the places of its corners. */
function visit({ pose }: Subject, seen: (region: Region, corners: Float32Array, colour: number[]) => void) {
  for (const slot of pose.drawOrder.appliedPose) {
    const { attachment, color } = slot.appliedPose;
    if (!(attachment instanceof RegionAttachment)) continue;
    const corners = new Float32Array(8);
    attachment.computeWorldVertices(slot, attachment.getOffsets(slot.appliedPose), corners, 0, 2);
    const tint = attachment.color;
    const colour = [color.r * tint.r, color.g * tint.g, color.b * tint.b, color.a * tint.a];
    seen(attachment.sequence.regions[0] as Region, corners, colour);
  }
}

function draw(context: SKRSContext2D, subject: Subject) {
  visit(subject, (region, [x0 = 0, y0 = 0, x1 = 0, y1 = 0, x2 = 0, y2 = 0], [r = 1, g = 1, b = 1, a = 1]) => {
    const { x, y, width, height } = region;
    const cut = createCanvas(width, height);
    const brush = cut.getContext('2d');
    brush.drawImage(subject.picture, x, y, width, height, 0, 0, width, height);
    if (r * g * b < 1) {
      brush.globalCompositeOperation = 'multiply';
      brush.fillStyle = `rgb(${r * 255} ${g * 255} ${b * 255})`;
      brush.fillRect(0, 0, width, height);
      brush.globalCompositeOperation = 'destination-in';
      brush.drawImage(subject.picture, x, y, width, height, 0, 0, width, height);
    }
    context.save();
    context.globalAlpha = Math.min(1, Math.max(0, a));
    context.transform((x2 - x1) / width, (y2 - y1) / width, (x0 - x1) / height, (y0 - y1) / height, x1, y1);
    context.drawImage(cut, 0, 0);
    context.restore();
  });
}

interface Bounds {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** The box around all poses of these animations. */
function boundsOf(subject: Subject, animations: readonly string[]): Bounds {
  const box = { left: -50, right: 50, top: -50, bottom: 10 };
  for (const name of animations) {
    play(subject, name, () =>
      visit(subject, (_, corners, [, , , a = 1]) => {
        if (a < 0.05) return;
        for (let at = 0; at < 8; at += 2) {
          box.left = Math.min(box.left, corners[at]!);
          box.right = Math.max(box.right, corners[at]!);
          box.top = Math.min(box.top, corners[at + 1]!);
          box.bottom = Math.max(box.bottom, corners[at + 1]!);
        }
      }),
    );
  }
  return box;
}

/** A sheet of cells, each drawn from its own upper left corner under a line of text. */
class Paper {
  private readonly context: SKRSContext2D;

  constructor(
    private readonly width: number,
    private readonly height: number,
    columns: number,
    rows: number,
  ) {
    this.context = createCanvas(width * columns, height * rows).getContext('2d');
    this.context.fillStyle = '#FFF3DC';
    this.context.fillRect(0, 0, width * columns, height * rows);
    this.context.font = '13px sans-serif';
  }

  /** Draws the skeleton into a cell, scaled to fit by the bounds. */
  cell(column: number, row: number, text: string, subject: Subject, { left, right, top, bottom }: Bounds) {
    const { context, width, height } = this;
    const scale = Math.min(1, (width - 8) / (right - left), (height - 22) / (bottom - top));
    context.save();
    context.translate(column * width + width / 2, row * height + height - 4);
    context.scale(scale, scale);
    context.translate(-(left + right) / 2, -bottom);
    draw(context, subject);
    context.restore();
    context.fillStyle = '#7B4524';
    context.fillText(text, column * width + 4, row * height + 13);
  }

  save(name: string) {
    const folder = join(ROOT, 'build/strips');
    mkdirSync(folder, { recursive: true });
    const file = join(folder, `${name}.png`);
    writeFileSync(file, this.context.canvas.toBuffer('image/png'));
    return file;
  }
}

/** Shows animations of a figure as rows of poses, and returns the picture's path. */
async function strip(name: string, wanted: readonly string[]) {
  const subject = await load(name);
  const animations = wanted.length ? wanted : animationsOf(subject);
  const bounds = boundsOf(subject, animations);
  const ratio = (bounds.bottom - bounds.top) / (bounds.right - bounds.left);
  const paper = new Paper(195, Math.min(280, 187 * ratio + 22), COLUMNS, animations.length);
  animations.forEach((animation, row) => {
    play(subject, animation, (column, time) => {
      paper.cell(column, row, `${column ? '' : `${animation}  `}${time.toFixed(2)}`, subject, bounds);
    });
  });
  return paper.save(name);
}

/** Shows one pose of each figure, to compare them. */
async function gallery(names: readonly string[]) {
  const columns = 10;
  const paper = new Paper(155, 175, columns, Math.ceil(names.length / columns));
  for (const [index, name] of names.entries()) {
    const subject = await load(name);
    const animations = animationsOf(subject);
    const shown = animations.find((animation) => animation === 'idle') ?? animations[0]!;
    const bounds = boundsOf(subject, [shown]);
    play(subject, shown, (column) => {
      if (column === 3) paper.cell(index % columns, Math.floor(index / columns), name, subject, bounds);
    });
  }
  return paper.save('figures');
}

const animationsOf = ({ pose }: Subject) => pose.data.animations.map((animation) => animation.name);
const figures = readdirSync(SPINES)
  .filter((file) => file.endsWith('.json'))
  .map((file) => file.replace('.json', ''));

const [name, ...animations] = process.argv.slice(2);
console.log(await (name ? strip(name, animations) : gallery(figures)));
