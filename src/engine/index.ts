export * from './actions';
export {
  type AssetType,
  type AssetTypes,
  assetsInMemory,
  assetsSettled,
  holdAsset,
  loadAsset,
  loadedAsset,
  releaseAsset,
} from './assets';
export { Component, type ComponentClass, nameOf, registerComponents } from './component';
export { DESIGN, director } from './director';
export { BitmapFont } from './font';
export { SpriteAtlas, SpriteFrame } from './frames';
export { Node, type Size, type TouchHandler, type TouchType, type Vec } from './node';
export {
  type ComponentTypes,
  cloneNode,
  instantiate,
  type NodeData,
  Prefab,
  type Properties,
  type Ref,
} from './prefab';
export { Skeleton, SkeletonSource } from './skeleton';
export { playEffect, playMusic, SoundClip, setVolumes, stopMusic } from './sound';
export { startEngine } from './start';
export { dispatch, nodeAt, TouchEvent, touchCancel, touchEnd, touchMove, touchStart } from './touch';
export * from './widgets';
