import { zorvPlatform } from '../core/app/zorvPlatform';
import { eachRoom } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Component } from '../engine';
import { host } from '../host/host';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';

const PATIENCE = 10_000;

/** Lies over everything while the connection is lost, and brings all of it back with one tap. */
export class NetErrorView extends Component {
  /** Ends the wait for the login under way. */
  private stopWaiting = () => {};

  override start() {
    ViewMan.share().responseEvent({ type: game.evts.NET_DISCONNECT });
  }

  onTryClick() {
    ViewMan.share().openNetBusy();
    game.toast?.show('TID_RECONNECT');
    this.stopWaiting();
    this.stopWaiting = host.after(PATIENCE, () => this.fail('TID_RECONNECT_OVERTIME'));
    zorvPlatform.login((...account) => {
      const isKnown = account.slice(0, 3).every(Boolean);
      if (!isKnown && host.facts.platform !== 'browser') return;
      const [id, user, token] = account;
      UserSystem.share().login(
        id,
        user,
        token,
        () => this.loginSuccess(),
        () => this.loginFail(),
      );
    });
  }

  /** The player can try again. */
  private fail(reason: string) {
    if (!this.awake) return;
    ViewMan.share().closeNetBusy();
    game.toast?.show(reason);
  }

  private loginFail() {
    this.stopWaiting();
    this.fail('TID_RECONNECTION_FAIL');
  }

  private loginSuccess() {
    this.stopWaiting();
    ViewMan.share().openNetBusy();
    const address = UserSystem.share().hostUser()?.contentBy(game.User_base.socket_address) ?? '';
    Network.createCommonSocket(address, (opened) => {
      // A line that drops later on comes back by itself.
      if (!this.awake) return;
      if (!opened) return this.fail('TID_RECONNECTION_FAIL');
      game.toast?.show('TID_RECONNECTION_SUCCESS');
      this.fillBag();
      eachRoom('the way back', (room) => room.reconnect?.());
    });
  }

  private fillBag() {
    const views = ViewMan.share();
    const fill = NetProtocol.share().itemsInfo(0, (_, reply) => {
      const user = UserSystem.share().hostUser();
      if (!user || !ok(reply)) return;
      user.sysncItems(reply.is);
      user.sysncTravelItems(reply.ts);
      user.isEntered(true);
      views.responseEvent({ type: game.evts.ITEMS_DIRTY, data: reply.is ?? [] });
      views.closeNetError();
      views.closeNetBusy();
      views.responseEvent({ type: game.evts.NET_RECONNECT_OK });
    });
    fill.ended((filled) => filled || this.fail('TID_RECONNECTION_FAIL'));
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    NetErrorView: NetErrorView;
  }
}
