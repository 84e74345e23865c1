import { Align, Component, director, Layout, type Node, ScrollView } from '../../engine';

/** Kept free above and below a popup; the banner stands out into it. */
const AIR = 210;
/** A content that is no higher is empty. */
const NOTHING = 40;

/**
 * A list in a popup: as high as what it holds, as long as the window has room for the popup. One with pages of different
 * heights `keeps` its upper edge.
 */
export class GrowingList extends Component {
  /** Its height when it holds little or nothing. */
  least = 0;
  /** Height that must stay free besides, for what hangs below the popup or is to be seen beside it. */
  free = 0;

  override update() {
    const { node, least, free } = this;
    const content = this.getComponent(ScrollView)?.content;
    if (!content) return;
    const held = content.height > NOTHING ? content.height : 0;
    const room = director.height - director.top - AIR - free - (popupOf(node).height - node.height);
    const height = Math.round(Math.min(room, Math.max(least, held)));
    if (height === node.height) return;
    node.height = height;
    content.parent?.getComponent(Align)?.apply();
  }
}

/** The outermost node around it that grows with its content. */
function popupOf(node: Node) {
  let popup = node;
  while (popup.parent?.getComponent(Layout)?.fits) popup = popup.parent;
  return popup;
}

declare module '../../engine/prefab' {
  interface ComponentTypes {
    GrowingList: GrowingList;
  }
}
