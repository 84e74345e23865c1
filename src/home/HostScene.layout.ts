import { picture } from '../../resources/kit';
import type { NodeData } from '../engine';

/** From the ground that the heroes stand on down to the middle of the wheel. */
const RADIUS = 1000;

const sky = (name: string) => picture('texture/sky_3', { name, width: 1080, height: 2400, y: 900 });

const page = (index: number): NodeData => ({ name: `pageNode_${index}`, rotation: (index - 2) * 60 });

const wheel: NodeData = {
  name: 'rotateNode',
  y: -RADIUS,
  children: [{ name: 'cloud' }, page(1), page(2), page(3), { name: 'role', z: 4 }],
};

/** Where duels are fought without leaving home. */
const fight: NodeData = {
  name: 'fight',
  active: false,
  children: [
    picture('texture/pve_bg1', { name: 'sports', width: 1080, height: 1920, y: 780 }),
    picture('texture/sky_1', { name: 'sky', width: 1080, height: 2400, y: 900 }),
    picture('texture/road_2', { name: 'road', y: 100 }),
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

/** The world at home. Its middle stands near the lower edge of the window, so that every phone shows the ground. */
const home: NodeData = {
  name: 'HostScene',
  components: { Align: { centerX: 0, bottom: 180, toWindow: true } },
  children: [sky('Sky'), sky('Sky_0'), wheel, fight],
};

export default home;
