import { Node, Sprite, type SpriteFrame } from '../engine';
import { scattered } from './Procession';

/** The light of the night on the land and on the sky. */
export const NIGHT = { land: 0xb6c2ff, sky: 0x5064b0 };

/** A colour as seen in this light. */
export const seen = (colour: number, light: number) =>
  [16, 8, 0].reduce((sum, at) => sum | (Math.round((((colour >> at) & 255) * ((light >> at) & 255)) / 255) << at), 0);

/** Spreads stars of different sizes over a node. */
export function strew(sky: Node, frame: SpriteFrame | null) {
  for (let i = 1; i <= 40; i++) {
    const star = new Node('star');
    star.setPosition(scattered(i, 0.618) * sky.width - sky.width / 2, scattered(i, 0.414) * sky.height);
    star.scale = 0.7 + scattered(i, 0.732) * 1.4;
    star.addComponent(Sprite, { frame, ownSize: true });
    sky.addChild(star);
  }
}
