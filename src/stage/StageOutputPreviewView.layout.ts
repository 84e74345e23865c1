import {
  call,
  INSIDE,
  line,
  list,
  type NodeData,
  part,
  popup,
  resourcePill,
  rewardSlot,
  sliced,
  text,
} from '../../resources/kit';

const WIDTH = INSIDE.small;
const TAB = (WIDTH - 12) / 2;
/** With room for names of two lines. */
const SLOTS = { width: WIDTH, height: 300 };

const tab = (name: string, words: string, look: string, click: 'onCurClick' | 'onNextClick'): NodeData =>
  sliced(look, {
    name,
    width: TAB,
    height: 96,
    components: { Button: { feedback: 'none', clicks: [call(click)] } },
    children: [text(words, { name: 'text', kind: 'number', size: 40 })],
  });

const rate = (name: string, icon: string) => resourcePill(icon, { name, width: 250 });

const drops = (name: string) =>
  part(list({ name, ...SLOTS, horizontal: true, gap: 24, padding: 20 }), { components: { ListView: {} } });

export default popup('StageOutputPreviewView', {
  size: 'small',
  title: 'TID_SCROLL_MAP_9',
  about: 'world',
  close: call('close'),
  gap: 18,
  parts: [
    line([tab('cur', '当前关卡', 'tab-on', 'onCurClick'), tab('next', '下一关', 'tab', 'onNextClick')], {
      name: 'tabs',
      gap: 12,
    }),
    line([rate('gold', '064'), rate('exp', '136'), rate('vit', '063')], { name: 'rates', gap: 16 }),
    drops('current'),
    drops('following'),
  ],
  children: [rewardSlot({ name: 'template', active: false })],
});
