import { picture, SIZE } from '../../resources/kit';
import type { NodeData } from '../engine';

/** How far the scene's middle stands above the lower edge of the window, so that every phone shows the ground. */
const RAISED = 180;

/** High enough for the narrowest phones. */
const view = (name: string, source: string) =>
  picture(source, { name, width: 1080, height: 2400, y: 1200 - RAISED, components: { Sprite: { mode: 'cover' } } });

const page = (index: number): NodeData => ({ name: `pageNode_${index}`, rotation: (index - 2) * 60 });

/** The heroes' ground reaches this far below the horizon. */
const GROUND = 550;

const wheel: NodeData = {
  name: 'rotateNode',
  y: GROUND - SIZE.wheel,
  children: [{ name: 'cloud' }, page(1), page(2), page(3), { name: 'role', z: 4 }],
};

/** Where duels are fought without leaving home. */
const fight: NodeData = {
  name: 'fight',
  active: false,
  children: [
    view('sports', 'texture/pve_bg2'),
    view('sky', 'texture/pve_bg1'),
    { name: 'road' },
    {
      name: 'scene',
      y: 300,
      children: [
        { name: 'p1', x: -270 },
        { name: 'p2', x: 270 },
        { name: 'pet11', x: -440, y: -60 },
        { name: 'pet12', x: -420, y: 260 },
        { name: 'pet21', x: 440, y: -60 },
        { name: 'pet22', x: 420, y: 260 },
      ],
    },
  ],
};

/** The world at home. */
const home: NodeData = {
  name: 'HostScene',
  components: {
    Align: { centerX: 0, bottom: RAISED, toWindow: true },
    SkyTextures: { textures: [1, 3, 4].map((sky) => ({ $frame: `texture/sky_${sky}` })) },
  },
  children: [view('Sky', 'texture/sky_3'), view('Sky_0', 'texture/sky_3'), wheel, fight],
};

export default home;
