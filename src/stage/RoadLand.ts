import { awaitPicture, loadSpriteFrame } from '../core/zorv';
import { Component, loadedAsset, type Node, Sprite } from '../engine';
import { chapterOf } from './Chapters';
import { ScrollMapMan } from './ScrollMapMan';

/** Lets the road lead through the land of its chapter. */
export class RoadLand extends Component {
  /** Each is named like its pictures. */
  layers: readonly Node[] = [];

  override onLoad() {
    this.show();
  }

  show() {
    const chapter = chapterOf(ScrollMapMan.share().nextStageData().id);
    for (const layer of this.layers) {
      const path = `texture/walk_${layer.name}_${chapter}`;
      const ready = loadedAsset('frame', path);
      if (ready) layer.getComponent(Sprite)!.frame = ready;
      else loadSpriteFrame(path, awaitPicture(layer));
    }
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    RoadLand: RoadLand;
  }
}
