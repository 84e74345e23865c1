import type { Id } from '../core/tables/Id';
import { getFormatString } from '../core/texts/TimeFormat';
import { awaitPicture, loadSpriteFrameAtlas, loadURLAvatar } from '../core/zorv';
import { Component, type Label, type Node } from '../engine';
import { ABOVE, BELOW, PADDING, roomFor } from './lineSize';

/** The paper of a line. */
export const [PLAIN, OWN, GOLD] = ['138', 'u72', 'u75'] as const;

interface Side {
  node: Node;
  head: Node;
  name: Label;
  lv: Label;
  bubble: Node;
  text: Label;
  /** Sits on distinguished lines. */
  dog: Node;
}

/** A line of a chat, and who has written it. */
export interface Said {
  isOwn: boolean;
  id: Id;
  name: string;
  /** The address of his picture. */
  hul: string;
  words: string;
  /** When, by the server's clock. */
  time?: number;
  isSpecial?: boolean;
}

/** A line of a chat: others stand on the left, the player on the right. Markup in it is shown as plain text. */
export class ChatLine extends Component {
  them!: Side;
  me!: Side;

  show({ isOwn, id, name, hul, words, time, isSpecial = false }: Said) {
    const side = isOwn ? this.me : this.them;
    this.them.node.active = !isOwn;
    this.me.node.active = isOwn;
    loadURLAvatar(side.head, hul, side.head.width, side.head.height, id);
    side.name.text = name;
    side.lv.text = time ? getFormatString(time) : '';
    side.dog.active = isSpecial;
    loadSpriteFrameAtlas('texture/texture2', isSpecial ? GOLD : isOwn ? OWN : PLAIN, awaitPicture(side.bubble));
    const { width, height } = this.write(side.text, words);
    side.bubble.setSize(width + 2 * PADDING.x, height + 2 * PADDING.y);
    // Beside the words, at their far end.
    side.dog.setPosition((isOwn ? -1 : 1) * (side.bubble.width + 40), 38 - side.bubble.height);
  }

  /** The height of a line with these words. */
  heightOf(words: string) {
    return this.write(this.them.text, words).height + ABOVE + 2 * PADDING.y + BELOW;
  }

  /** As wide as the words, and wrapped when they are long. */
  private write(label: Label, words: string) {
    const room = roomFor(this.node.width);
    label.overflow = 'grow';
    label.text = words || ' ';
    if (label.node.width > room) {
      label.overflow = 'wrap';
      label.node.width = room;
      // Lines are broken evenly, so even the longest can be narrower than the room.
      label.node.width = Math.ceil(label.lineWidth) + 1;
    }
    return { width: label.node.width, height: label.node.height };
  }
}
