import { loadSpriteFrame } from '../core/zorv';
import { Component, type Node, Sprite } from '../engine';
import { host } from '../host/host';

/** The hours at which it is completely dark (1) or light (0). In between it changes evenly. */
const HOURS = [
  [5, 1],
  [7, 0],
  [18, 0],
  [20, 1],
] as const;

/** The darkness at an hour, from 0 by day to 1 at night. */
export function darkness(hour: number) {
  const next = HOURS.findIndex(([at]) => hour < at);
  const [from, to] = [HOURS[next - 1], HOURS[next]];
  if (!from || !to) return 1;
  return from[1] + ((to[1] - from[1]) * (hour - from[0])) / (to[0] - from[0]);
}

/** The present darkness at the player's local time. */
export function darkNow() {
  const now = new Date(host.now());
  return darkness(now.getHours() + now.getMinutes() / 60);
}

/** A mixture of white and a colour; `share` is that of the colour. */
export function blend(colour: number, share: number) {
  const part = (shift: number) => Math.round(255 - (255 - ((colour >> shift) & 255)) * share) << shift;
  return part(16) | part(8) | part(0);
}

/** The tint of landscapes at night. */
const MOONLIT = 0x7480d0;

/** Tints a backdrop by the hour. */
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

/** The darkness at sunset. From then on the moon and the stars appear. */
const SUNSET = 0.4;
/** The visibility of the stars at a darkness, from 0 to 1. */
export const starlight = (dark: number) => Math.max(0, (dark - SUNSET) / (1 - SUNSET));

/** Changes the home scene between day and night by the player's local time. */
export class Nightfall extends Component {
  /** The evening sky over that of the day, and the stars over both. */
  dusk!: Node;
  stars!: Node;
  /** The shade on the land. It does not cover figures or things that can be tapped. */
  shade!: Node;

  override onLoad() {
    this.schedule(() => this.fall(), 60);
  }
  /** Updates the scene when it is shown again, as after a raid. */
  override onEnable() {
    this.fall();
  }

  private fall() {
    const dark = darkNow();
    show(this.shade, dark);
    // At full night the stars cover it.
    show(this.dusk, dark < 1 ? Math.min(1, dark / SUNSET) : 0, 'texture/sky_6');
    show(this.stars, starlight(dark), 'texture/sky_5');
  }
}

/** Shows a node with an opacity of `share`. Its picture is loaded when it is first needed. */
function show(node: Node, share: number, picture?: string) {
  node.active = share > 0;
  node.opacity = 255 * Math.max(0, share);
  const sprite = node.getComponent(Sprite);
  if (!node.active || !picture || !sprite || sprite.frame) return;
  loadSpriteFrame(picture, (frame) => {
    if (frame && node.valid) sprite.frame = frame;
  });
}
