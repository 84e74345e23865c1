/*
 * Checks the compiled skeleton by playing it: a small figure is compiled, loaded with the real
 * Spine runtime and posed, and the middles of its two pictures are turned back into drawing
 * coordinates. Expected places can thus be read straight from the figure. The leg points about 74
 * degrees clockwise from the right, so mistakes in converting between bone directions show up in
 * the shoe.
 */
import {
  AtlasAttachmentLoader,
  Physics,
  type RegionAttachment,
  Skeleton,
  SkeletonJson,
  TextureAtlas,
} from '@esotericsoftware/spine-pixi-v8';
import { expect, it } from 'vitest';
import { compile } from './compile';
import type { Figure, Pose } from './figure';
import { box } from './paint';
import { Sheet } from './sheet';

/** A leg that lies in a direction of its own, with a shoe at its end, drawn at (100, 100). */
const figure = (pose: Pose): Figure => ({
  scale: 2,
  sharpness: 1,
  ground: [100, 200],
  joints: {
    body: { at: [100, 100] },
    foot: { at: [130, 190] },
    leg: { at: [110, 120], to: [130, 190], on: 'body', reaches: 'foot' },
    toe: { at: [130, 190], on: 'leg' },
  },
  parts: [
    { name: 'body', on: 'body', art: box(90, 60, 20, 60, '#ff0000') },
    { name: 'shoe', on: 'toe', at: [130, 190], art: box(-10, -5, 20, 10, '#0000ff') },
  ],
  clips: {
    pose: [
      [0, pose],
      [1, pose],
    ],
  },
});

/** The middle of each part in the drawing's own coordinates, as the runtime shows it. */
function shown(pose: Pose) {
  const sheet = new Sheet();
  const drawn = figure(pose);
  const json = compile(drawn, sheet);
  // Attachments look up their regions by path, so these names must be the ones the sheet hands
  // out. The region size doesn't matter, because an attachment brings its own width and height.
  const regions = ['0', '1'].map((name) => `${name}\nbounds: 0, 0, 9, 9\n`).join('');
  const loader = new AtlasAttachmentLoader(new TextureAtlas(`sheet.png\nsize: 9, 9\n${regions}`));
  const data = new SkeletonJson(loader).readSkeletonData(json);
  const skeleton = new Skeleton(data);
  skeleton.setupPose();
  data.findAnimation('pose')!.apply(skeleton, 0, 0, false, null, 1, 0, false, false, false);
  skeleton.updateWorldTransform(Physics.update);
  return skeleton.slots.map((slot) => {
    const { attachment } = slot.appliedPose;
    const corners = new Float32Array(8);
    (attachment as RegionAttachment).computeWorldVertices(
      slot,
      (attachment as RegionAttachment).getOffsets(slot.appliedPose),
      corners,
      0,
      2,
    );
    // Elements 0 and 4 belong to opposite corners, so half their sum is the middle, still in
    // scaled units from the ground.
    const middle = (axis: 0 | 1) => (corners[axis]! + corners[axis + 4]!) / 2 / drawn.scale + drawn.ground[axis];
    return [Math.round(middle(0)), Math.round(middle(1))];
  });
}

it('shows at rest what was drawn, whatever the direction of the joints', () => {
  expect(shown({})).toEqual([
    [100, 90],
    [130, 190],
  ]);
});

it('moves and turns in the directions of the drawing: y downwards, clockwise', () => {
  expect(shown({ body: { x: 10, y: -20 }, foot: { x: 10, y: -20 } })).toEqual([
    [110, 70],
    [140, 170],
  ]);
  // The body's middle is 10 above its joint; a quarter turn clockwise brings it 10 to the right.
  expect(shown({ body: 90 })[0]).toEqual([110, 100]);
});

// The top of the leg drops to (110, 150), so the leg has to shrink from about 72.8 to 44.7 to end
// at the foot.
it('keeps a leg stretched to its foot', () => {
  expect(shown({ body: { y: 30 } })[1]).toEqual([130, 190]);
});

it('fails for a pose that moves a missing joint, and names it', () => {
  expect(() => compile(figure({ tail: 5 }), new Sheet())).toThrow('"pose" moves "tail"');
});
