import { placeOnWheel } from './page.parts';

export default placeOnWheel({
  far: 'texture/far_shop',
  road: 'texture/road_3',
  building: 'shangdian',
  things: [
    ['lamp', 410, 10, 1.3],
    ['gifts', 370, 120, 1.5],
  ],
  npc: { name: 'shenmishangren', label: 'TID_SALESMAN' },
});
