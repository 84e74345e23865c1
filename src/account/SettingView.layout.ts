import {
  avatar,
  button,
  type Call,
  call,
  card,
  column,
  type NodeData,
  popup,
  row,
  slider,
  text,
  toggleSwitch,
} from '../../resources/kit';

const WIDTH = 840;

/** A name on the left, and on the right what changes it. */
const line = (name: string, words: string, control: NodeData): NodeData =>
  card({
    look: 'inset',
    name,
    width: WIDTH,
    height: 104,
    children: [
      text(words, { align: 'left', x: 36 - WIDTH / 2 }),
      { ...control, name: 'control', x: WIDTH / 2 - 36 - (control.width ?? 0) / 2 },
    ],
  });

const toggle = (name: string, words: string, check: Call) => line(name, words, toggleSwitch({ check, words: true }));

const player = card({
  name: 'player',
  width: WIDTH,
  height: 200,
  y: 560,
  children: [
    avatar({ name: 'avatar', x: -310 }),
    text('', { name: 'nickname', kind: 'heading', align: 'left', x: -200, y: 30, width: 540, height: 56 }),
    text('', { name: 'id', kind: 'hint', align: 'left', x: -200, y: -36 }),
  ],
});

export default popup('SettingView', {
  width: 960,
  height: 1500,
  title: 'TID_SETTING',
  about: 'people',
  close: call('onQuitClick'),
  children: [
    player,
    ...column(
      [
        toggle('music', 'TID_MUSIC', call('onMusicClick')),
        toggle('sound', 'TID_EFFECT', call('onSoundClick')),
        toggle('players', 'TID_SHOW_PLAYERS', call('onPlayerSettingClick')),
        toggle('pets', 'TID_SHOW_PETS', call('onPetSettingClick')),
        toggle('barrage', 'TID_SHOW_CHAT_DANMU', call('onBarrageSettingClick')),
        line('scale', 'TID_UI_SCALE', slider({ width: 480, progress: 0, slide: call('onScaleSlide') })),
      ],
      { y: 90, gap: 16 },
    ),
    ...row(
      [
        button('TID_RENAME', { name: 'modifyName', width: 400, means: 'beside', click: call('onModifyNameClick') }),
        button('TID_REVISE_FIGURE', {
          name: 'modifyAvatar',
          width: 400,
          means: 'beside',
          click: call('onModifyAvatarClick'),
        }),
      ],
      { y: -410, gap: 40 },
    ),
    button('TID_LOGOUT1', { name: 'logout', width: 400, means: 'beside', y: -590, click: call('onLogoutClick') }),
  ],
});
