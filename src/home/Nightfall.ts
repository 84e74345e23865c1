import { loadSpriteFrame } from '../core/zorv';
import { Component, type Node, Sprite } from '../engine';
import { host } from '../host/host';

/** Hours at which it is quite dark, or quite light; in between it changes. */
const HOURS = [
  [5, 1],
  [7, 0],
  [18, 0],
  [20, 1],
] as const;

/** How much of the night has come at an hour, from 0 to 1. */
export function darkness(hour: number) {
  const next = HOURS.findIndex(([at]) => hour < at);
  const [from, to] = [HOURS[next - 1], HOURS[next]];
  if (!from || !to) return 1;
  return from[1] + ((to[1] - from[1]) * (hour - from[0])) / (to[0] - from[0]);
}

/** It gets dark at home when it does where the player is. */
export class Nightfall extends Component {
  /** Stars over the sky of the day, and a shade on everything below. */
  stars!: Node;
  shade!: Node;

  override onLoad() {
    this.schedule(() => this.fall(), 60);
  }
  /** The home scene comes back after each duel and raid. */
  override onEnable() {
    this.fall();
  }

  private fall() {
    const now = new Date(host.now());
    const dark = darkness(now.getHours() + now.getMinutes() / 60);
    for (const node of [this.stars, this.shade]) {
      node.active = dark > 0;
      node.opacity = 255 * dark;
    }
    const sky = this.stars.getComponent(Sprite);
    if (!dark || !sky || sky.frame) return;
    loadSpriteFrame('texture/sky_5', (frame) => {
      if (frame && this.valid) sky.frame = frame;
    });
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    Nightfall: Nightfall;
  }
}
