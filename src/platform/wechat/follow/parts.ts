import type { HostPicture } from '../../../host/host';
import type { Node } from '../../canvas/Node';
import type { Stage } from '../../canvas/Stage';

/** A page of the panel, hidden at first. A tap beside its content calls `leave`. */
export function newPage(stage: Stage, leave: () => void) {
  const { width, height, scale } = stage;
  const page = new stage.Node({ visible: false });
  const shade = new stage.React({ width: width / scale, height: height / scale, fillStyle: 'rgba(0,0,0,.8)' });
  shade.on('tap', leave);
  stage.addChild(page);
  page.addChild(shade);
  return page;
}

/** A picture that the panel has loaded before. */
export const pictureAt = (stage: Stage, url: string) => stage.loader.getRes(url) as HostPicture;

interface Place {
  url: string;
  x?: number;
  y?: number;
  /** Wider pictures are shrunk to this width. */
  widest?: number;
}

export function addPicture(parent: Node, stage: Stage, { url, x, y, widest = Number.POSITIVE_INFINITY }: Place) {
  const texture = pictureAt(stage, url);
  const scale = Math.min(1, widest / texture.width);
  const size = { width: texture.width * scale, height: texture.height * scale };
  const sprite = new stage.Sprite({ x, y, ...size, texture });
  parent.addChild(sprite);
  return sprite;
}
