import {
  button,
  buttonFace,
  COLOR,
  call,
  card,
  column,
  halo,
  type NodeData,
  picture,
  progressBar,
  richText,
  sliced,
  text,
} from '../../resources/kit';
import { heroScreen, points, resetButton, stand, TOP, WIDTH } from './hero.parts';

interface Learning {
  view: 'SkillView' | 'TalentView';
  /** As in pictures and text keys. */
  kind: 'skill' | 'talent';
  ids: readonly number[];
  /** Of a cell. */
  height: number;
}

/** The middle of all cells. */
const CELLS = -194;

/** A skill or talent with its level, and the button that raises it. */
const cell = ({ kind, height }: Learning, id: number, index: number): NodeData => {
  const side = height - 40;
  const left = side + 50 - WIDTH / 2;
  return card({
    name: `cell${index}`,
    tag: id,
    ...{ width: WIDTH, height },
    components: { Button: { feedback: 'none', clicks: [call('select', id)] } },
    children: [
      sliced('chosen', { name: 'light', width: WIDTH, height, active: false }),
      card({ look: 'inset', width: side, height: side, x: side / 2 + 24 - WIDTH / 2 }),
      picture(`${kind}${id}`, { name: 'icon', width: side - 24, height: side - 24, x: side / 2 + 24 - WIDTH / 2 }),
      text(`TID_${kind.toUpperCase()}_${id}`, { name: 'skill_name', kind: 'heading', align: 'left', x: left, y: 24 }),
      text('lv0', {
        name: 'skill_lv',
        kind: 'heading',
        size: 36,
        color: COLOR.blue,
        align: 'left',
        x: left + 110,
        y: 23,
      }),
      progressBar({ name: 'progress', width: 400, height: 30, x: left + 200, y: -28, tone: 'gold' }),
      halo({ x: WIDTH / 2 - 130, width: 300, height: 180 }),
      button('TID_UPGRADE_1', {
        name: 'add',
        ...{ size: 'medium', means: 'buy', width: 200, x: WIDTH / 2 - 130 },
        click: call('raise', id),
      }),
      buttonFace('no', { name: 'text_bg', width: 200, height: 108, x: WIDTH / 2 - 130 }),
      text('TID_HAD_MAX_LV', { name: 'cost', kind: 'heading', size: 30, x: WIDTH / 2 - 130, y: 6 }),
    ],
  });
};

/** The screen of skills, and that of talents. */
export function learningScreen(learning: Learning): NodeData {
  const { view, kind, ids } = learning;
  const words = kind.toUpperCase();
  return heroScreen(view, `TID_${words}`, [
    ...stand({ height: 420, x: -280, scale: 1.1 }),
    card({ width: 530, height: 372, x: 168, y: TOP - 210 }),
    {
      name: 'desc',
      x: -74,
      y: TOP - 92,
      children: [
        picture(`${kind}${ids[0]}`, { name: 'icon', width: 100, height: 100, x: 50 }),
        text('', { name: 'name', kind: 'heading', size: 46, align: 'left', x: 124 }),
        text('', { name: 'lv', kind: 'heading', color: COLOR.blue, align: 'right', x: 486 }),
        richText('', {
          name: 'richtext',
          ...{ width: 490, anchor: [0, 1], y: -66 },
          components: { RichText: { fontSize: 33, lineHeight: 46 } },
        }),
      ],
    },
    ...points(`TID_CAN_COST_${words}_POINT`, `TID_${words}_TIPS`),
    {
      name: 'list',
      children: [
        {
          name: 'content',
          children: column(
            ids.map((id, index) => cell(learning, id, index)),
            { y: CELLS, gap: 16 },
          ),
        },
      ],
    },
    resetButton(`TID_RESET_${words}`, call('reset')),
  ]);
}
