import { zorvPlatform } from '../../core/app/zorvPlatform';
import { game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import { host } from '../../host/host';
import { NetProtocol } from '../../net/NetProtocol';
import { ok } from '../../net/operation';
import { UserSystem } from '../../net/UserSystem';
import { Added } from '../rules';

/** The state of the reward; undefined outside of WeChat or without a player. */
const state = () => (host.facts.platform === 'wechat' ? UserSystem.share().hostUser()?.miniAddState : undefined);

export const canAddMini = () => (state() ?? Added.Claimed) !== Added.Claimed;

export function openAddMini() {
  ViewMan.share().pushView('AddMiniProgramView', { scl: state() ?? Added.NotYet });
}

/** A player who comes back from the host's list of mini programs has added the game there. The server is told of it. */
export function watchForAdding() {
  if (state() !== Added.NotYet) return;
  zorvPlatform.onShow(() => {
    const request = NetProtocol.share().addMiniGet((reply) => {
      if (ok(reply)) ViewMan.share().responseEvent({ type: game.evts.ADD_MINI_SUCCESS });
    }, 0);
    // After a lost answer the server is told at the next return.
    request.ended(watchForAdding);
  });
}
