import type { HostPicture } from '../host';

/**
 * A picture that is ready to be uploaded, with the compressed one, which the browser unpacks when it is drawn. iPhones
 * before iOS 15 have that alone.
 */
export async function unpackedPicture(file: Blob, detail = 1): Promise<HostPicture> {
  const packed = new Image();
  const address = URL.createObjectURL(file);
  try {
    await new Promise((resolve, reject) => {
      packed.onload = resolve;
      packed.onerror = () => reject(new Error('the picture is broken'));
      packed.src = address;
    });
    if (!('createImageBitmap' in window)) return Object.assign(packed, { packed });
    const [resizeWidth, resizeHeight] = [packed.width, packed.height].map((length) => Math.ceil(length * detail));
    const fewer = { resizeWidth, resizeHeight, resizeQuality: 'high' } as const;
    return Object.assign(await createImageBitmap(file, detail < 1 ? fewer : {}), { packed });
  } finally {
    URL.revokeObjectURL(address);
  }
}
