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

/** Called with the progress of an action, from 0 to exactly 1. */
type Progress = (progress: number) => void;

const SECONDS_PER_DEGREE = 0.15;
/** The share of a runner's way that is left after a sixtieth of a second, and the rest at which it has arrived. */
const LEFT_PER_FRAME = 0.85;
const ARRIVED = 0.2;
/** Degrees to each side of the wheel's top within which a part of the widest figure, or its name, can be in sight. */
const IN_SIGHT = 50;
/** Visitors stroll between these angles of the wheel. */
const STROLL = [60, 180] as const;

/** Moves a hero of the home scene: it stands, strolls around the wheel, or runs where it is sent. */
export class Behavior extends Component implements CharactarComponent {
  private character: Charactar | null = null;
  private action: { seconds: number; passed: number; listener: Progress } | null = null;
  /** The angle to which the hero runs. */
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

  /** The figure's parent; turning it moves the figure around the wheel. */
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

  /** Hides the figure behind the horizon, where it need not be drawn. */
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

  /** Strolls or stands for a while, at random. */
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

  /** Runs to an angle of the wheel. A call on the way only changes the goal. */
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

  /** Turns the figure in the direction of its way, but not the name over its head. */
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
