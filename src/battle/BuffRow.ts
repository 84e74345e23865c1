import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { copyOf, type Label, type Node, runAction, scaleTo, sequence } from '../engine';
import type { Buff } from './Buff';

const PICTURES = {
  status_strong: 'buff1',
  status_stunned: 'buff2',
  status_poison: 'buff3',
  status_shielded: 'buff4',
  status_blind: 'buff5',
} as const;

const nameOfSkill = (uid: number) => `petskill${uid}`;

/** What acts on a fighter: how many at a time, and for how many rounds. */
export interface Sign {
  node: Node;
  num: Label;
  time: Label;
}

/** The signs of what acts on one side. */
export class BuffRow {
  private signs: Sign[] = [];

  constructor(
    private readonly row: Node,
    private readonly template: Sign,
  ) {}

  add(buff: Buff) {
    const { node } = this.insert(buff.name(), 'texture/texture2', PICTURES[buff.name()]);
    this.show(buff);
    runAction(node, sequence(scaleTo(1.5, 1.5), scaleTo(0.5, 1)));
  }

  /** How many there are, and for how many rounds. */
  show(buff: Buff) {
    const sign = this.find(buff.name());
    if (!sign) return;
    const count = buff.count();
    sign.num.text = count > 1 ? String(count) : '';
    sign.time.text = String(buff.time());
  }

  remove(name: string) {
    const gone = this.find(name);
    gone?.node.destroy();
    this.signs = this.signs.filter((sign) => sign !== gone);
  }
  clear() {
    this.row.destroyAllChildren();
    this.signs = [];
  }

  /** What pets can do for their hero at any time. */
  addSkill(id: number, uid: number) {
    const sign = this.insert(nameOfSkill(uid), 'texture/PetSkill', String(id));
    sign.num.node.active = sign.time.node.active = false;
  }
  removeSkill(uid: number) {
    this.remove(nameOfSkill(uid));
  }

  private find(name: string) {
    return this.signs.find(({ node }) => node.name === name);
  }

  private insert(name: string, atlas: string, picture: string) {
    const sign = copyOf(this.template);
    const { node } = sign;
    node.name = name;
    node.active = true;
    this.row.addChild(node);
    this.signs.push(sign);
    loadSpriteFrameAtlas(atlas, picture, awaitPicture(node));
    return sign;
  }
}
