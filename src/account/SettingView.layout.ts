import {
  avatar,
  button,
  type Call,
  call,
  card,
  INSIDE,
  line,
  type NodeData,
  popup,
  slider,
  switched,
  text,
} from '../../resources/kit';

const WIDTH = INSIDE.large;

/** A setting: its name on the left, its control on the right. */
const choice = (name: string, words: string, control: NodeData): NodeData =>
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

const toggle = (name: string, words: string, check: Call) =>
  switched((control) => choice(name, words, control), { check, words: true });

const player = card({
  name: 'player',
  width: WIDTH,
  height: 190,
  children: [
    avatar({ name: 'avatar', x: 110 - WIDTH / 2 }),
    text('', { name: 'nickname', kind: 'heading', align: 'left', x: 216 - WIDTH / 2, y: 30, width: 540, height: 56 }),
    text('', { name: 'id', kind: 'hint', align: 'left', x: 216 - WIDTH / 2, y: -36 }),
  ],
});

export default popup('SettingView', {
  title: 'TID_SETTING',
  about: 'people',
  close: call('onQuitClick'),
  gap: 16,
  parts: [
    player,
    toggle('music', 'TID_MUSIC', call('onMusicClick')),
    toggle('sound', 'TID_EFFECT', call('onSoundClick')),
    toggle('players', 'TID_SHOW_PLAYERS', call('onPlayerSettingClick')),
    toggle('pets', 'TID_SHOW_PETS', call('onPetSettingClick')),
    toggle('barrage', 'TID_SHOW_CHAT_DANMU', call('onBarrageSettingClick')),
    choice('scale', 'TID_UI_SCALE', slider({ width: 480, progress: 0, slide: call('onScaleSlide') })),
    { height: 8 },
    line([
      button('TID_RENAME', { name: 'modifyName', width: 440, means: 'beside', click: call('onModifyNameClick') }),
      button('TID_REVISE_FIGURE', {
        name: 'modifyAvatar',
        ...{ width: 440, means: 'beside', click: call('onModifyAvatarClick') },
      }),
    ]),
    button('TID_LOGOUT1', { name: 'logout', width: 440, means: 'beside', click: call('onLogoutClick') }),
  ],
});
