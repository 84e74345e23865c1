import { placeOnWheel } from './pageLayout';

export default placeOnWheel({
  far: 'texture/far_shop',
  road: 'texture/road_3',
  building: 'shangdian',
  npc: { name: 'shenmishangren', label: 'TID_SALESMAN' },
});
