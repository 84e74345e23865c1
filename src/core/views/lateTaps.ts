import { BlockInput, Node } from '../../engine';
import { host } from '../../host/host';
import { ZIndex } from './ZIndex';

/** Milliseconds after the closing of a screen in which a tap may still be meant for its cross. */
const LATE = 350;

/** Catches taps where the cross of a closing screen was a little longer: they are not meant for what lies below. */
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
