import { randomInt } from '../core/zorv';
import { Component } from '../engine';
import type { Charactar } from './Charactar';
import type { CharactarComponent } from './CharactarComponent';
import type { FigurePet } from './FigurePet';

declare module './CharactarComponent' {
  interface CharactarComponents {
    Behavior: Behavior;
  }
}

/** Hears how far an action is, from 0 to exactly 1. */
type Progress = (progress: number) => void;

const SECONDS_PER_DEGREE = 0.15;
/** How much of the way a runner leaves behind in a sixtieth of a second, and when it has arrived. */
const LEFT_PER_FRAME = 0.85;
const ARRIVED = 0.2;
/** Degrees to each side of the top of the wheel that the widest figure with its name can be seen from. */
const IN_SIGHT = 50;
/** Between these angles of the wheel visitors stroll. */
const STROLL = [60, 180] as const;

/** Gives a hero of the home scene its life: it stands and strolls around the wheel, or runs where it is sent. */
export class Behavior extends Component implements CharactarComponent {
  private character: Charactar | null = null;
  private action: { seconds: number; passed: number; listener: Progress } | null = null;
  /** Where the hero runs to. */
  private target: number | null = null;
  private running = false;

  attached(character: Charactar) {
    this.character = character;
  }
  detach() {
    this.character = null;
    this.action = null;
    this.target = null;
    this.running = false;
  }

  /** What the figure stands on; turning it moves the figure around the wheel. */
  private get holder() {
    return this.node.parent;
  }

  override update(dt: number) {
    this.run(dt);
    this.hideBehind();
    const { action } = this;
    if (!action) return;
    action.passed += dt;
    const ends = action.passed >= action.seconds;
    if (ends) this.action = null;
    action.listener(ends ? 1 : action.passed / action.seconds);
  }

  /** Around the corner of the world a figure costs nothing. */
  private hideBehind() {
    const { holder } = this;
    if (!holder) return;
    const turned = holder.rotation + (holder.parent?.parent?.rotation ?? 0);
    const away = Math.abs(turned - 360 * Math.round(turned / 360)) > IN_SIGHT;
    if (away !== holder.hidden) holder.hidden = away;
  }

  doBehavior(seconds: number, listener: Progress) {
    this.action = { seconds: Math.abs(seconds), passed: 0, listener };
  }

  /** Whatever comes next. */
  random() {
    if (randomInt(0, 2)) this.walk();
    else this.idle();
  }

  idle() {
    this.character?.doAnimate('idle', true);
    this.doBehavior(randomInt(3, 6), (progress) => progress === 1 && this.random());
  }

  /** Strolls to another place. */
  walk() {
    const { character, holder } = this;
    if (!character || !holder) return;
    const from = holder.rotation;
    const way = randomInt(...STROLL) - from;
    character.doAnimate(['walk1', 'walk2'], true);
    this.sendToPets((pet) => pet.updateFollow(false, way < 0 ? -1 : 1));
    this.face(way);
    this.doBehavior(way * SECONDS_PER_DEGREE, (progress) => {
      holder.rotation = from + way * progress;
      this.sendToPets((pet) => pet.updateRotation(holder.rotation));
      if (progress !== 1) return;
      this.sendToPets((pet) => pet.updateFollow(true));
      this.random();
    });
  }

  /** Runs to an angle of the wheel; another one on the way only changes where it ends. */
  runTo(angle: number) {
    this.target = angle;
    this.sendToPets((pet) => pet.walkTo(angle));
  }

  private run(dt: number) {
    const { target, holder, character } = this;
    if (target === null || !holder || !character) return;
    const left = target - holder.rotation;
    if (Math.abs(left) <= ARRIVED) {
      holder.rotation = target;
      this.target = null;
      if (this.running) character.doAnimate('idle', true);
      this.running = false;
      return;
    }
    holder.rotation += left * (1 - LEFT_PER_FRAME ** (dt * 60));
    this.face(left);
    if (!this.running) character.doAnimate('run', true);
    this.running = true;
  }

  /** To where the way leads; the name over its head stays readable. */
  private face(way: number) {
    const { node } = this;
    if (way) node.scaleX = Math.abs(node.scaleX) * Math.sign(way);
    const name = node.child('charName');
    if (name) name.scaleX = 1 / node.scaleX;
  }

  private sendToPets(message: (pet: FigurePet) => void) {
    for (const type of [1, 2]) {
      const pet = this.character?.petBy(type);
      if (pet) message(pet);
    }
  }
}
