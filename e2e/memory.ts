import type { Page } from 'playwright-core';

/** Calls a function of the page with all objects of a class that live after a garbage collection. */
async function survey(page: Page, kind: string, look: string) {
  const session = await page.context().newCDPSession(page);
  const { result } = await session.send('Runtime.evaluate', { expression: `${kind}.prototype` });
  const { objects } = await session.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
  const { result: found } = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId!,
    functionDeclaration: `function () { return (${look})(this); }`,
    returnByValue: true,
  });
  await session.send('Runtime.releaseObject', { objectId: objects.objectId! });
  await session.detach();
  return found.value as number;
}

/** What a page of the game has in memory after a garbage collection. */
export async function inMemory(page: Page) {
  return {
    nodes: await survey(page, 'memory.Node', 'all => all.length'),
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
  };
}

/** The bytes of the pictures that a page keeps beside those for the graphics chip. */
export async function copyBytes(page: Page) {
  const bytes = 'all => all.reduce((sum, { width, height }) => sum + 4 * width * height, 0)';
  return (await survey(page, 'ImageBitmap', bytes)) + (await survey(page, 'HTMLCanvasElement', bytes));
}

declare const renderer: {
  texture: {
    managedTextures: { _gpuData: Record<string, { width: number; height: number } | null>; resource: unknown }[];
  };
};
