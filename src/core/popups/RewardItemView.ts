import { Animation, Component, type Node, ScrollView, Toggle } from '../../engine';
import { zorvPlatform } from '../app/zorvPlatform';
import { features, isLed } from '../features';
import {
  iconByActiveId,
  iconByExp,
  iconByGem,
  iconByGold,
  iconByItem,
  iconByPropsReward,
  iconByQuality,
  iconByVit,
} from '../tables/DataCenter';
import { Item } from '../tables/Item';
import type { ItemAmount } from '../tables/ItemAmount';
import { get } from '../texts/LocalizeService';
import { game } from '../views/game';
import { type ViewComponent, ViewMan } from '../views/ViewMan';
import { cellsFor } from '../widgets/cells';
import { awaitPicture, loadSpriteFrameAtlas, seekNode, setActive, setText } from '../zorv';
import { Utils } from '../zorv/Utils';

/** With `rtp` it is a pet: `id` its pet id. */
export interface Reward {
  id: ItemAmount['id'] | 'activity2';
  nm: number;
  rtp?: unknown;
}
export interface RewardData {
  items: readonly Reward[];
  /** Offers to share the event under this id. */
  share?: number;
  /** Once the player has taken them. */
  popCallback?: () => void;
}

interface Look {
  name: string;
  icon: string;
  quality: number;
}
const look = (name: string, icon: string, quality = 3): Look => ({ name, icon, quality });
const point = (id: number) => look(`TID_PROP_${id}`, iconByPropsReward(id));

/** What is received without being an item of the bag. */
const VIRTUAL: Readonly<Record<string, Look>> = {
  1: look('TID_GOLD', iconByGold(), 2),
  2: look('TID_GEM', iconByGem(), 4),
  3: look('TID_EXP', iconByExp()),
  5: look('TID_VIT', iconByVit()),
  6: point(1),
  7: point(2),
  8: point(3),
  9: look('TID_ITEM_9', iconByExp()),
  10: point(5),
  activity2: look('TID_RECHARGE_WEIXIN_MONTH', iconByActiveId(2), 5),
};

const lookOf = (id: Reward['id']) => VIRTUAL[id] ?? look(`TID_ITEM_${id}`, iconByItem(id), Item.rows[id]?.quality);

/** The friends' box of a received pet shares under this id. */
const SHARE_PET = 12;
/** A figure that does not load must not keep the player here. */
const LONGEST_WAIT = 3;
/** From here on the row scrolls. */
const SCROLLS = 4;

/** Shows what the player has received, and lets it be taken. */
export class RewardItemView extends Component implements ViewComponent<RewardData> {
  /** The red dot that may change with what comes in. */
  static mBadgeId: number | undefined;

  readonly isMoment = true;
  private data: RewardData = { items: [] };
  /** A pet is still on its way. */
  private waits = false;
  private taken = false;

  setViewPreData(data: RewardData) {
    this.data = data;
  }

  override onLoad() {
    const { root } = this;
    const { items, share = 0 } = this.data;
    const shares = share > 0 && zorvPlatform.isSupportShare();
    setActive(root, 'get', !shares);
    setActive(root, 'share', shares);
    setActive(root, 'quit', shares);
    setText(root, 'share.1', get(`TID_SHARE_${share}`));
    const pets = items.some(({ rtp }) => rtp) && zorvPlatform.isSupportShare();
    setActive(root, 'ck', pets);
    setActive(root, 'p', pets);
    this.fill(items);
  }

  override start() {
    const { mBadgeId } = RewardItemView;
    if (mBadgeId !== undefined) features.Badge?.().notifyBadgeChanged(mBadgeId);
    if (isLed()) features.Tutorial?.().startNextStep();
    const rays = seekNode('back.rays', this.node)?.getComponent(Animation);
    rays?.play('animation0', { onEnd: (ended) => ended && rays.play('animation1') });
  }

  private get root() {
    return seekNode('back.root', this.node) as Node;
  }

  private fill(items: readonly Reward[]) {
    const row = seekNode('scrollView.view.items', this.root);
    if (!row) return;
    for (const [index, cell] of cellsFor(row, items.length, 'icon_').entries()) {
      const reward = items[index] as Reward;
      if (reward.rtp) this.showPet(cell, reward);
      else this.showItem(cell, reward);
    }
    const scroll = seekNode('scrollView', this.root)?.getComponent(ScrollView);
    if (scroll) scroll.horizontal = items.length >= SCROLLS;
    if (items.length < SCROLLS) row.x = -row.width / 2;
  }

  private showItem(cell: Node, { id, nm }: Reward) {
    const { name, icon, quality } = lookOf(id);
    setText(cell, 'name', `${get(name)}X${nm}`);
    const picture = seekNode('icon', cell);
    if (!picture) return;
    if (id === 'activity2') loadSpriteFrameAtlas('texture/activity', icon, awaitPicture(picture));
    else Utils.share().changeTextureByImage(picture, icon);
    this.showFrame(cell, 'quality', 'texture/texture2', iconByQuality(quality));
  }

  private showPet(cell: Node, { id, nm }: Reward) {
    const pet = Number(id);
    const pets = features.PetBase?.();
    const holder = seekNode('icon', cell);
    if (!pets || !holder) return;
    setText(cell, 'name', `${get(pets.nameByPet(pet))}X${nm}`);
    const grow = pets.dataBy(pet)?.grow;
    if (grow) this.showFrame(cell, 'gd', 'texture/pet/star', grow.toLowerCase());
    holder.destroyAllChildren();
    this.waits = true;
    const ready = () => {
      this.waits = false;
    };
    this.scheduleOnce(ready, LONGEST_WAIT);
    pets.loadDisplay(pet, holder, 1, () => holder.valid, ready);
  }

  private showFrame(cell: Node, child: string, atlas: string, frame: string) {
    const node = seekNode(child, cell);
    if (node) loadSpriteFrameAtlas(atlas, frame, awaitPicture(node));
  }

  // Taps

  get() {
    if (this.waits) return;
    const box = seekNode('ck', this.root);
    if (box?.active && box.getComponent(Toggle)?.checked) zorvPlatform.shareById(SHARE_PET, null, true);
    this.take();
  }

  share() {
    if (this.waits) return;
    zorvPlatform.shareById(this.data.share ?? 0, null, true);
    this.take();
  }

  take() {
    if (this.waits || this.taken) return;
    this.taken = true;
    game.toast?.show('TID_RECEIVE_SUCCESS');
    this.data.popCallback?.();
    ViewMan.share().popView(this.node);
  }
}

declare module '../views/ViewMan' {
  interface Views {
    RewardItemView: RewardData;
  }
}
declare module '../../engine/prefab' {
  interface ComponentTypes {
    RewardItemView: RewardItemView;
  }
}
