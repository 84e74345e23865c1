import { awaitPicture, loadResource, loadSpriteFrameAtlas, random100, randomInt, releaseResource } from '../core/zorv';
import { loadedAsset, Node, Skeleton, Sprite, type Vec } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { type Animator, type FigureFile, Timeline, timingsOf } from '../hero/Timeline';
import { petScale } from '../pets/figure';
import { PetActions } from './PetActions';

export type PetAction = (typeof PetActions)[keyof typeof PetActions];

/** Hears the events of a pet's animations until it returns true. */
export type PetAnimationListener = (event: string) => boolean;

/** The event in the middle of an attack at which the pet throws something. */
export const FIRE = 'fire';

/** The share of the way to its hero that is left after a sixtieth of a second, and the rest at which it has arrived. */
const LEFT_PER_FRAME = 0.982;
const ARRIVED = 0.2;

/** How large a shadow on the ground is, before the figure's scale. */
const SHADOW = 2;

/** Beside a hero at home, before the figure's scale. */
const ASIDE = [30, 40] as const;
const ABOVE = { x: -27, y: 46 };

/** The figure of a pet, which follows its hero. In a fight without a scene it only keeps the animations' times. */
export abstract class PetFigure {
  protected mOwner: Charactar | null = null;
  protected mHealth = 0;
  /** Its place on the wheel, or in the fight. */
  private mRotateNode: Node | null = null;
  private mNode: Node | null = null;
  /** On the ground below a pet that flies. */
  private shadow: Node | null = null;
  private mSpine: Animator | null = null;
  /** What it does beside its hero; kept for when its figure has loaded. */
  private stance: PetAction = PetActions.idle;
  private mAnimationEventListeners: readonly PetAnimationListener[] = [];
  /** Where it walks to on the wheel. */
  private target: number | null = null;

  nodeBy() {
    return this.mNode;
  }
  ownerBy() {
    return this.mOwner;
  }
  position() {
    return this.mNode?.position ?? { x: 0, y: 0 };
  }
  setPosition(x: number, y: number) {
    this.mNode?.setPosition(x, y);
    this.castShadow();
  }
  show(visible: boolean) {
    if (this.mRotateNode) this.mRotateNode.active = visible;
  }

  // Its figure

  /** Shows the figure at a place of a fight, or beside its hero. */
  protected embody(spine: string, parent: Node | null, { flies, fights }: { flies: boolean; fights: boolean }) {
    if (!parent) return this.keepTime(spine);
    const place = new Node();
    const figure = place.addChild(new Node(spine));
    this.mRotateNode = place;
    this.mNode = figure;
    const scale = petScale(spine);
    figure.scale = scale;
    if (!fights) this.standBeside(place, figure, flies, scale);
    parent.addChild(place);
    if (flies) this.addShadow(place, scale);
    this.attachAnimate(spine);
  }

  private addShadow(place: Node, scale: number) {
    const shadow = new Node('shadow');
    shadow.addComponent(Sprite, { ownSize: true });
    shadow.scale = SHADOW * scale;
    loadSpriteFrameAtlas('texture/ui', 'shadow', awaitPicture(shadow));
    this.shadow = place.addChild(shadow, -1);
    this.castShadow();
  }
  private castShadow() {
    const ground = this.mOwner?.node.toWorld();
    if (ground) this.shadow?.setPosition(this.position().x, this.mRotateNode!.toLocal(ground).y);
  }

  private standBeside(place: Node, figure: Node, flies: boolean, scale: number) {
    const owner = this.mOwner!.node;
    const { x, y } = owner;
    place.rotation = owner.parent?.rotation ?? 0;
    place.z = owner.parent?.z ?? 0;
    if (flies) return figure.setPosition(x + ABOVE.x / scale, y + ABOVE.y / scale);
    const aside = randomInt(...ASIDE) / scale;
    figure.setPosition(random100() > 50 ? x + aside : x - aside, y);
  }

  /** A figure that loads after the pet has gone is not shown. */
  private attachAnimate(spine: string) {
    const figure = this.mNode;
    const path = `spines/${spine}`;
    loadResource(path, 'skeleton', 3, (source) => {
      if (!source || !figure?.valid || figure !== this.mNode) return;
      const skeleton = figure.addComponent(Skeleton, { source });
      // It stays in memory as long as some pet shows it, and no longer.
      releaseResource(path, 'skeleton');
      if (this.shadow) skeleton.emptySlot('ground');
      this.animateBy(skeleton);
    });
  }

  private keepTime(spine: string) {
    const file = loadedAsset('json', `spines/${spine}`) as FigureFile | null;
    if (file) this.animateBy(new Timeline(timingsOf(file)));
  }

  private animateBy(animator: Animator) {
    this.mSpine = animator;
    animator.onEvent = (event) => this.tell(event);
    // An attack without this event ends with it, since a skill waits for it.
    animator.onComplete = (animation) => {
      if (animation === PetActions.attack) this.tell(FIRE);
      if (animation === PetActions.hit) animator.clearTrack(1);
    };
    animator.setAnimation(0, this.stance, true);
  }

  /** Where a bone is on the screen; the figure's own place without one. */
  worldPositionOf(bone: string): Vec {
    return this.mNode?.toWorld(this.mSpine?.bonePosition(bone) ?? undefined) ?? { x: 0, y: 0 };
  }

  // Animations

  /** A dead pet plays no other animation than that of its death. False when it has no such animation. */
  doAnimate(action: PetAction, loop = false, track = 0) {
    if (this.mHealth <= 0 && action !== PetActions.die) return false;
    // A new move ends the attack, so what it would have thrown flies now.
    if (track === 0 && action !== PetActions.attack) this.tell(FIRE);
    return this.mSpine?.setAnimation(track, action, loop) ?? false;
  }
  doAnimateBy(action: PetAction, loop = false, track = 0) {
    if (this.mHealth > 0 || action === PetActions.die) this.mSpine?.addAnimation(track, action, loop);
  }

  /** Plays the attack. The pet throws in the middle of it, or at once when it has no such animation. */
  attack() {
    if (!this.doAnimate(PetActions.attack)) this.tell(FIRE);
    this.doAnimateBy(PetActions.idle, true);
  }

  setAnimationEventListener(listener: PetAnimationListener) {
    this.mAnimationEventListeners = [...this.mAnimationEventListeners, listener];
  }
  private tell(event: string) {
    const heard = this.mAnimationEventListeners;
    if (!heard.length) return;
    this.mAnimationEventListeners = [];
    const waiting = heard.filter((listener) => !listener(event));
    this.mAnimationEventListeners = [...waiting, ...this.mAnimationEventListeners];
  }

  // Beside its hero on the wheel

  updateFollow(idle: boolean, facing?: number) {
    this.stance = idle ? PetActions.idle : PetActions.walk;
    this.doAnimate(this.stance, true);
    if (facing) this.face(facing);
  }
  updateRotation(angle: number) {
    if (this.mRotateNode) this.mRotateNode.rotation = angle;
  }
  /** At its own pace. */
  walkTo(angle: number) {
    this.target = angle;
  }

  private face(way: number) {
    const figure = this.mNode;
    if (figure) figure.scaleX = Math.abs(figure.scaleX) * Math.sign(way);
  }

  update(dt: number) {
    if (this.mSpine instanceof Timeline) this.mSpine.update(dt);
    this.hideBehind();
    this.walk(dt);
  }

  /** Hides the pet together with its hero, behind the edge of the world. */
  private hideBehind() {
    const place = this.mRotateNode;
    const away = !!this.mOwner?.node.parent?.hidden;
    if (place && place.hidden !== away) place.hidden = away;
  }

  private walk(dt: number) {
    const place = this.mRotateNode;
    if (this.target === null || !place) return;
    const left = this.target - place.rotation;
    const walks = this.mSpine?.playing(0) === PetActions.walk;
    if (Math.abs(left) <= ARRIVED) {
      place.rotation = this.target;
      this.target = null;
      if (walks) this.doAnimate(PetActions.idle, true);
      return;
    }
    place.rotation += left * (1 - LEFT_PER_FRAME ** (dt * 60));
    this.face(left);
    if (!walks) this.doAnimate(PetActions.walk, true);
  }

  /** Removes the figure. */
  protected vanish() {
    this.mAnimationEventListeners = [];
    this.target = null;
    this.stance = PetActions.idle;
    this.mSpine = null;
    this.mRotateNode?.destroy();
    this.mRotateNode = null;
    this.mNode = null;
    this.shadow = null;
  }
}
