import { awaitPicture, loadSpriteFrame } from '../core/zorv';
import { Component, loadedAsset, type Node, Sprite } from '../engine';
import { chapterOf } from './Chapters';
import { ScrollMapMan } from './ScrollMapMan';

/** Lets the road lead through the land of its chapter. */
export class RoadLand extends Component {
  background!: Node;
  scenery!: Node;
  road!: Node;
  foreground!: Node;

  override onLoad() {
    this.show();
  }

  show() {
    const chapter = chapterOf(ScrollMapMan.share().nextStageData().id);
    // Each is named like its pictures.
    for (const layer of [this.background, this.scenery, this.road, this.foreground]) {
      const path = `texture/walk_${layer.name}_${chapter}`;
      const ready = loadedAsset('frame', path);
      if (ready) layer.getComponent(Sprite)!.frame = ready;
      else loadSpriteFrame(path, awaitPicture(layer));
    }
  }
}
