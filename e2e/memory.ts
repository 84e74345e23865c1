import type { Page } from 'playwright-core';

/** What a page of the game has in memory after a garbage collection: counts, and the bytes of pictures. */
export async function inMemory(page: Page) {
  const session = await page.context().newCDPSession(page);
  /** Calls a function of the page with all living objects of a class. */
  async function survey(kind: string, look: string) {
    const { result } = await session.send('Runtime.evaluate', { expression: `${kind}.prototype` });
    const { objects } = await session.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
    const { result: found } = await session.send('Runtime.callFunctionOn', {
      objectId: objects.objectId!,
      functionDeclaration: `function () { return (${look})(this); }`,
      returnByValue: true,
    });
    await session.send('Runtime.releaseObject', { objectId: objects.objectId! });
    return found.value as number;
  }
  const count = 'all => all.length';
  const bytes = 'all => all.reduce((sum, { width, height }) => sum + 4 * width * height, 0)';
  const found = {
    nodes: await survey('memory.Node', count),
    figures: await survey('memory.Skeleton', count),
    ...(await page.evaluate(() => {
      // Textures that are gone leave an empty entry.
      const textures = renderer.texture.managedTextures.filter((one) => one);
      // The uploaded size, which may be smaller than the picture.
      const uploaded = textures.flatMap((one) => Object.values(one._gpuData));
      const sizes = uploaded.map((one) => (one ? one.width * one.height * 4 : 0));
      return {
        // Without painted texts, some of which are kept on purpose.
        pictures: textures.filter(({ resource }) => !(resource instanceof HTMLCanvasElement)).length,
        textureBytes: sizes.reduce((sum, size) => sum + size, 0),
      };
    })),
    copyBytes: (await survey('ImageBitmap', bytes)) + (await survey('HTMLCanvasElement', bytes)),
  };
  await session.detach();
  return found;
}

declare const renderer: {
  texture: {
    managedTextures: { _gpuData: Record<string, { width: number; height: number } | null>; resource: unknown }[];
  };
};
