import { choiceBy } from '../core/tables/Id';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import type { Node, TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';

const HEADS = 6;

/** The player chooses one of the built-in heads. */
export class SettingHeadView extends Popup {
  headSetting!: { node: Node; light: Node };
  private mSelectHeadId = 1;

  /** The player's head. Without a chosen one it follows from his id, unless `none` says which it is. */
  private headBy(none?: number) {
    const user = UserSystem.share().hostUser();
    const head = user?.contentBy(game.User_base.head) ?? 0;
    if (head >= 1 && head <= HEADS) return head;
    return (head === 0 && none) || choiceBy(user?.contentBy(game.User_base.id) ?? 0, HEADS) + 1;
  }

  override start() {
    this.select(this.headBy(1));
  }

  private select(head: number) {
    this.mSelectHeadId = head;
    const { node, light } = this.headSetting;
    const picture = node.children[head - 1]!;
    light.setPosition(picture.x, picture.y);
  }

  onHeadSettingImageClick({ currentTarget }: TouchEvent) {
    this.select(Number(currentTarget.name));
  }

  onHeadSettingQuitClick() {
    const head = this.mSelectHeadId;
    if (head === this.headBy()) return this.close();
    NetProtocol.share().uploadUserHead(head, (_, reply) => {
      if (!ok(reply)) return;
      UserSystem.share().hostUser()?.setContentBy(game.User_base.head, head);
      this.close();
    });
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    SettingHeadView: undefined;
  }
}
