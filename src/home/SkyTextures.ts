import { Component, type SpriteFrame } from '../engine';

/** The skies of the home scene's pages. */
export class SkyTextures extends Component {
  textures: readonly (SpriteFrame | null)[] = [];

  /** By its name in `PageSet`. */
  sky(name: string) {
    return this.textures.find((frame) => frame?.name === `texture/${name}`) ?? null;
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    SkyTextures: SkyTextures;
  }
}
