import { placeOnWheel } from './page.parts';

export default placeOnWheel({
  far: 'texture/far_mine',
  road: 'texture/road1',
  near: 60,
  building: 'zhuabuhaoyou',
  sunk: 130,
  things: [
    ['lamp', -400, 20, 1.3],
    ['minecart', 400, 90, 1.5],
    ['crate', -370, 130, 1.2],
  ],
});
