import { ImageSource, type WebGLRenderer } from 'pixi.js';
import type { HostPicture } from '../host/host';
import { director } from './director';

/** What draws the game; nothing without a screen. */
export const graphics: { renderer: WebGLRenderer | null } = { renderer: null };

/**
 * The share of a picture's width and height that is kept in memory. Small screens cannot show all pixels, and their
 * phones have little memory. It is a little more than they need, for pictures that are shown enlarged.
 */
export const detail = () => (director.pixels > 0 && director.pixels < 0.7 ? 0.75 : 1);

/**
 * Hands a picture to the renderer, which uploads it at once: the unpacked copy beside the texture would take as much
 * memory again. Should the texture be lost, it is made anew from the packed picture, which has all pixels.
 */
export function sourceOf(picture: HostPicture) {
  const source = new ImageSource({ resource: picture as ImageBitmap });
  const { packed } = picture;
  if (!packed) return source;
  source.width = packed.width;
  source.height = packed.height;
  if (!graphics.renderer) return source;
  graphics.renderer.texture.initSource(source);
  // Assets free their pictures themselves. If the renderer did, unpacking one again would hold up the game.
  source.autoGarbageCollect = false;
  source.resource = packed as HTMLImageElement as unknown as ImageBitmap;
  source.pixelWidth = packed.width;
  source.pixelHeight = packed.height;
  picture.close?.();
  return source;
}
