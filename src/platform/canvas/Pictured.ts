import type { HostPicture } from '../../host/host';
import { load, type Resource } from './Loader';
import { Node, type NodeOptions } from './Node';

export interface PicturedOptions extends NodeOptions {
  texture?: HostPicture;
  /** The address of the picture, instead of the picture itself. */
  url?: string;
}

/** A node that has a picture, or gets one. */
export abstract class Pictured extends Node {
  texture: HostPicture | null;
  url = '';

  constructor({ texture, url, ...others }: PicturedOptions) {
    super(others);
    this.texture = texture ?? null;
    if (url) this.load(url);
  }

  /** Loads another picture; until then the node has none. */
  load(url: string) {
    this.url = url;
    this.texture = null;
    const show = (picture: Resource) => {
      if (this.url !== url || !('width' in picture)) return;
      this.texture = picture;
      this.stage?.draw();
    };
    load(url).then(show, () => {});
  }
}
