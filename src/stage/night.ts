import { Node, Sprite, type SpriteFrame } from '../engine';
import { scattered } from './Procession';

/** What the night leaves of the colours of the land, and of the sky. */
export const NIGHT = { land: 0xb6c2ff, sky: 0x5064b0 };

/** What one sees of a colour in such a light. */
export const seen = (colour: number, light: number) =>
  [16, 8, 0].reduce((sum, at) => sum | (Math.round((((colour >> at) & 255) * ((light >> at) & 255)) / 255) << at), 0);

/** Stars all over a node, larger and smaller ones. */
export function strew(sky: Node, frame: SpriteFrame | null) {
  for (let i = 1; i <= 40; i++) {
    const star = new Node('star');
    star.setPosition(scattered(i, 0.618) * sky.width - sky.width / 2, scattered(i, 0.414) * sky.height);
    star.scale = 0.7 + scattered(i, 0.732) * 1.4;
    star.addComponent(Sprite, { frame, ownSize: true });
    sky.addChild(star);
  }
}
