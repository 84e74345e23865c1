import { backdrop, edges } from '../../resources/kit';
import type { NodeData } from '../engine';
import { air, farLand, foreground, heaven, road } from '../stage/landscape.parts';

/** How far the ground extends beyond the window, so that no gap shows when it shakes. */
const MARGIN = -30;

/** The land along the road, enlarged. */
const land: NodeData = {
  name: 'land',
  scale: 1.45,
  children: [
    ...farLand(0),
    { name: 'stronghold', x: 170, y: -50, components: { Skeleton: {} } },
    road(0),
    air(60),
    foreground({ components: { Align: { bottom: MARGIN, toWindow: true } } }),
  ],
};

/** The backdrop of fights on the road. `Landscape` chooses the pictures of the region. */
export const country = backdrop('texture/pve_bg1', {
  name: 'bg',
  components: { ...edges({ left: MARGIN, right: MARGIN, top: MARGIN, bottom: MARGIN }) },
  children: [...heaven(0, { x: 330, y: 660 }), land],
});
