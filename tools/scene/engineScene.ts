import {
  director,
  Label,
  Mask,
  Node,
  repeat,
  rotateBy,
  runAction,
  Skeleton,
  type SkeletonSource,
  Sprite,
  type SpriteFrame,
} from '../../src/engine';
import { ANIMATION, COUNT, FIGURE_SCALE, LIST, placeOf, textOf, turns } from './content';

export function makeSprite(frame: SpriteFrame) {
  const node = new Node('picture');
  node.addComponent(Sprite, { frame, ownSize: true });
  return node;
}

/** The scene as the game builds it. The result is called for each frame. */
export function openEngineScene(frames: readonly SpriteFrame[], source: SkeletonSource) {
  const frameOf = (index: number) => frames[index % frames.length] as SpriteFrame;
  const scene = new Node('Scene');
  const add = (node: Node, index: number) => {
    const { x, y } = placeOf(index);
    node.setPosition(x, y);
    return scene.addChild(node);
  };

  for (let i = 0; i < COUNT.sprites; i++) {
    const node = add(makeSprite(frameOf(i)), i);
    if (turns(i)) runAction(node, repeat(rotateBy(1, 90)));
  }
  for (let i = 0; i < COUNT.labels; i++) add(new Node('text'), i).addComponent(Label, { text: textOf(i) });
  for (let i = 0; i < COUNT.figures; i++) {
    const figure = add(new Node('figure'), i * 15);
    figure.scale = FIGURE_SCALE;
    figure.addComponent(Skeleton, { source }).setAnimation(0, ANIMATION, true);
  }
  const contents = Array.from({ length: COUNT.lists }, (_, index) => {
    const list = add(new Node('list'), 100 + index * 8);
    list.setSize(LIST.width, LIST.height);
    list.addComponent(Mask, { shape: 'box' });
    const content = list.addChild(new Node('content'));
    for (let row = 0; row < COUNT.rows; row++) content.addChild(makeSprite(frameOf(row))).y = row * LIST.row;
    return content;
  });
  director.run(scene);
  return () => {
    for (const content of contents) content.y = (content.y + 2) % LIST.height;
  };
}
