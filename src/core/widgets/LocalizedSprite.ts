import { Component, Sprite, type SpriteFrame } from '../../engine';
import { activeLanguage } from '../texts/LocalizeService';

/** A picture with writing on it, for one language. */
export interface SpriteFrameSet {
  language: string;
  spriteFrame: SpriteFrame | null;
}

/** Gives the sprite beside it the picture of the current language. */
export class LocalizedSprite extends Component {
  spriteFrameSet: readonly SpriteFrameSet[] = [];

  override onLoad() {
    const own = this.spriteFrameSet.find(({ language }) => language === activeLanguage());
    const sprite = this.getComponent(Sprite);
    if (own && sprite) sprite.frame = own.spriteFrame;
  }
}
