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

/** The sign of one kind of buff: its picture, the number of buffs, and the rounds left. */
export interface Sign {
  node: Node;
  num: Label;
  time: Label;
}

/** The row of buff signs of one side. */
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

  /** Updates the number and the rounds on the sign of a buff. */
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

  /** Adds the sign of a pet's lasting skill, which has neither a number nor rounds. */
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
