import type { UserBlock } from '../core/tables/User_base';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { ServerReply } from './operation';
import { receivers } from './receivers';
import type { HeroBlock, RefinedItem, SyncBlocks } from './records';
import { soundHero } from './soundHero';
import { UserSystem } from './UserSystem';
import { Vit } from './Vit';

declare module '../core/views/game' {
  interface GameEvents {
    SYSNC_SERVER_DATA: HeroBlock;
    /** What has changed of the hero, when the server said so. */
    CHARS_PROPS_DIRTY: HeroBlock | undefined;
    EQUIPMENT_REFINING: readonly RefinedItem[];
  }
}

/** Brings the player's data up to date with a reply; block by block, each told to all who show it before the next. */
export function syncReply(reply: ServerReply & SyncBlocks) {
  const user = UserSystem.share().hostUser();
  const { evts } = game;
  const views = ViewMan.share();
  const { su, sh, sg, stgs, spet, sss, ss, gt, yn } = reply;

  if (user && isBlock(su)) syncUser(su);
  if (isBlock(sh)) syncHero(soundHero(sh));
  if (user && sg) {
    user.sysncItems(sg);
    const event = { type: evts.ITEMS_DIRTY, data: sg };
    views.responseEvent(event);
    receivers.MessageSystem?.().responseEvent(event);
  }
  if (user && stgs) {
    user.sysncTravelItems(stgs);
    views.responseEvent({ type: evts.TRAVEL_ITEMS_DIRTY, data: stgs });
  }
  if (spet) receivers.PetMan?.().syncPets(spet);
  if (user && sss) {
    user.sysncRefinedItems(sss, ss ?? []);
    views.responseEvent({ type: evts.EQUIPMENT_REFINING, data: sss });
  }
  if (user && gt !== undefined) user.hangingTime = gt;
  if (user && yn !== undefined) user.quickedTimes = yn;
}

/** The reply of "hero_info" has a number of that name. */
const isBlock = <T extends object>(block: T | undefined): block is T => !!block && typeof block === 'object';

function syncUser(su: UserBlock) {
  const views = ViewMan.share();
  const hero = receivers.Charactar?.();
  const dirty = { type: game.evts.USER_DIRTY, data: su };
  UserSystem.share().hostUser()?.sysncContent(su);

  const level = Number(hero?.propertyByName('castle_level') ?? 0);
  if (hero && su.ca && su.ca > level) {
    hero.setProperty('castle_level', su.ca);
    hero.responseEvent(dirty);
    receivers.AdventureSystem?.().lvUpupdate();
    receivers.AssistSystem?.().lvUpupdate();
    views.responseEvent({ type: game.evts.LEVEL_UP, data: { pre: level, current: su.ca } });
    views.mLock?.notifyLocks(su.ca);
  }
  if (su.ps) {
    hero?.setProperty('castle_component', su.ps);
    hero?.responseEvent(dirty);
    receivers.PageMan?.().responseEvent(dirty);
  }
  if (su.ht !== undefined && su.ht >= 0) Vit.share().sysnc();
  if (su.mt || su.ms) views.showServerPause(su.mt ?? 0, su.ms ?? 0);
  views.responseEvent(dirty);
}

function syncHero(sh: HeroBlock) {
  const hero = receivers.Charactar?.();
  if (hero) {
    const dirty = { type: game.evts.CHARS_PROPS_DIRTY, data: sh };
    hero.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data: sh });
    hero.responseEvent(dirty);
    if (!sh.pids) ViewMan.share().responseEvent(dirty);
  }
  if (sh.tpid) receivers.PetMan?.().setTravelPetID(sh.tpid);
  if (sh.ppid) receivers.PetMan?.().setDiglPetID(sh.ppid);
}
