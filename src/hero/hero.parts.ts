import {
  burst,
  buttonGround,
  buttonWords,
  type Call,
  COLOR,
  call,
  card,
  cost,
  LAND,
  type NodeData,
  outlook,
  pageTabs,
  picture,
  popup,
  type TextOptions,
  text,
  ui,
} from '../../resources/kit';
import type { HeroScreenName } from './HeroScreen';
import { powers } from './PowersVector';

/** The inside of the panel; its upper edge is at `TOP`. */
export const WIDTH = 920;
export const TOP = 700;
const PANEL = { width: 1000, height: 1560, y: 70 };

const TABS = [
  { name: 'hero', view: 'HeroView', words: 'TID_HERO', icon: 'texture/icon#hero' },
  { name: 'props', view: 'PropView', words: 'TID_ATTRIBUTE', icon: 'property_1' },
  { name: 'skill', view: 'SkillView', words: 'TID_SKILL', icon: 'skill1' },
  { name: 'talent', view: 'TalentView', words: 'TID_TALENT', icon: 'talent3' },
] as const;

/** One of the four hero screens: a panel with tabs to the others. */
export const heroScreen = (view: HeroScreenName, title: string, children: readonly NodeData[]): NodeData =>
  popup(view, {
    ...PANEL,
    title,
    about: 'hero',
    close: call('close'),
    children: [
      ...pageTabs(
        TABS.find((tab) => tab.view === view)!.name,
        TABS.map(({ view: target, ...tab }) => ({
          ...tab,
          ...(target === view ? {} : { click: call('goTo', target) }),
        })),
      ),
      ...children,
    ],
  });

/** The glade on which the hero stands, in "heroNode". Spread it into `children`. */
export const stand = ({ height, x = 0, scale }: { height: number; x?: number; scale: number }): NodeData[] => {
  const middle = TOP - height / 2;
  const ground = TOP - height + 90 * scale;
  const glade = { ...LAND, x: Math.max(-250, x), y: ground - middle + 110 * scale - 174 };
  const touch: NodeData = {
    name: 'touch',
    ...{ width: 240, height: 290, anchor: [0.5, 0] },
    components: { Button: { feedback: 'none', sound: '', clicks: [call('attack')] } },
  };
  return [
    outlook('texture/glade', { width: WIDTH, height, y: middle, shown: glade }),
    picture(ui('podium'), { width: 290 * scale, height: 94 * scale, x, y: ground - 15 * scale }),
    burst({ x, y: ground + 130 * scale, width: 460 * scale }),
    { name: 'heroNode', x, y: ground, scale, children: [touch] },
  ];
};

const CAPTIONS = [
  'TID_HP_VALUE',
  'TID_CLOSE_HURT',
  'TID_RANGE_VALUE',
  'TID_RANGE_HURT',
  'TID_BLOCK_HURT',
  'TID_BLOCK_VALUE',
  'TID_DODGE_VALUE',
  'TID_CRIT_VALUE',
];

/** A derived stat by its place in the vector: its picture and its name; the screen adds the value. */
export const statName = (
  index: number,
  { x, y, size }: { x: number; y: number; size: number },
  own: TextOptions = {},
) => [
  picture(`property_${powers[index]!.id}`, { width: size * 1.5, height: size * 1.5, x: x + size * 0.75, y }),
  text(CAPTIONS[index]!, { size, align: 'left', x: x + size * 1.8, y, ...own }),
];

/** How many points are left to spend, and where more come from; `aside` is kept free on the right. */
export const points = (words: string, hint: string, aside = 0): NodeData[] => [
  card({ look: 'inset', width: WIDTH, height: 88, y: 226 }),
  text(words, { kind: 'heading', size: 38, align: 'left', x: 24 - WIDTH / 2, y: 226 }),
  text('0', {
    name: 'pointNum',
    ...{ kind: 'title', size: 56, color: COLOR.gold, align: 'left', x: 262 - WIDTH / 2, y: 228 },
  }),
  text(hint, { kind: 'hint', align: 'right', x: WIDTH / 2 - 24 - aside, y: 226 }),
];

/** The button that takes all points back, with its price in gems. */
export const resetButton = (words: string, click: Call): NodeData =>
  buttonGround('buy', {
    name: 'reset',
    ...{ width: 480, height: 128, y: -646, click },
    children: [
      buttonWords(words, 'buy', { name: '1', size: 46, x: -70 }),
      cost('062', '10', { name: 'price', size: 42, width: 150, x: 136, y: 6 }),
    ],
  });
