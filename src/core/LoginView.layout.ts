import { card, edges, SIZE, text } from '../../resources/kit';
import { backdrop } from '../../resources/kit/backdrop';
import type { NodeData } from '../engine';

const whole = { ...SIZE.screen, components: edges({ left: 0, right: 0, top: 0, bottom: 0 }) };

/** Stands where the login screen will be. */
const login: NodeData = {
  ...whole,
  name: 'LoginView',
  children: [
    backdrop('texture/welcome'),
    text('冒险小英雄', { name: 'title', kind: 'title', size: 130, y: 560 }),
    card({
      name: 'card',
      width: 760,
      height: 150,
      y: -640,
      children: [text('登录的大门正在修建，很快就能出发', { name: 'text' })],
    }),
  ],
};

export default login;
