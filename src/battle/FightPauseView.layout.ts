import { button, call, column, dim, panel, SIZE, screen } from '../../resources/kit';

const [goOn, exit] = column(
  [
    button('TID_FIGHT_CONTINUE', { name: 'continue', width: 480, click: call('onContinueClick') }),
    button('TID_FIGHT_EXIT', { name: 'exit', width: 480, means: 'no', click: call('onExitClick') }),
  ],
  { y: -20, gap: 36 },
);

export default screen('FightPauseView', {
  children: [
    {
      name: 'back',
      ...SIZE.screen,
      children: [dim(), panel({ width: 700, height: 480, title: 'TID_PAUSE', about: 'people' }), goOn!, exit!],
    },
  ],
});
