import sharp from 'sharp';
import { expect } from 'vitest';

/** Reads a picture that a page gives as the address of its data. There has to be something on it. */
export async function readPicture(address: string) {
  const picture = sharp(Buffer.from(address.replace(/.*,/, ''), 'base64'));
  expect((await picture.stats()).entropy).toBeGreaterThan(3);
  return picture;
}
