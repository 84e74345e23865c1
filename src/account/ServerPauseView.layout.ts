import { button, call, part, popup, text } from '../../resources/kit';

const view = 'ServerPauseView';

const warning = popup(view, {
  width: 880,
  height: 620,
  title: 'TID_ALERT',
  children: [
    text('', { name: 'text', size: 40, y: 70, width: 740, height: 260 }),
    button('TID_SURE', { name: 'sure', width: 360, y: -190, click: call('sure') }),
  ],
});

export default part(warning, { components: { [view]: { text: { $component: 'Label', of: 'back.root.text' } } } });
