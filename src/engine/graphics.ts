import { ImageSource, type WebGLRenderer } from 'pixi.js';
import type { HostPicture } from '../host/host';

/** What draws the game; nothing without a screen. */
export const graphics: { renderer: WebGLRenderer | null } = { renderer: null };

/**
 * Hands a picture to the renderer, which uploads it at once: the unpacked copy beside the texture would take as much
 * memory again. Should the texture be lost, it is made anew from the packed picture.
 */
export function sourceOf(picture: HostPicture) {
  const source = new ImageSource({ resource: picture as ImageBitmap });
  if (!graphics.renderer || !picture.packed) return source;
  graphics.renderer.texture.initSource(source);
  source.resource = picture.packed as HTMLImageElement as unknown as ImageBitmap;
  picture.close?.();
  return source;
}
