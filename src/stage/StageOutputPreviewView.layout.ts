import {
  call,
  card,
  list,
  type NodeData,
  part,
  popup,
  resourcePill,
  rewardSlot,
  row,
  sliced,
  text,
} from '../../resources/kit';

const WIDTH = 900;
const TAB = (WIDTH - 92) / 2;
const SLOTS = { width: 800, height: 260, y: -144 };

const tab = (name: string, words: string, look: string, click: 'onCurClick' | 'onNextClick'): NodeData =>
  sliced(look, {
    name,
    width: TAB,
    height: 96,
    components: { Button: { feedback: 'none', clicks: [call(click)] } },
    children: [text(words, { name: 'text', kind: 'number', size: 40 })],
  });

const rate = (name: string, icon: string) => resourcePill(icon, { name, width: 252 });

const drops = (name: string) =>
  part(list({ name, ...SLOTS, horizontal: true, gap: 24, padding: 20 }), { components: { ListView: {} } });

export default popup('StageOutputPreviewView', {
  width: WIDTH,
  height: 780,
  title: 'TID_SCROLL_MAP_9',
  about: 'world',
  close: call('close'),
  children: [
    ...row([tab('cur', '当前关卡', 'tab-on', 'onCurClick'), tab('next', '下一关', 'tab', 'onNextClick')], {
      y: 256,
      gap: 12,
    }),
    card({ width: WIDTH - 80, height: 524, y: -52 }),
    ...row([rate('gold', '064'), rate('exp', '136'), rate('vit', '063')], { y: 112, gap: 16 }),
    text('TID_OFFLINE_10', { kind: 'heading', size: 36, y: 18 }),
    rewardSlot({ name: 'template', active: false }),
    drops('current'),
    drops('following'),
  ],
});
