import type { ItemAmount } from '../core/tables/ItemAmount';
import { get } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { evenRows, popUp, type RewardSlot } from '../core/widgets/RewardSlot';
import { seekNode } from '../core/zorv';
import {
  Align,
  Animation,
  call,
  copyOf,
  delay,
  easeIn,
  type Label,
  moveTo,
  type Node,
  parallel,
  runAction,
  scaleTo,
  sequence,
} from '../engine';
import type { DispatchSlot } from '../net/operations/adventure';
import type { AdventurePlace } from './AdventurePlace';
import { Companion } from './AdventureTask';
import { showGain } from './face';

const TICKET = 2008;
/** So many stand side by side. */
const COLUMNS = 4;
/** Seconds in which the player sees that the ticket has arrived. */
const REST = 2;

export interface AdventureReward {
  /** 0 is experience for a title. */
  items: readonly ItemAmount[];
  succ: boolean;
  /** Where it was, and who has been there. */
  place: { kind: number; who: readonly DispatchSlot[] };
  /** Runs when the popup closes, in whatever way. */
  callFunc: () => void;
}

/** What an adventure has brought. A lottery ticket flies to the machine that takes it. */
export class AdventureRewardView extends Screen<AdventureReward> {
  readonly isMoment = true;
  /** The light behind a success. */
  win!: Node;
  root!: Node;
  place!: AdventurePlace;
  say!: Label;
  dim!: Node;
  content!: Node;
  reward!: RewardSlot;
  icon!: Node;

  fruitStayTime = 2;
  fruitMoveTime = 0.8;
  fruitMoveEaseRate = 2;

  private ticket: 'waits' | 'flies' | 'none' = 'none';
  private isLeft = false;

  override onLoad() {
    const { items, succ, place } = this.data;
    const flying = items.findIndex(({ id }) => id === TICKET);
    if (flying >= 0) this.ticket = 'waits';
    this.win.active = succ;
    this.say.text = get(succ ? 'TID_ADVENTURE_WON' : 'TID_ADVENTURE_LOST');
    const who = place.who.filter(({ tp }) => tp !== Companion.Item);
    this.place.show(place.kind, who, who.length, succ ? 'win' : 'lose');
    this.fill(items.filter((_, index) => index !== flying));
    this.getComponent(Animation)?.play('taskComplete');
    game.audio?.play(succ ? 'forge_show' : 'button_receive_failed');
  }

  private fill(items: readonly ItemAmount[]) {
    const { content, reward } = this;
    for (const [index, item] of items.entries()) {
      const slot = copyOf(reward);
      slot.show(item);
      if (!item.id) showGain(slot, 0);
      slot.node.name = `icon_${index + 1}`;
      slot.node.active = true;
      content.addChild(slot.node);
      popUp(slot.node, index);
    }
    evenRows(content, items.length, COLUMNS);
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.STEP_GUIDE_CLOSE_VIEW) this.leave();
  }

  override close() {
    if (this.ticket === 'waits') this.flyTicket();
    else if (this.ticket === 'none') this.leave();
  }

  /** The ticket flies to the button of the fruit machine. Once it has landed, a tap closes the popup. */
  private flyTicket() {
    this.ticket = 'flies';
    // The button is gone with its panel, so a tap anywhere closes.
    this.root.active = false;
    this.dim.on('touchend', this.close, this);
    const machine = seekNode('back.root.fruit', ViewMan.share().getView('AdventureView'));
    machine?.getComponent(Align)?.apply();
    const { icon, fruitStayTime, fruitMoveTime, fruitMoveEaseRate } = this;
    icon.active = true;
    this.getComponent(Animation)?.play('rotaryTable', {
      onEnd: () => {
        const { x, y } = machine && icon.parent ? icon.parent.toLocal(machine.toWorld()) : icon.position;
        const ease = easeIn(fruitMoveEaseRate);
        const landed = () => {
          this.ticket = 'none';
        };
        const fly = parallel(moveTo(fruitMoveTime, x, y, ease), scaleTo(fruitMoveTime, 1, 1, ease));
        runAction(
          icon,
          sequence(
            delay(fruitStayTime),
            fly,
            call(landed),
            delay(REST),
            call(() => this.leave()),
          ),
        );
      },
    });
  }

  /** Closes the popup. The page then shows what has become of the field, and of a ticket that has not flown. */
  private leave() {
    const { items, callFunc } = this.data;
    const views = ViewMan.share();
    if (this.isLeft || !views.popView(this.node)) return;
    this.isLeft = true;
    game.audio?.play('close_view');
    views.responseEvent({ type: game.evts.GAINED, data: { items, from: this.node.toWorld() } });
    if (items.some(({ id }) => id === TICKET)) views.responseEvent({ type: game.evts.FRUIT_SHOW });
    callFunc();
  }
}
