import { loadSpriteFrame, randomInt } from '../core/zorv';
import { Node, Sprite, type Vec } from '../engine';

interface Field extends Vec {
  width: number;
  height: number;
}

/** Clouds scattered around a centre, or over a field. */
export class CloudControl {
  private clouds: Node[] = [];

  create(parent: Node, centre: Vec, field?: Field) {
    const count = field ? 6 : 9;
    for (let i = 0; i < count; i++) {
      const size = randomInt(1, 4);
      const place = field
        ? { x: field.x + randomInt(0, field.width), y: field.y + randomInt(0, field.height) }
        : { x: centre.x, y: (randomInt(20, 25) * centre.y) / 10 };
      const cloud = parent.addChild(new Node());
      // Around a centre, each cloud has a node of its own that is turned by a random angle.
      if (!field) cloud.rotation = randomInt(0, 361);
      addSprite(cloud, place, size * (field ? 0.25 : 0.4));
      this.clouds.push(cloud);
    }
  }

  destroy() {
    for (const cloud of this.clouds) cloud.destroy();
    this.clouds = [];
  }
}

function addSprite(cloud: Node, place: Vec, scale: number) {
  loadSpriteFrame(`texture/cloud_${randomInt(1, 3)}`, (frame) => {
    if (!cloud.valid) return;
    const node = cloud.addChild(new Node());
    node.setPosition(place.x, place.y);
    node.scale = scale;
    node.addComponent(Sprite, { frame, ownSize: true });
  });
}
