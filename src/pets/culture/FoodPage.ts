import { deedDone } from '../../core/room';
import { ExchangeType } from '../../core/tables/Enum';
import { Item } from '../../core/tables/Item';
import { format, get } from '../../core/texts/LocalizeService';
import { game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import { cheer } from '../../core/widgets/burst';
import type { ListView } from '../../core/widgets/ListView';
import { type ItemSlot, showItem } from '../../core/widgets/showItem';
import { Component, type Label, type TouchEvent } from '../../engine';
import { NetProtocol } from '../../net/NetProtocol';
import { PetMan } from '../PetMan';
import { FOOD, feedObstacles } from '../rules';
import { PetPage, type RaiseButton, say } from './PetPage';

const OFFERS: Readonly<Record<number, number>> = {
  3301: ExchangeType.foodPrimary,
  3302: ExchangeType.foodMiddle,
  3303: ExchangeType.foodSenior,
  3304: ExchangeType.foodSuper,
};

/** One kind of food. */
export class FoodRow extends Component {
  icon!: { slot: ItemSlot; name: Label; desc: Label };
  btnDone!: RaiseButton;
  btnDall!: RaiseButton;

  show(id: number, count: number, tasty: boolean) {
    const { slot, name, desc } = this.icon;
    this.node.tag = id;
    showItem(slot, { id, nm: count });
    name.text = get(`TID_ITEM_${id}`);
    desc.text = format('TID_PET_FEED_DESC', Item.rows[id]?.val ?? 0);
    this.btnDone.red.active = this.btnDall.red.active = tasty;
  }
}

/** Feeds the pet. */
export class FoodPage extends PetPage {
  scrollView!: ListView;
  templete!: FoodRow;

  private readonly foods = Object.values(Item.rows).flatMap(({ id, bag }) => (bag === FOOD ? id : []));

  override onLoad() {
    this.scrollView.show(this.foods, this.templete, (row, food, index) => {
      row.node.name = `cell${index}`;
      this.fill(row, food);
    });
  }

  protected draw() {
    this.scrollView.refill();
  }

  private fill(row: FoodRow, food: number) {
    const means = PetMan.share().means();
    const { pet } = this;
    row.show(food, means.items[food] ?? 0, !!pet && !feedObstacles(pet, means, food).length);
  }

  explain({ currentTarget }: TouchEvent) {
    const { tag } = currentTarget.parent!.parent!;
    ViewMan.share().showTipsView(tag, currentTarget);
  }

  feed({ currentTarget }: TouchEvent, most: number) {
    const row = currentTarget.parent!;
    const food = row.tag;
    this.ask(
      (pet) => feedObstacles(pet, PetMan.share().means(), food).slice(0, 1),
      {
        last: say('TID_PET_LV_MAX_TITLE'),
        level: say('TID_PET_GD_CASTLE_LESS'),
        items: () => {
          game.toast?.show('TID_PET_PROP_LESS');
          ViewMan.share().pushView('ExchangeView', { id: OFFERS[food]! });
        },
      },
      ({ id }, answered) => NetProtocol.share().petUpLv(id, food, most, answered),
      () => {
        game.toast?.show('TID_PET_FEED_DONE');
        cheer(row.getComponent(FoodRow)!.icon.slot.node);
        deedDone();
      },
    );
  }
}
