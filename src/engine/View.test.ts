import { Container, type InstructionSet, type Renderer, type RenderLayer, SpritePipe, Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { View } from './View';

interface Drawn {
  texture: Texture;
  bounds: { minX: number; minY: number; maxX: number; maxY: number };
}

/** The pictures of a node that the renderer would draw, from back to front. */
function drawn(view: View) {
  const seen: Drawn[] = [];
  const renderPipes = {
    blendMode: { pushBlendMode() {}, popBlendMode() {} },
    batch: { addToBatch: (picture: Drawn) => seen.push(picture) },
  };
  const renderer = { uid: 1, renderPipes } as unknown as Renderer;
  Object.assign(renderPipes, { sprite: new SpritePipe(renderer) });
  const layer = null as unknown as RenderLayer;
  view.collectRenderables({} as InstructionSet, renderer, layer);
  return seen.map(({ texture, bounds: { minX, minY, maxX, maxY } }) => [texture.label, minX, minY, maxX, maxY]);
}

test('the renderer draws the picture of a node behind its children, and hears when the picture comes or goes', () => {
  const root = new Container({ isRenderGroup: true });
  const [back, front] = [new View(), new View()];
  root.addChild(back);
  back.addChild(front);
  expect(drawn(back)).toEqual([]);

  const textures = ['land', 'tree'].map((label) => new Texture({ source: Texture.WHITE.source, label }));
  const changes = [() => front.show(textures[1]!, 5, 6, 10, 20), () => back.show(textures[0]!, 0, 0, 90, 90)];
  const isStale = [...changes, () => front.hide()].map((change) => {
    root.renderGroup.structureDidChange = false;
    change();
    return root.renderGroup.structureDidChange;
  });
  expect(isStale).toEqual([true, true, true]);
  expect(drawn(back)).toEqual([['land', 0, 0, 90, 90]]);
  changes[0]!();
  expect(drawn(back)).toEqual([
    ['land', 0, 0, 90, 90],
    ['tree', 5, 6, 15, 26],
  ]);
});
