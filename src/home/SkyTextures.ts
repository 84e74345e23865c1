import { Component, type SpriteFrame } from '../engine';

/** The pictures of the sky for the pages of the home scene. */
export class SkyTextures extends Component {
  textures: readonly (SpriteFrame | null)[] = [];

  /** Finds a sky by its name in `PageSet`. */
  sky(name: string) {
    return this.textures.find((frame) => frame?.name === `texture/${name}`) ?? null;
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    SkyTextures: SkyTextures;
  }
}
