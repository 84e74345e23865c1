import { alert } from '../core/popups/AlertDialog';
import { isLed } from '../core/room';
import { accountService } from '../core/service';
import { amountOf } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import {
  backOut,
  Component,
  call,
  easeIn,
  runAction,
  scaleTo,
  sequence,
  stopActions,
  type TouchEvent,
} from '../engine';
import { Charactar } from '../hero/Charactar';
import { celebrateLevel } from '../locks/celebrateLevel';
import { Network } from '../net/Network';
import { OneByOne } from '../net/OneByOne';
import { type Call, ok } from '../net/operation';
import type { AdventureRecord } from '../net/operations/adventure';
import { tellRefusal } from '../net/refusal';
import { Vit } from '../net/Vit';
import { askForGems } from '../shop/askForGems';
import { AdventureSystem } from './AdventureSystem';
import { drawFace, drawTime, type Face } from './face';
import { changeOf, priceToFinish, taskBy } from './rules';

/** One for all rows, since an answer may bring new rows in their place. */
const oneByOne = accountService(() => new OneByOne());

/** One field on the adventure page: what waits there, who is on the way, or what they have brought. */
export class AdvenItem extends Component {
  current!: Face;

  private fid = 0;
  /** The state that is shown; the record's own may have moved on. */
  private shown = 0;

  private get record() {
    return AdventureSystem.share().getAdvData(this.fid);
  }

  /** Shows a field. */
  setTag(fid: number) {
    this.fid = fid;
    this.node.tag = fid;
    stopActions(this.current.node);
    this.current.node.scale = 1;
    this.draw();
  }

  private draw() {
    this.shown = this.record?.st ?? 0;
    drawFace(this.current, this.fid, this.record);
  }

  /** Turns the page to the next task. */
  private turn() {
    const { node } = this.current;
    stopActions(node);
    game.audio?.play('fanye');
    runAction(
      node,
      sequence(
        scaleTo(0.14, 1, 0, easeIn()),
        call(() => this.draw()),
        scaleTo(0.26, 1, 1, backOut),
      ),
    );
  }

  // Time

  override update() {
    const { record } = this;
    if (!record) return;
    // After a claim the old task stays until the player has seen the reward.
    if (record.st > this.shown) this.draw();
    drawTime(this.current, record);
  }

  // What the player does

  onBtnClick() {
    // A second tap on a claim must not begin the task that follows it.
    oneByOne().ask(() => {
      const { record } = this;
      if (record?.st === 2) return this.claim(record);
      if (record?.st === 0) this.dispatch(record.aid);
      else if (record && !isLed()) this.finishNow(record.ft);
      return undefined;
    });
  }

  explain({ currentTarget }: TouchEvent) {
    if (currentTarget.tag >= 0) ViewMan.share().showTipsView(currentTarget.tag, currentTarget);
  }

  private dispatch(disId: number) {
    const task = taskBy(disId);
    if (task && task.vit > Vit.share().get()) return game.toast?.show('TID_DISPATCH_CANNOT_LIMIT');
    if (task) ViewMan.share().pushView('DispatchView', { id: this.fid, disId });
  }

  private finishNow(ft: number) {
    const price = () => priceToFinish(ft - Network.time());
    const finish = () => this.waitFor(AdventureSystem.share().advenEnd(this.fid, 1, tellRefusal));
    askForGems('TID_DISPATCH_FINISH_COST', price, () => oneByOne().ask(finish), 'TID_LACK_GEM');
  }

  private claim({ aid, gs: who }: AdventureRecord) {
    return this.waitFor(
      AdventureSystem.share().advenFinish(this.fid, 1, (reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        const { gs, ts, succ } = reply;
        const found = {
          items: ts?.gep ? [...gs, { id: 0, nm: ts.gep }] : gs,
          ...{ succ: succ === 1, place: { kind: taskBy(aid)?.tp ?? 1, who } },
          callFunc: () => {
            // A higher title changes the hero's power, which is shown only now.
            Charactar.main?.resolveProperties();
            if (this.awake) this.turn();
          },
        };
        // A new level is shown after the reward that has brought it, however long that loads.
        const celebrate = () => celebrateLevel(amountOf(gs, ItemId.Experience));
        ViewMan.share().pushView('AdventureRewardView', found, celebrate);
      }),
    );
  }

  onBtnRefresh() {
    const { free, price } = changeOf(AdventureSystem.share().getCostTime(), taskBy(this.record?.aid ?? 0));
    const change = () => {
      if (price <= Vit.share().get()) this.change();
      else game.toast?.show('TID_DISPATCH_REFRESH_LIMIT');
      return true;
    };
    const text = free ? format('TID_DISPATCH_REFRESH_FREE', free) : format('TID_DISPATCH_REFRESH_COST', price);
    const buttons = [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: change }] as const;
    oneByOne().ask(() => void alert({ text, buttons }));
  }

  private change() {
    oneByOne().ask(() =>
      this.waitFor(
        AdventureSystem.share().advenFinish(this.fid, 2, (reply) => {
          tellRefusal(reply);
          if (ok(reply) && this.awake) this.turn();
        }),
      ),
    );
  }

  /** The busy sign goes with the request, however that ends. */
  private waitFor(request: Call) {
    request.ended(holdBusy());
    return request;
  }
}
