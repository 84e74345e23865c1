import { Component, Sprite } from '../engine';

/** Moves a tiled picture; the speeds are in pictures per second. */
export class UVAnimate extends Component {
  vspeed = 0;
  hspeed = 0.1;
  playing = true;

  override update(dt: number) {
    const sprite = this.getComponent(Sprite);
    if (!sprite || !this.playing) return;
    sprite.tileX = (sprite.tileX - this.hspeed * dt) % 1;
    sprite.tileY = (sprite.tileY - this.vspeed * dt) % 1;
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    UVAnimate: UVAnimate;
  }
}
