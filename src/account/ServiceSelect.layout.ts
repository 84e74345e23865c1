import {
  avatar,
  call,
  card,
  emptyHint,
  INSIDE,
  line,
  list,
  type NodeData,
  part,
  popup,
  tab,
  table,
  text,
} from '../../resources/kit';
import { lamps } from './zone.parts';

const WIDTH = INSIDE.large;

const page = (name: string, words: string, checked = false) =>
  tab(words, { name, width: 250, checked, check: call('onToggleClick') });

const template: NodeData = {
  name: 'template',
  active: false,
  width: WIDTH,
  height: 142,
  components: { Button: { feedback: 'scale', clicks: [call('onSelectService')] } },
  children: [
    card({ width: WIDTH, height: 128 }),
    lamps('state', { x: 60 - WIDTH / 2 }),
    text('', { name: 'name', kind: 'heading', align: 'left', x: 110 - WIDTH / 2, y: 4, width: 380, height: 56 }),
    text('', { name: 'number', align: 'left', x: 70, y: 4, width: 160, height: 50 }),
    avatar({ name: 'created', head: 'heads/1', width: 96, x: WIDTH / 2 - 80, y: 4 }),
  ],
};

/** A lamp with its meaning. */
const legend = (words: string, state: number): NodeData => ({
  width: 150,
  height: 40,
  children: [lamps('state', { x: -50 }, state), text(words, { kind: 'hint', x: 20 })],
});

export default popup('ServiceSelect', {
  title: 'TID_SERVICE_SELECT',
  about: 'people',
  close: call('close'),
  parts: [
    list({
      name: 'tabs',
      width: WIDTH,
      height: 112,
      horizontal: true,
      gap: 15,
      content: 'mark',
      contentComponents: { ToggleGroup: {} },
      children: [page('recommend', 'TID_SERVICE_6', true), page('mine', 'TID_SERVICE_7'), page('0', '1-10区')],
    }),
    // Of a fixed height, since the pages have lists of different lengths.
    table({ width: WIDTH, height: 820 }),
    line([legend('TID_SERVICE_1', 1), legend('TID_SERVICE_2', 2), legend('TID_SERVICE_3', 3)], { gap: 60 }),
  ],
  children: [part(emptyHint('TID_SERVICE_NONE'), { components: { Align: { centerY: 0 } } }), template],
});
