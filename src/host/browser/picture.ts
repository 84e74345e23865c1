import type { HostPicture } from '../host';

/** A picture ready to be uploaded, and with it the packed one, which the browser unpacks when it is drawn. */
export async function unpackedPicture(file: Blob): Promise<HostPicture> {
  const packed = new Image();
  const address = URL.createObjectURL(file);
  try {
    const loaded = new Promise((resolve, reject) => {
      packed.onload = resolve;
      packed.onerror = () => reject(new Error('the picture is broken'));
    });
    packed.src = address;
    const [picture] = await Promise.all([createImageBitmap(file), loaded]);
    return Object.assign(picture, { packed });
  } finally {
    URL.revokeObjectURL(address);
  }
}
