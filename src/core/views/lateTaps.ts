import { BlockInput, Node } from '../../engine';
import { host } from '../../host/host';
import { ZIndex } from './ZIndex';

/** Milliseconds in which a finger that has seen the cross may still come down. */
const LATE = 350;

/** Where the cross of a closing screen was, taps are meant for it a little longer, and not for what lies below. */
export function catchLateTaps(screen: Node) {
  const cross = screen.at('back.root.quit');
  const layer = screen.parent;
  if (!cross?.live || !layer) return;
  const shield = layer.addChild(new Node('lateTaps'), ZIndex.StoryzIndex);
  shield.setSize(cross.width, cross.height);
  const { x, y } = layer.toLocal(cross.toWorld());
  shield.setPosition(x, y);
  shield.addComponent(BlockInput);
  host.after(LATE, () => shield.valid && shield.destroy());
}
