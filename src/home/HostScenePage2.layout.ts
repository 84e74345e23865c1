import { placeOnWheel } from './page.parts';

export default placeOnWheel({
  far: 'texture/far_arena',
  road: 'texture/road_5',
  building: 'jingjichang',
  things: [
    ['lamp', -400, 40, 1.3],
    ['barrel', 400, 90, 1.2],
  ],
});
