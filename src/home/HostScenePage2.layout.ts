import { placeOnWheel } from './pageLayout';

export default placeOnWheel({ far: 'texture/far_arena', road: 'texture/road_5', building: 'jingjichang' });
