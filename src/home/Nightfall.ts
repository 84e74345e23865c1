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

/** How much of the night has come where the player is. */
export function darkNow() {
  const now = new Date(host.now());
  return darkness(now.getHours() + now.getMinutes() / 60);
}

/** White, or as much of a colour. */
export function blend(colour: number, share: number) {
  const part = (shift: number) => Math.round(255 - (255 - ((colour >> shift) & 255)) * share) << shift;
  return part(16) | part(8) | part(0);
}

/** What the night leaves of a picture of land and sky. */
const MOONLIT = 0x7480d0;

/** Gives a picture behind everything the colours of the hour. */
export class NightTint extends Component {
  override onLoad() {
    this.schedule(() => this.shine(), 60);
  }
  override onEnable() {
    this.shine();
  }

  private shine() {
    this.node.color = blend(MOONLIT, darkNow());
  }
}

/** The sun is gone when so much of the night has come; then moon and stars rise. */
const SUNSET = 0.4;
/** How much is seen of the stars. */
export const starlight = (dark: number) => Math.max(0, (dark - SUNSET) / (1 - SUNSET));

/** It gets dark at home when it does where the player is. */
export class Nightfall extends Component {
  /** Over the sky of the day the glow of its end, and over that the stars. */
  dusk!: Node;
  stars!: Node;
  /** On the land, and not on what lives there or can be tapped. */
  shade!: Node;

  override onLoad() {
    this.schedule(() => this.fall(), 60);
  }
  /** The home scene comes back after each duel and raid. */
  override onEnable() {
    this.fall();
  }

  private fall() {
    const dark = darkNow();
    show(this.shade, dark);
    // At night nobody sees it.
    show(this.dusk, dark < 1 ? Math.min(1, dark / SUNSET) : 0, 'texture/sky_6');
    show(this.stars, starlight(dark), 'texture/sky_5');
  }
}

/** `share` of it can be seen. It gets its picture when it is needed. */
function show(node: Node, share: number, picture?: string) {
  node.active = share > 0;
  node.opacity = 255 * Math.max(0, share);
  const sprite = node.getComponent(Sprite);
  if (!node.active || !picture || !sprite || sprite.frame) return;
  loadSpriteFrame(picture, (frame) => {
    if (frame && node.valid) sprite.frame = frame;
  });
}
