import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, type Image, loadImage, type SKRSContext2D } from '@napi-rs/canvas';
import { ROOT } from './root';

globalThis.navigator ??= { userAgent: 'node' } as Navigator;
const runtime = await import('@esotericsoftware/spine-pixi-v8');
const { AtlasAttachmentLoader, Physics, RegionAttachment, Skeleton, SkeletonJson, TextureAtlas } = runtime;
type Region = InstanceType<typeof runtime.TextureAtlasRegion>;
type Pose = InstanceType<typeof Skeleton>;

const SPINES = join(ROOT, 'build/res/spines');
const CELL = 170;
const COLUMNS = 10;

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

/** The poses of an animation at equal distances, each handed over while the skeleton stands in it. */
function play({ pose }: Subject, name: string, seen: (index: number, time: number) => void) {
  const state = new runtime.AnimationState(new runtime.AnimationStateData(pose.data));
  pose.setupPose();
  const { duration } = state.setAnimation(0, name, false).animation!;
  // What swings by itself needs small steps.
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

/** Calls back with each picture of the pose, from back to front, and where its corners lie. */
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

/** What all poses of these animations cover together. */
function boundsOf(subject: Subject, animations: readonly string[]) {
  const box = { left: -50, right: 50, top: -100, bottom: 20 };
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

/** Shows animations of a figure as rows of poses, and returns the picture's path. */
async function strip(name: string, wanted: readonly string[]) {
  const subject = await load(name);
  const animations = wanted.length ? wanted : subject.pose.data.animations.map((animation) => animation.name);
  const { left, right, top, bottom } = boundsOf(subject, animations);
  const scale = Math.min(1, (CELL * 1.6) / (right - left), CELL / (bottom - top));
  const [width, height] = [Math.ceil((right - left) * scale) + 8, Math.ceil((bottom - top) * scale) + 22];
  const canvas = createCanvas(width * COLUMNS, height * animations.length);
  const context = canvas.getContext('2d');
  context.fillStyle = '#FFF3DC';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.font = '13px sans-serif';
  animations.forEach((animation, row) => {
    play(subject, animation, (column, time) => {
      context.save();
      context.translate(column * width + 4 - left * scale, row * height + 18 - top * scale);
      context.scale(scale, scale);
      draw(context, subject);
      context.restore();
      context.fillStyle = '#7B4524';
      const text = `${column ? '' : `${animation}  `}${time.toFixed(2)}`;
      context.fillText(text, column * width + 4, row * height + 13);
    });
  });
  const folder = join(ROOT, 'build/strips');
  mkdirSync(folder, { recursive: true });
  const file = join(folder, `${name}.png`);
  writeFileSync(file, canvas.toBuffer('image/png'));
  return file;
}

const [name, ...animations] = process.argv.slice(2);
if (name) console.log(await strip(name, animations));
else console.error('npm run strip -- FIGURE [ANIMATION ...]');
