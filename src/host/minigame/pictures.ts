import type { HostPicture } from '../host';
import { ask } from './ask';
import type { Canvas, MiniGame, Picture } from './MiniGame';

/** The most pixels, each way, of a picture from elsewhere: the game only shows faces and banners. */
const LARGEST = 2048;

function load(game: MiniGame, src: string) {
  return new Promise<Picture>((resolve, reject) => {
    const picture = game.createImage();
    picture.onload = () => resolve(picture);
    picture.onerror = () => reject(new Error(`there is no picture at ${src}`));
    picture.src = src;
  });
}

/** Loads a picture. With less `detail` a smaller copy is drawn, and the whole one kept to make the copy anew. */
export async function pictureAt(game: MiniGame, src: string, detail = 1): Promise<HostPicture> {
  const whole = await load(game, src);
  if (detail >= 1) return whole;
  const small: Canvas = game.createCanvas();
  small.width = Math.ceil(whole.width * detail);
  small.height = Math.ceil(whole.height * detail);
  const context = small.getContext('2d') as CanvasRenderingContext2D;
  context.drawImage(whole as unknown as CanvasImageSource, 0, 0, small.width, small.height);
  return Object.assign(small, { packed: whole });
}

/** Not every host's pictures take an address. */
async function download(game: MiniGame, url: string) {
  const { tempFilePath } = await ask<{ tempFilePath: string }>((end) => game.downloadFile({ url, ...end }));
  return load(game, tempFilePath);
}

export async function remotePicture(game: MiniGame, address: string): Promise<HostPicture> {
  if (!/^(https:\/\/|data:)/.test(address)) throw new Error('the address is not https');
  const picture = await load(game, address).catch(() => download(game, address));
  if (Math.max(picture.width, picture.height) > LARGEST) throw new Error('the picture is too large');
  return picture;
}
