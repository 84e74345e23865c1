import { Spritesheet, type SpritesheetData, Texture } from 'pixi.js';
import { type HostPicture, host } from '../host/host';
import { type AssetType, holdAsset, readAssets } from './assets';
import { detail, sourceOf } from './graphics';
import { beside, readJson } from './reader';

/** One picture, alone or cut from an atlas. */
export class SpriteFrame {
  constructor(
    /** Its name in the atlas, or the path of a single picture. */
    readonly name: string,
    /** Only the engine touches it. */
    readonly texture: Texture,
    /** What stays in memory for as long as the picture is shown. */
    private readonly asset: readonly [type: AssetType, path: string],
  ) {}

  get width() {
    return this.texture.orig.width;
  }
  get height() {
    return this.texture.orig.height;
  }

  /** Keeps the memory behind the picture until the returned call. */
  hold(): () => void {
    return holdAsset(...this.asset);
  }
}

export class SpriteAtlas {
  private readonly byName: ReadonlyMap<string, SpriteFrame>;

  constructor(
    /** In stored order. */
    readonly frames: readonly SpriteFrame[],
  ) {
    this.byName = new Map(frames.map((frame) => [frame.name, frame]));
  }

  frame(name: string): SpriteFrame | null {
    return this.byName.get(name) ?? null;
  }
}

const textureOf = (picture: HostPicture) => new Texture({ source: sourceOf(picture) });

readAssets('atlas', {
  async read(path, need) {
    const data = (await readJson(path)) as SpritesheetData & { meta: { image: string } };
    // Several atlases can lie on one picture.
    const { texture } = await need('frame', beside(path, data.meta.image.replace('.png', '')));
    const textures = new Spritesheet({ texture, data }).parseSync();
    return new SpriteAtlas(Object.entries(textures).map(([name, cut]) => new SpriteFrame(name, cut, ['atlas', path])));
  },
});

/** "texture/none" is a single picture, "texture/texture2#062" one of an atlas, "https://…" one from elsewhere. */
readAssets('frame', {
  async read(path, need) {
    const [atlas, name] = path.split('#') as [string, string?];
    const remote = path.startsWith('https://');
    if (name === undefined || remote) {
      const picture = remote ? host.remotePicture(path) : host.resources.picture(`${path}.png`, detail());
      return new SpriteFrame(path, textureOf(await picture), ['frame', path]);
    }
    const frame = (await need('atlas', atlas)).frame(name);
    if (!frame) throw new Error(`${atlas} has no picture "${name}"`);
    return frame;
  },
  // Frees the graphics memory; if the picture is still shown, the renderer uploads it again. Frames of an atlas are
  // freed with the atlas's picture.
  dispose: (frame, path) => frame.name === path && frame.texture.source.unload(),
});
