import type { Stage } from '../../canvas/Stage';
import { platformPicture } from './layouts';
import { addPicture, newPage } from './parts';
import { saveCode } from './saveCode';

const CARD = 640;

/** A game's code, which the player can save and scan. `image` is that code. */
export function codePage(stage: Stage, base: number, leave: () => void) {
  const page = newPage(stage, leave);
  // In landscape the screen can be lower than the card.
  const height = Math.min(CARD, stage.height / stage.scale);
  const card = new stage.React({
    name: 'qr-container',
    x: (base - CARD) / 2,
    y: stage.getStageCenterPosition(height),
    width: CARD,
    height,
    fillStyle: '#ffffff',
    round: [28, 28, 28, 28],
  });
  const image = new stage.Sprite({ name: 'qr-img', x: 186, y: 100, width: 268, height: 268 });
  const text = { text: '保存二维码随时玩', fillStyle: '#6a6a6a', fontSize: 28, textAlign: 'center' } as const;
  page.addChild(card);
  card.addChild(image);
  card.addChild(new stage.Font({ x: CARD / 2, y: 415, ...text }));
  addPicture(card, stage, { url: platformPicture('save-code'), x: 128, y: 495 }).on('tap', () => saveCode(image.url));
  return { page, image };
}
