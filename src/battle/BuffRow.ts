import { awaitPicture, loadSpriteFrameAtlas, setActive, setText } from '../core/zorv';
import { cloneNode, type Node, runAction, scaleTo, sequence } from '../engine';
import type { Buff } from './Buff';

const PICTURES = {
  status_strong: 'buff1',
  status_stunned: 'buff2',
  status_poison: 'buff3',
  status_shielded: 'buff4',
  status_blind: 'buff5',
} as const;

/** Longer than any fight: such a buff says no number. */
const ENDLESS = 100;

const nameOfSkill = (uid: number) => `petskill${uid}`;

/** The signs of what acts on one side. */
export class BuffRow {
  constructor(
    private readonly row: Node,
    private readonly template: Node,
  ) {}

  add(buff: Buff) {
    const sign = this.insert(buff.name(), 'texture/texture2', PICTURES[buff.name()]);
    this.show(buff);
    runAction(sign, sequence(scaleTo(0.15, 1.5), scaleTo(0.25, 1)));
  }

  /** How many there are, and for how many rounds. */
  show(buff: Buff) {
    const sign = this.row.child(buff.name());
    if (!sign) return;
    const [count, time] = [buff.count(), buff.time()];
    setText(sign, 'num', count > 1 ? String(count) : '');
    setText(sign, 'time', time < ENDLESS ? String(time) : '');
  }

  remove(name: string) {
    this.row.child(name)?.destroy();
  }
  clear() {
    this.row.destroyAllChildren();
  }

  /** What pets can do for their hero at any time. */
  addSkill(id: number, uid: number) {
    const sign = this.insert(nameOfSkill(uid), 'texture/PetSkill', String(id));
    setActive(sign, 'num', false);
    setActive(sign, 'time', false);
  }
  removeSkill(uid: number) {
    this.remove(nameOfSkill(uid));
  }

  private insert(name: string, atlas: string, picture: string) {
    const sign = cloneNode(this.template);
    sign.name = name;
    sign.active = true;
    this.row.addChild(sign);
    loadSpriteFrameAtlas(atlas, picture, awaitPicture(sign));
    return sign;
  }
}
