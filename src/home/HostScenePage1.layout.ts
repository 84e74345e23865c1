import { placeOnWheel } from './pageLayout';

export default placeOnWheel({ far: 'texture/far_mine', road: 'texture/road1', building: 'zhuabuhaoyou' });
