import { Container, Sprite, Texture } from 'pixi.js';
import { host } from '../../host/host';
import { Component } from '../component';
import type { SpriteFrame } from '../frames';

interface Speck {
  picture: Sprite;
  age: number;
  life: number;
  speedX: number;
  speedY: number;
}

const between = ([low, high]: readonly [number, number]) => low + (high - low) * host.random();

/** A burst or stream of small pictures that come out of the node's box. */
export class Particles extends Component {
  static override readonly copied = [
    'frame',
    'rate',
    'duration',
    'life',
    'speed',
    'direction',
    'gravity',
    'size',
    'gentle',
  ];

  frame: SpriteFrame | null = null;
  /** Per second. */
  rate = 20;
  /** Seconds for which they come; 0 for ever. */
  duration = 0;
  /** Each from and to: seconds that a picture lasts, its design units a second, and its width. */
  life: readonly [number, number] = [0.6, 1.2];
  speed: readonly [number, number] = [60, 160];
  size: readonly [number, number] = [16, 32];
  /** Degrees, counterclockwise from the right. */
  direction: readonly [number, number] = [0, 360];
  /** Downwards, in design units a second, each second. */
  gravity = 0;
  /** Each one fades in instead of appearing at once. */
  gentle = false;

  private specks: Speck[] = [];
  private readonly look = new Container<Sprite>();
  private running = false;
  private passed = 0;
  private due = 0;

  restart() {
    this.clear();
    this.running = true;
    this.passed = 0;
    this.due = 1;
  }

  override onLoad() {
    this.node.addLook(this.look);
  }

  override onEnable() {
    this.restart();
  }

  override onDisable() {
    this.clear();
  }

  override update(dt: number) {
    if (this.running) this.emit(dt);
    for (const speck of this.specks) this.fly(speck, dt);
    this.specks = this.specks.filter(({ picture }) => !picture.destroyed);
  }

  override end() {
    super.end();
    this.look.destroy({ children: true });
  }

  private emit(dt: number) {
    this.passed += dt;
    for (this.due += dt * this.rate; this.due >= 1; this.due--) this.add();
    if (this.duration > 0 && this.passed >= this.duration) this.running = false;
  }

  private add() {
    const { node } = this;
    const picture = new Sprite({ texture: this.frame?.texture ?? Texture.WHITE, anchor: 0.5, tint: node.color });
    picture.position.set((host.random() - node.anchorX) * node.width, (node.anchorY - host.random()) * node.height);
    picture.scale.set(between(this.size) / Math.max(picture.texture.width, picture.texture.height));
    const angle = (between(this.direction) * Math.PI) / 180;
    const speed = between(this.speed);
    if (this.gentle) picture.alpha = 0;
    const speck = {
      picture,
      age: 0,
      life: between(this.life),
      speedX: Math.cos(angle) * speed,
      speedY: Math.sin(angle) * speed,
    };
    this.specks.push(speck);
    this.look.addChild(picture);
  }

  private fly(speck: Speck, dt: number) {
    const { picture } = speck;
    speck.age += dt;
    if (speck.age >= speck.life) return picture.destroy();
    speck.speedY -= this.gravity * dt;
    picture.x += speck.speedX * dt;
    picture.y -= speck.speedY * dt;
    const passed = speck.age / speck.life;
    picture.alpha = Math.min(1, 2 * (1 - passed), this.gentle ? 5 * passed : 1);
  }

  private clear() {
    for (const { picture } of this.specks) picture.destroy();
    this.specks = [];
  }
}
