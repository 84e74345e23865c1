/*
 * Composes a sample screen as a tree of plain node data, with fixed texts and numbers in place of
 * live ones. Helpers that return several nodes, such as `row`, `column`, `grid` and `editBox`, are
 * spread into `children`, while those that return one node stand there directly. The panel is
 * built first as `sheet`, and the exported part then sets it under a strip of avatar, resources
 * and numbers.
 */
import {
  avatar,
  type ButtonSize,
  bitmapNumber,
  button,
  checkBox,
  column,
  cost,
  editBox,
  emptyHint,
  grid,
  iconButton,
  infoRow,
  itemSlot,
  list,
  type Meaning,
  type NodeData,
  panel,
  part,
  picture,
  progressBar,
  redDot,
  resourcePill,
  row,
  SIZE,
  slider,
  tabs,
  text,
  toggleSwitch,
} from '.';

/**
 * The keys are the values passed as `means`, and their order matters: rows that are not small show
 * only the first three.
 */
const words = { next: '领取', beside: '前往', buy: '购买', no: '取消', end: '删除' };
/**
 * `Object.keys` gives plain strings, so the cast goes unchecked: a key above that is no `Meaning`
 * would still compile.
 */
const meanings = Object.keys(words) as Meaning[];

/**
 * Five small buttons fit beside each other, but any other size gets three: `next`, `beside` and
 * `buy`. The result is an array, to be spread.
 */
const buttons = (size: ButtonSize, y: number) =>
  row(
    meanings.slice(0, size === 'small' ? 5 : 3).map((means) => button(words[means], { means, size })),
    { y, gap: 24 },
  );

/**
 * Six slots fill the six columns of the grid below exactly. A seventh would open a second row, and
 * since rows are centred on y 240, the first would move up by half a step.
 */
const slots = [
  itemSlot({ quality: 4, icon: 'item5011', stars: 3 }),
  itemSlot({ quality: 5, icon: 'item5310', stars: 5, dot: true }),
  itemSlot({ quality: 3, icon: 'item5106', stars: 1 }),
  itemSlot({ quality: 2, icon: 'item6014', count: '36' }),
  itemSlot({ quality: 1, icon: 'item3702', count: '999' }),
  itemSlot(),
];

/**
 * Paired parts sit at x -235 and 235 with a width of 440, so they span -455 to -15 and 15 to 455,
 * with 30 between them. The slots get their scale of 0.88 only after `grid` has placed them: the
 * grid counts scale when it measures, so scaling first would also pull the slots closer together.
 */
const sheet = panel({
  name: 'root',
  width: 1020,
  height: 1500,
  y: -90,
  title: '界面零件',
  close: true,
  children: [
    ...buttons('large', 610),
    ...buttons('small', 490),
    tabs(['装备', '旅行', '道具', '其他'], { width: 900, y: 390 }),
    ...grid(slots, { columns: 6, y: 240, gap: -14 }).map((slot): NodeData => ({ ...slot, scale: 0.88 })),
    infoRow('攻击力', '18,420', { x: -235, y: 100, width: 440 }),
    infoRow('剩余时间', '02:15:40', { x: 235, y: 100, width: 440 }),
    progressBar({ x: -235, y: 20, width: 440, words: '45/60', progress: 0.7 }),
    progressBar({ x: 235, y: 20, width: 440, tone: 'gold', progress: 0.4 }),
    slider({ x: -235, y: -70, width: 420, progress: 0.6 }),
    ...row([toggleSwitch(), toggleSwitch({ checked: false }), checkBox({ words: '记住' })], {
      x: 235,
      y: -70,
    }),
    ...editBox('给英雄起个名字', { x: -235, y: -180, width: 440 }),
    ...row([cost('064', '5000'), cost('062', '20')], { x: 235, y: -180, gap: 40 }),
    list({
      width: 440,
      height: 330,
      x: -235,
      y: -410,
      children: ['一', '二', '三', '四', '五'].map((name) => infoRow(`第${name}行`, '99', { width: 420 })),
    }),
    emptyHint('这里还什么都没有', { x: 235, y: -420, width: 440 }),
    ...row(
      [
        button('前往', { icon: '210', size: 'medium' }),
        button('已领取', { size: 'medium', components: { Button: { interactable: false } } }),
      ],
      { y: -660, gap: 40 },
    ),
  ],
});

/** Every part of the kit on one page: `npm run look -- KitView`. */
export default part({
  name: 'KitView',
  ...SIZE.screen,
  children: [
    picture('texture/sky_3', { ...SIZE.screen }),
    avatar({ head: 'heads/1', x: -440, y: 860, children: [redDot({ width: 152, height: 152 })] }),
    ...column(
      [
        text('小石头', { kind: 'number', size: 42, align: 'left', width: 300 }),
        progressBar({ tone: 'gold', width: 240, height: 34 }),
      ],
      { x: -190, y: 860, gap: 8 },
    ),
    ...row([resourcePill('064', { plus: true }), resourcePill('062', { plus: true })], { x: 250, y: 890 }),
    bitmapNumber('-1286', 'font/n1', { x: 40, y: 780 }),
    bitmapNumber('+350', 'font/n2', { size: 76, x: 290, y: 780 }),
    iconButton('203', { words: '城堡', x: 470, y: 770 }),
    sheet,
  ],
});
