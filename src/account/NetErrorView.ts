import type { LoginCallback } from '../core/app/ThirdWrapper';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { eachRoom } from '../core/room';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { Component } from '../engine';
import { host } from '../host/host';
import { fillBag } from '../net/fillBag';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';
import { changeAccount } from './logout';

/** Milliseconds until an attempt counts as failed. */
const PATIENCE = 10_000;

/** The player's id and whether he has a hero, as one text. */
const whoPlays = () => {
  const { id, have_hero } = game.User_base;
  return [id, have_hero].map((field) => UserSystem.share().hostUser()?.contentBy(field)).join();
};

/** Lies over everything while the connection is lost, and brings all of it back with one tap. */
export class NetErrorView extends Component {
  /** The newest attempt; results of older ones are ignored. */
  private attempt: object | null = null;
  /** Ends the wait for the login under way. */
  private stopWaiting = () => {};
  /** Hides the busy sign; set while an attempt is under way. */
  private letGo: (() => void) | null = null;

  /** Fights are paused while this is open. */
  override onEnable() {
    ViewMan.share().responseEvent({ type: game.evts.NET_DISCONNECT });
  }

  /** A tap during an attempt does not begin a new one, or quick taps would never let one succeed. */
  onTryClick() {
    game.toast?.show('TID_RECONNECT');
    if (this.letGo) return;
    const attempt = {};
    this.attempt = attempt;
    this.letGo = holdBusy();
    this.stopWaiting();
    this.stopWaiting = host.after(PATIENCE, () => this.fail(attempt, 'TID_RECONNECT_OVERTIME'));
    const login: LoginCallback = (id, user, token, forceOk) => {
      const isKnown = (id && user && token) || forceOk;
      if (attempt !== this.attempt || !isKnown) return;
      const player = whoPlays();
      UserSystem.share().login(
        id,
        user,
        token,
        // The open screens belong to the player before: for another one, or one without a hero, the login begins anew.
        () => (whoPlays() === player ? this.loginSuccess(attempt) : changeAccount()),
        () => this.loginFail(attempt),
      );
    };
    // In browsers players come by their device. A platform around the page would bring back somebody else.
    if (host.facts.platform === 'browser') login(null, null, null, true);
    else zorvPlatform.login(login);
  }

  /** Ends an attempt; the player can try again. */
  private fail(attempt: object, reason: string) {
    if (attempt !== this.attempt) return;
    this.stopWaiting();
    this.endBusy();
    game.toast?.show(reason);
  }

  private endBusy() {
    this.letGo?.();
    this.letGo = null;
  }

  private loginFail(attempt: object) {
    this.fail(attempt, 'TID_RECONNECTION_FAIL');
  }

  private loginSuccess(attempt: object) {
    if (attempt !== this.attempt) return;
    this.stopWaiting();
    // The time may have run out already, and the busy sign with it.
    this.letGo ??= holdBusy();
    const address = UserSystem.share().hostUser()?.contentBy(game.User_base.socket_address) ?? '';
    Network.createCommonSocket(address, (opened) => {
      // Later on this is called again each time that the socket reconnects by itself.
      if (attempt !== this.attempt) return;
      if (!opened) return this.fail(attempt, 'TID_RECONNECTION_FAIL');
      game.toast?.show('TID_RECONNECTION_SUCCESS');
      fillBag().ended((filled) => (filled ? this.finish(attempt) : this.fail(attempt, 'TID_RECONNECTION_FAIL')));
      NetProtocol.share().catchUp();
      eachRoom('the way back', (room) => room.reconnect?.());
    });
  }

  private finish(attempt: object) {
    if (attempt !== this.attempt) return;
    const views = ViewMan.share();
    UserSystem.share().hostUser()?.isEntered(true);
    views.closeNetError();
    views.responseEvent({ type: game.evts.NET_RECONNECT_OK });
  }

  /** Gives up an attempt when the player leaves for the login screen. */
  override onDisable() {
    this.attempt = null;
    this.stopWaiting();
    this.endBusy();
  }
}
