import { ImageSource, type WebGLRenderer } from 'pixi.js';
import type { HostPicture } from '../host/host';
import { director } from './director';

/** What draws the game; nothing without a screen. */
export const graphics: { renderer: WebGLRenderer | null } = { renderer: null };

/**
 * The share of a picture's pixels, each way, that is worth having: small screens cannot show more, and have little
 * memory. A little is left for what is shown larger.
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
  // Assets say themselves when they go. To unpack a picture again in the middle of the game would hold it up.
  source.autoGarbageCollect = false;
  source.resource = packed as HTMLImageElement as unknown as ImageBitmap;
  source.pixelWidth = packed.width;
  source.pixelHeight = packed.height;
  picture.close?.();
  return source;
}
