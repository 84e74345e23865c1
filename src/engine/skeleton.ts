import {
  type AnimationState,
  AtlasAttachmentLoader,
  RegionAttachment,
  SkeletonData,
  SkeletonJson,
  Skin,
  Spine,
  SpineTexture,
  TextureAtlas,
  TextureRegion,
  type TrackEntry,
} from '@esotericsoftware/spine-pixi-v8';
import { holdAsset, readAssets } from './assets';
import { Component } from './component';
import type { SpriteFrame } from './frames';
import type { Vec } from './place';
import { beside, readText } from './reader';
import { drawnPart } from './View';

/** Seconds of the blend from one animation into the next, unless `setMix` has set others. */
const MIX = 0.1;

/** The bones, pictures and animations of one figure, as loaded. */
export class SkeletonSource {
  /** The pictures that `replacePicture` has replaced, to be put back. */
  readonly originals = new Map<RegionAttachment, TextureRegion | null>();

  constructor(
    /** The path that it was loaded by; a copy has the same. */
    readonly name: string,
    readonly data: SkeletonData,
  ) {}

  get animations(): readonly string[] {
    return this.data.animations.map((animation) => animation.name);
  }

  /** A copy whose pictures can be replaced without touching any other figure. Bones and animations are shared. */
  copy(): SkeletonSource {
    const data = Object.assign(new SkeletonData(), this.data);
    data.skins = this.data.skins.map((skin) => {
      const own = new Skin(skin.name);
      own.copySkin(skin);
      return own;
    });
    data.defaultSkin = data.findSkin('default');
    return new SkeletonSource(this.name, data);
  }

  /** A slot's attachment in the default skin, and in all skins that show the same picture there. */
  places(slot: string, name: string): RegionAttachment[] {
    const index = this.data.findSlot(slot)?.index ?? -1;
    const found = [this.data.defaultSkin, ...this.data.skins].map((skin) => skin?.getAttachment(index, name));
    const places = found.filter((attachment) => attachment instanceof RegionAttachment);
    return places.filter((place) => place.sequence.regions[0] === places[0]!.sequence.regions[0]);
  }
}

readAssets('skeleton', {
  async read(path, need) {
    const [json, atlasText] = await Promise.all([readText(`${path}.json`), readText(`${path}.atlas`)]);
    const atlas = new TextureAtlas(atlasText);
    for (const page of atlas.pages) {
      // Figures of one family share their picture.
      const { texture } = await need('frame', beside(path, page.name.replace('.png', '')));
      page.setTexture(SpineTexture.from(texture.source));
    }
    return new SkeletonSource(path, new SkeletonJson(new AtlasAttachmentLoader(atlas)).readSkeletonData(json));
  },
});

/** Shows a figure and plays its animations. */
export class Skeleton extends Component {
  static override readonly copied = ['source', 'defaultAnimation', 'timeScale'];

  /** Called at the end of each round of an animation. */
  onComplete: ((name: string, track: number) => void) | null = null;
  onEvent: ((event: string, animation: string, track: number) => void) | null = null;
  /** Runs each frame after the pose has been computed. */
  onPose: (() => void) | null = null;
  timeScale = 1;

  private shown: SkeletonSource | null = null;
  /** Ends the hold on the source's memory. */
  private release: (() => void) | null = null;
  private spine: Spine | null = null;
  private first = '';

  get source() {
    return this.shown;
  }
  set source(source: SkeletonSource | null) {
    if (source === this.shown) return;
    this.onCleanup();
    this.spine?.destroy();
    this.spine = null;
    this.shown = source;
    this.hold();
    if (!source) return;
    const spine = new Spine({ skeletonData: source.data, autoUpdate: false });
    // Draws the figure behind the node's children.
    spine.zIndex = Number.MIN_SAFE_INTEGER;
    spine.visible = this.enabled;
    spine.state.data.defaultMix = MIX;
    spine.state.addListener({
      complete: (entry) => this.isPlaying(entry) && this.onComplete?.(nameOf(entry), entry.trackIndex),
      event: (entry, event) =>
        this.isPlaying(entry) && this.onEvent?.(event.data.name, nameOf(entry), entry.trackIndex),
    });
    this.spine = spine;
    this.node.view.addChild(spine);
    this.onNodeChanged();
    this.playFirst();
  }

  /** Played in a loop as soon as there is a source. */
  get defaultAnimation() {
    return this.first;
  }
  set defaultAnimation(name: string) {
    this.first = name;
    this.playFirst();
  }

  /** False when the figure has no such animation. */
  setAnimation(track: number, name: string, loop: boolean): boolean {
    if (!this.has(name)) return false;
    const { state } = this.spine!;
    const fresh = !state.tracks.some(Boolean);
    skipUnseen(state, track);
    state.setAnimation(track, name, loop);
    // A new figure must not be seen without a pose.
    if (fresh) this.pose(0);
    return true;
  }

  /** Begins when the track's last animation has ended, or its present round. */
  addAnimation(track: number, name: string, loop: boolean): boolean {
    if (!this.has(name)) return false;
    const { state } = this.spine!;
    const last = lastEntry(state, track);
    const entry = state.addAnimation(track, name, loop);
    // Only the new animation blends: the one before it is played to its end.
    if (last) entry.delay = last.getTrackComplete();
    return true;
  }

  clearTrack(track: number) {
    if (!this.spine || this.playing(track) === null) return;
    skipUnseen(this.spine.state, track);
    this.spine.state.setEmptyAnimation(track, MIX);
  }

  /** The name of the animation that plays on a track. */
  playing(track: number): string | null {
    const entry = this.spine?.state.getTrack(track);
    return entry && !isEmpty(entry) ? nameOf(entry) : null;
  }

  setMix(from: string, to: string, seconds: number) {
    if (this.has(from) && this.has(to)) this.spine!.state.data.setMix(from, to, seconds);
  }

  /** Ends all animations at once; the figure stands as it was drawn. */
  reset() {
    this.spine?.state.clearTracks();
    this.setToSetupPose();
  }

  setToSetupPose() {
    this.spine?.skeleton.setupPose();
  }

  /** Removes the picture of a slot. */
  emptySlot(slot: string) {
    this.spine?.skeleton.setAttachment(slot, null);
  }

  /** In the skeleton's own space, before the node's scale; null without such a bone. */
  bonePosition(name: string): Vec | null {
    const bone = this.spine?.skeleton.findBone(name)?.appliedPose;
    return bone ? { x: bone.worldX, y: 0 - bone.worldY } : null;
  }

  /** The figure wears exactly these skins, the later ones over the earlier. */
  wearSkins(...names: string[]) {
    if (!this.spine) return;
    const worn = new Skin('worn');
    for (const name of names) {
      const skin = this.shown!.data.findSkin(name);
      if (skin) worn.addSkin(skin);
      else console.error(`${this.shown!.name}: no skin "${name}"`);
    }
    this.spine.skeleton.setSkin(worn);
    this.spine.skeleton.setupPoseSlots();
  }

  /**
   * Shows another picture in a slot's attachment; null puts the first one back. False without such a place. Skins with
   * a picture of their own keep it.
   */
  replacePicture(slot: string, attachment: string, frame: SpriteFrame | null): boolean {
    const places = this.shown?.places(slot, attachment) ?? [];
    const region = frame && regionOf(frame);
    for (const place of new Set(places)) {
      const { originals } = this.shown!;
      const { regions } = place.sequence;
      if (!originals.has(place)) originals.set(place, regions[0] ?? null);
      regions[0] = region ?? originals.get(place) ?? null;
      place.updateSequence();
    }
    return places.length > 0;
  }

  override onEnable() {
    this.hold();
    if (this.spine) this.spine.visible = true;
  }

  override onDisable() {
    if (this.spine) this.spine.visible = this.enabled;
  }

  override onNodeChanged() {
    if (this.spine) this.spine.tint = this.node.color;
  }

  override update(dt: number) {
    if (this.spine && !this.node.hidden) this.pose(dt * this.timeScale);
  }

  /**
   * A figure that has left the tree may never be destroyed, so it releases its source here, and holds it again if it
   * comes back. The event makes the renderer forget it; otherwise that would keep the figure and its whole screen in
   * memory.
   */
  override onCleanup() {
    this.release?.();
    this.release = null;
    this.spine?.emit('destroyed', this.spine);
  }

  override end() {
    super.end();
    this.source = null;
  }

  private hold() {
    if (this.shown) this.release ??= holdAsset('skeleton', this.shown.name);
  }

  private pose(dt: number) {
    this.spine?.update(dt);
    this.onPose?.();
  }

  private playFirst() {
    if (this.first && this.playing(0) === null) this.setAnimation(0, this.first, true);
  }

  private has(name: string) {
    return !!this.shown?.data.findAnimation(name);
  }

  /** False for an animation that has just been replaced, maybe by the listener before. */
  private isPlaying(entry: TrackEntry) {
    return !isEmpty(entry) && this.spine?.state.getTrack(entry.trackIndex) === entry;
  }
}

const nameOf = (entry: TrackEntry) => entry.animation!.name;
const isEmpty = (entry: TrackEntry) => nameOf(entry) === '<empty>';

/**
 * Removes an animation that was never drawn before the next one is set. The runtime would keep it to blend from until
 * the figure is drawn again, and hidden figures would collect such animations for hours.
 */
function skipUnseen({ tracks }: AnimationState, track: number) {
  const entry = tracks[track];
  if (entry?.nextTrackLast !== -1) return;
  const { mixingFrom } = entry;
  if (mixingFrom) mixingFrom.mixingTo = null;
  (tracks as (TrackEntry | null)[])[track] = mixingFrom;
}

function lastEntry(state: AnimationState, track: number) {
  let entry = state.getTrack(track);
  while (entry?.next) entry = entry.next;
  return entry;
}

/** The runtime's view of one of our pictures. */
function regionOf({ texture }: SpriteFrame) {
  const { orig, uvs } = texture;
  const drawn = drawnPart(texture);
  return Object.assign(new TextureRegion(), {
    texture: { texture },
    u: uvs.x0,
    v: uvs.y0,
    u2: uvs.x2,
    v2: uvs.y2,
    width: drawn.width,
    height: drawn.height,
    originalWidth: orig.width,
    originalHeight: orig.height,
    offsetX: drawn.x,
    offsetY: orig.height - drawn.y - drawn.height,
  });
}
