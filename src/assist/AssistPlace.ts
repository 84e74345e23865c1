import { iconByQuality } from '../core/tables/DataCenter';
import { format, get } from '../core/texts/LocalizeService';
import { burst, cheer } from '../core/widgets/burst';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { Component, type Label, type Node } from '../engine';
import { powers } from '../hero/PowersVector';
import { valuesByPet } from '../pets/PetBase';
import { PetMan } from '../pets/PetMan';
import { showGrowth } from '../pets/showPet';
import { AssistSystem } from './AssistSystem';
import type { PetHelpRow } from './PetHelp';
import { polishPrice } from './rules';

/** One place from which a pet helps: who sits there, what it brings, and how it can be made better. */
export class AssistPlace extends Component {
  open!: Node;
  pet!: { node: Node; q: Node; head: Node; gd: Node; plus: Node; burst: Node };
  put!: Node;
  change!: Node;
  info!: Node;
  addInfo!: Label;
  /** In the order of the properties' ids. */
  v!: Label[];
  prop!: Label;
  add!: Label;
  polish!: { node: Node; gemIcon: Node; flushText: Label; red: Node };
  max!: Node;
  lock!: { node: Node; lockText: Label };

  show({ id, lv }: PetHelpRow) {
    const slot = AssistSystem.share().getById(id);
    this.node.tag = id;
    this.open.active = !!slot;
    this.lock.node.active = !slot;
    this.lock.lockText.text = format('DUNGEON_TIP_3', lv);
    if (!slot) return;
    loadSpriteFrameAtlas('texture/texture2', iconByQuality(slot.gd), awaitPicture(this.pet.q));
    this.prop.text = slot.props.map((bonus) => get(`TID_PROP_${bonus.id}`)).join('\n');
    this.add.text = slot.props.map((bonus) => `+${bonus.nm}`).join('\n');
    this.showPet(slot.pid, slot.per);
    this.showPolish();
  }

  private showPet(id: number, per: number) {
    const pet = PetMan.share().dataByPetId(id);
    const { head, gd, plus } = this.pet;
    head.active = gd.active = this.change.active = !!pet;
    plus.active = this.put.active = !pet;
    this.addInfo.text = format('PET_ASSIST_ADD_INFO', per);
    this.info.opacity = pet ? 255 : 130;
    const values = pet && valuesByPet(pet);
    const ids = powers.map((power) => power.id).sort((a, b) => a - b);
    for (const [index, property] of ids.entries()) {
      const value = Math.floor(((values?.[property] ?? 0) * per) / 100);
      this.v[index]!.text = Utils.share().formatnumberthousands(value);
    }
    if (!pet) return;
    loadSpriteFrameAtlas('texture/Pet', String(id), awaitPicture(head));
    showGrowth(gd, id);
  }

  /** Called for all places, since free polishes are counted together. */
  showPolish() {
    const assist = AssistSystem.share();
    const { gd = 0 } = assist.getById(this.node.tag) ?? {};
    const { node, gemIcon, flushText, red } = this.polish;
    const isFree = assist.isFree();
    node.active = gd < assist.max();
    this.max.active = !node.active;
    gemIcon.active = !isFree;
    red.active = isFree;
    flushText.text = isFree ? get('PET_ASSIST_POLISH_FREE') : format('PET_ASSIST_POLISH_BUY', polishPrice(gd));
    flushText.node.x = isFree ? 0 : 26;
  }

  /** The place was improved. */
  rejoice(...parts: readonly Node[]) {
    burst(this.pet.burst);
    for (const part of parts) cheer(part);
  }
}
