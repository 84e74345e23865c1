import { expect, test, vi } from 'vitest';
import { newStage, picture, seen } from './test/stage';

test('later nodes cover earlier ones, and a group moves and hides as one', () => {
  const { stage } = newStage(5, 2);
  const group = new stage.Node({ x: 10 });
  const red = new stage.React({ width: 30, height: 20, fillStyle: '#ff0000' });
  const green = new stage.Circle({ x: 5, y: 5, r: 4, fillStyle: '#00ff00' });
  const blue = new stage.React({ name: 'blue', x: 20, width: 20, height: 10, fillStyle: '#0000ff' });
  for (const child of [red, green, blue]) group.addChild(child);
  stage.addChild(group);
  stage.draw();
  expect(seen(stage)).toEqual(['.grbb', '.rrr.']);

  group.setPosition(0);
  stage.draw();
  expect(seen(stage)).toEqual(['grbb.', 'rrr..']);
  group.setPosition(undefined, 10);
  stage.draw();
  expect(seen(stage)).toEqual(['.....', 'grbb.']);

  expect(group.getChildByName(-1 as never)).toBeUndefined();
  group.removeChildByName('blue');
  stage.draw();
  expect(seen(stage)).toEqual(['.....', 'grr..']);
  group.addChild(blue);
  stage.draw();
  expect(seen(stage)).toEqual(['.....', 'grbb.']);
  group.setVisible(false);
  expect(blue.visible).toBe(false);
  stage.draw();
  expect(seen(stage)).toEqual(['.....', '.....']);
});

test.each([
  ['a third', ['rgb', 'wkw', 'bgr'], undefined, ['rggggb', 'wkkkkw', 'wkkkkw', 'bggggr']],
  [
    'what is said',
    ['rgbk', 'wwwr', 'gbrw', 'kkgb'],
    { left: 20, right: 10, top: 10, bottom: 20 },
    ['rgbbbk', 'wwwwwr', 'wwwwwr', 'gbrrrw', 'kkgggb'],
  ],
])('a sliced picture keeps %s of each side as it is and stretches the rest', (_name, whole, borderData, rows) => {
  const { stage } = newStage(6, rows.length);
  const { width, height } = stage;
  stage.addChild(new stage.Sprite({ texture: picture(...whole), width, height, drawType: 'sliced', borderData }));
  stage.draw();
  expect(seen(stage)).toEqual(rows);
});

test('round corners cut a rectangle and a picture, but not what stands on them', () => {
  const { stage } = newStage(7, 3, { scale: 2 });
  const round = [10, 0, 0, 10] as const;
  const box = { width: 15, height: 15, round };
  const red = new stage.React({ ...box, fillStyle: '#ff0000' });
  const green = new stage.Sprite({ ...box, x: 20, texture: picture('g'), drawType: 'round' });
  stage.addChild(red);
  stage.addChild(green);
  stage.draw();
  const isSeen = (x: number, y: number) => stage.context.getImageData(x, y, 1, 1).data[3]! > 0;
  const corners = [0, 40].map((x) => [isSeen(x, 0), isSeen(x + 29, 0), isSeen(x + 29, 29), isSeen(x, 29)]);
  expect(corners).toEqual([
    [false, true, true, false],
    [false, true, true, false],
  ]);

  red.addChild(new stage.React({ width: 5, height: 5, fillStyle: '#0000ff' }));
  stage.draw();
  expect(isSeen(0, 0)).toBe(true);
});

test.each([
  ['Button', ['....', '.??.', '....']],
  ['ScrollView', ['....', '.bb.', '....']],
] as const)('what stands on a %s ends at its edge', (kind, rows) => {
  const { stage } = newStage(4, 3);
  const frame = new stage[kind]({ x: 10, y: 10, width: 20, height: 10 });
  const content = new stage.React({
    x: -10,
    y: -10,
    width: 40,
    height: 30,
    fillStyle: kind === 'Button' ? '#123456' : '#0000ff',
  });
  frame.addChild(content);
  stage.addChild(frame);
  stage.draw();
  expect(seen(stage)).toEqual(rows);
});

test.each([
  ['ellipsis', [['abcd...', 0]], 20, 20],
  [
    'multi',
    [
      ['abcde', 0],
      ['fgh', 20],
    ],
    20,
    40,
  ],
  ['auto', [['abcdefgh', 4]], 12, 12],
  [undefined, [['abcde', 0]], 20, 20],
] as const)('a text that is too wide: %s', (overflow, lines, fontSize, height) => {
  const { stage } = newStage(10, 4);
  const font = new stage.Font({ text: 'abcdefgh', fontSize: 20, maxWidth: 100, overflow });
  stage.addChild(font);
  const written = vi.spyOn(stage.context, 'fillText');
  stage.draw();
  expect(written.mock.calls.map(([text, , y]) => [text, y])).toEqual(lines);
  expect(font).toMatchObject({ fontSize, height, width: 100 });
});

test("a button's picture keeps 30 pixels of each side", () => {
  const { stage } = newStage(9, 7);
  const borderImage = picture(...Array<string>(7).fill('rrrgbbb'));
  stage.addChild(new stage.Button({ width: 90, height: 70, borderImage }));
  stage.draw();
  expect(seen(stage)).toEqual(Array(7).fill('rrrgggbbb'));
});

test("a button's text stands in its middle", () => {
  const { stage } = newStage(20, 6);
  stage.addChild(new stage.Button({ width: 200, height: 60, text: 'HHHH' }));
  stage.draw();
  const { data } = stage.context.getImageData(0, 0, 200, 60);
  const dark = Array.from({ length: 200 * 60 }, (_, index) => index).filter((index) => data[4 * index]! < 100);
  const middle = (places: number[]) => (Math.min(...places) + Math.max(...places)) / 2;
  expect(Math.abs(middle(dark.map((index) => index % 200)) - 100)).toBeLessThan(2);
  expect(Math.abs(middle(dark.map((index) => Math.floor(index / 200))) - 30)).toBeLessThan(4);
});

test('a list puts its things below each other and grows with them', () => {
  const { stage } = newStage(6, 7);
  const list = new stage.ListView({ x: 10, y: 10, width: 40, background: 'transparent', padding: [0, 0, 10, 0] });
  stage.addChild(list);
  const add = (fillStyle: string, margin: [number, number, number, number | 'auto']) => {
    const item = new stage.ListViewItem({ width: 20, height: 10, margin });
    item.addChild(new stage.React({ width: 20, height: 10, fillStyle }));
    list.addChild(item);
  };
  add('#ff0000', [10, 0, 0, 0]);
  add('#00ff00', [10, 0, 10, 'auto']);
  stage.draw();
  expect(seen(stage)).toEqual(['......', '......', '.rr...', '......', '......', '..gg..', '......']);
  expect(list.height).toBe(60);
});

test('a stage is drawn at every frame, or only by call, and then calls `update`', () => {
  const { stage, screen } = newStage(1, 1);
  const box = new stage.React({ width: 10, height: 10, fillStyle: '#ff0000' });
  stage.addChild(box);
  screen.frame();
  expect(seen(stage)).toEqual(['r']);
  stage.setPause(true);
  box.fillStyle = '#00ff00';
  screen.frame();
  expect(seen(stage)).toEqual(['r']);
  stage.setPause(false);
  screen.frame();
  expect(seen(stage)).toEqual(['g']);

  box.update = () => box.setPosition(box.x + 10);
  screen.frame();
  expect(seen(stage)).toEqual(['.']);

  const update = vi.fn();
  const still = newStage(1, 1, { autoRefresh: false, update });
  still.screen.frame();
  expect(update).not.toHaveBeenCalled();
  still.stage.draw();
  expect(update).toHaveBeenCalledOnce();
});

test('a canvas gets all pixels of the device where that is asked for, in a web page', () => {
  const sizes = [{}, { retina: true }].map((options) => newStage(1, 1, options).stage.canvas.width);
  expect(sizes).toEqual([10, 20]);
});
