/** One picture, alone or cut from an atlas. */
export declare class SpriteFrame {
  /** Its name in the atlas, or the path of a single picture. */
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** Keeps the memory behind the picture until the returned call. */
  hold(): () => void;
}

export declare class SpriteAtlas {
  frame(name: string): SpriteFrame | null;
  /** In stored order. */
  readonly frames: readonly SpriteFrame[];
}
