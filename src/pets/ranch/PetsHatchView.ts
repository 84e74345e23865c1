import { Item } from '../../core/tables/Item';
import { get } from '../../core/texts/LocalizeService';
import { game } from '../../core/views/game';
import { Screen } from '../../core/views/Screen';
import { ViewMan } from '../../core/views/ViewMan';
import type { Strip } from '../../core/widgets/Strip';
import { type ItemSlot, showItem, timesText } from '../../core/widgets/showItem';
import { bindNodeLongTouchEvent } from '../../core/zorv';
import { Component, type Label, type Node } from '../../engine';
import { OneByOne } from '../../net/OneByOne';
import { UserSystem } from '../../net/UserSystem';
import { Hatching } from '../Hatching';

/** Items of this group hatch. */
const EGGS = 13;
/** Seconds after which a touch explains the egg. */
const LONG = 0.3;

/** An egg in the bag. */
export class EggIcon extends Component {
  slot!: ItemSlot;
  name!: Label;
}

/** Lets the player choose the egg that goes into the nest. */
export class PetsHatchView extends Screen {
  top!: Strip;
  eggIcon!: EggIcon;
  empty!: Node;

  private readonly oneByOne = new OneByOne();

  private get bag() {
    return UserSystem.share().hostUser()?.mItems ?? {};
  }

  override onLoad() {
    const eggs = Object.keys(this.bag).map(Number);
    const shown = eggs.filter((id) => Item.rows[id]?.bag === EGGS && this.bag[id]! > 0).sort((a, b) => a - b);
    this.empty.active = !shown.length;
    this.top.node.active = !!shown.length;
    this.top.scrollview.show(shown, this.eggIcon, ({ node, slot, name }, id) => {
      showItem(slot, { id, nm: this.bag[id]! }, timesText);
      name.text = get(`TID_ITEM_${id}`);
      const explain = () => Item.rows[id] && ViewMan.share().showTipsView(id, node);
      bindNodeLongTouchEvent(node, () => this.hatch(id), null, null, null, 'click', explain, LONG);
    });
  }

  private hatch(egg: number) {
    this.oneByOne.ask(() => {
      if (!this.bag[egg]) return void game.toast?.show('TID_PET_HATCH_LESS');
      const hatching = Hatching.share();
      const call = hatching.beginPetBorn(egg, () => this.begun());
      call.ended((done) => done || hatching.petBorInfo(() => hatching.getHatchingPetID() && this.close()));
      return call;
    });
  }

  private begun() {
    this.close();
    game.toast?.show('TID_PET_HATCH_WAIT');
  }
}
