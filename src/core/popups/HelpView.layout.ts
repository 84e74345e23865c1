import { call, card, list, popup, text } from '../../../resources/kit';

export default popup('HelpView', {
  width: 920,
  height: 1240,
  about: 'people',
  title: 'TID_HELP',
  close: call('close'),
  closeName: 'btnQuit',
  closeSound: 'click',
  children: [
    card({ width: 820, height: 1060, y: -36 }),
    list({
      width: 780,
      height: 1020,
      y: -36,
      padding: 24,
      children: [text('', { name: 'label', align: 'left', width: 730, x: -365 })],
    }),
  ],
});
