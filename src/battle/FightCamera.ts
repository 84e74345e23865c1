import {
  delay,
  isActing,
  moveTo,
  type Node,
  runAction,
  scaleTo,
  sequence,
  stopActions,
  tween,
  type Vec,
} from '../engine';

const SHAKE = 1;
const ZOOM = 2;
const LIGHT = 3;

/** The path of the scene when it shakes, as shares of the shake's strength. */
const WAY = [
  [1, 0.6],
  [-0.8, -0.5],
  [0.5, -0.3],
  [-0.3, 0.2],
  [0, 0],
] as const;

/** The brightness of the land during a skill, and otherwise, of 255. */
const DARK = 105;
const BRIGHT = 255;
const grey = (value: number) => Math.round(value) * 0x010101;

/** The camera of a fight. It shakes the ground, zooms in, and darkens the land behind the fighters. */
export class FightCamera {
  /** The position of the scene when it is not shaking. */
  private rest: Vec = { x: 0, y: 0 };
  private light = BRIGHT;

  constructor(
    private readonly scene: Node,
    private readonly land: readonly Node[],
  ) {}

  shake(strength: number) {
    const { scene } = this;
    if (!isActing(scene, SHAKE)) this.rest = scene.position;
    const { rest } = this;
    stopActions(scene, SHAKE);
    const steps = WAY.map(([x, y]) => moveTo(0.045, rest.x + x * strength, rest.y + y * strength));
    runAction(scene, sequence(...steps), SHAKE);
  }

  /** Zooms in for a moment. */
  punch(closer: number, seconds = 0.25) {
    stopActions(this.scene, ZOOM);
    runAction(this.scene, sequence(scaleTo(0.05, closer), scaleTo(seconds, 1)), ZOOM);
  }

  /** Darkens everything but the fighters for some seconds. */
  spotlight(seconds: number) {
    const { scene } = this;
    stopActions(scene, LIGHT);
    runAction(scene, sequence(this.dim(0.12, DARK), delay(seconds), this.dim(0.25, BRIGHT)), LIGHT);
    stopActions(scene, ZOOM);
    runAction(scene, sequence(scaleTo(0.15, 1.07), delay(seconds), scaleTo(0.25, 1)), ZOOM);
  }

  private dim(seconds: number, to: number) {
    return tween(seconds, () => {
      const from = this.light;
      return (progress) => this.shine(from + (to - from) * progress);
    });
  }
  private shine(light: number) {
    this.light = light;
    for (const node of this.land) if (node.valid) node.light = grey(light);
  }

  /** Ends all effects, and resets the scene. */
  end() {
    for (const tag of [SHAKE, ZOOM, LIGHT]) stopActions(this.scene, tag);
    this.scene.scale = 1;
    this.shine(BRIGHT);
  }
}
