import { Spine } from '@esotericsoftware/spine-pixi-v8';
import { Container, Graphics, Sprite, Text, WebGLRenderer } from 'pixi.js';
import type { SkeletonSource, SpriteFrame } from '../../src/engine';
import { ANIMATION, COUNT, FIGURE_SCALE, LIST, placeOf, textOf, turns } from './content';

/** The same scene with the renderer alone. The result moves it by some seconds and draws it. */
export async function openBareScene(frames: readonly SpriteFrame[], source: SkeletonSource, canvas: HTMLCanvasElement) {
  const renderer = new WebGLRenderer();
  await renderer.init({ canvas, width: canvas.width, height: canvas.height });
  const stage = new Container({ scale: canvas.width / 1080 });
  const add = <T extends Container>(child: T, index: number) => {
    const { x, y } = placeOf(index);
    child.position.set(x, 1920 - y);
    return stage.addChild(child);
  };
  const picture = (index: number) =>
    new Sprite({ texture: (frames[index % frames.length] as SpriteFrame).texture, anchor: 0.5 });

  const pictures = Array.from({ length: COUNT.sprites }, (_, index) => add(picture(index), index));
  const turning = pictures.filter((_, index) => turns(index));
  for (let i = 0; i < COUNT.labels; i++) {
    add(new Text({ text: textOf(i), anchor: 0.5, style: { fontFamily: 'Noto Sans SC', fontSize: 30 } }), i);
  }
  const figures = Array.from({ length: COUNT.figures }, (_, index) => {
    const figure = add(new Spine({ skeletonData: source.data, autoUpdate: false }), index * 15);
    figure.scale.set(FIGURE_SCALE);
    figure.state.setAnimation(0, ANIMATION, true);
    return figure;
  });
  const contents = Array.from({ length: COUNT.lists }, (_, index) => {
    const list = add(new Container(), 100 + index * 8);
    const mask = new Graphics().rect(-LIST.width / 2, -LIST.height / 2, LIST.width, LIST.height).fill(0xffffff);
    const content = new Container();
    list.addChild(mask, content);
    list.mask = mask;
    for (let row = 0; row < COUNT.rows; row++) content.addChild(picture(row)).y = -row * LIST.row;
    return content;
  });

  return (seconds: number) => {
    for (const sprite of turning) sprite.angle += 90 * seconds;
    for (const figure of figures) figure.update(seconds);
    for (const content of contents) content.y = (content.y - 2) % LIST.height;
    renderer.render(stage);
  };
}
