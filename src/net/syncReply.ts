import { changed } from '../core/changes';
import { eachRoom } from '../core/room';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { HeroBlock, RefinedItem, SyncBlocks } from './records';
import { hostUser, User } from './User';

declare module '../core/views/game' {
  interface GameEvents {
    SYSNC_SERVER_DATA: HeroBlock;
    /** What has changed of the hero, when the server said so. */
    CHARS_PROPS_DIRTY: HeroBlock | undefined;
    EQUIPMENT_REFINING: readonly RefinedItem[];
  }
}
declare module '../core/room' {
  interface Room {
    /** Called for each sync block of a reply, after the player's record has changed and before the screens are told. */
    sync?: { readonly [Block in keyof SyncBlocks]?: (block: NonNullable<SyncBlocks[Block]>) => void };
  }
}

/** Applies the sync blocks of a reply one after the other; rooms and screens are told of each before the next. */
export function syncReply({ su, sh, sg, stgs, spet, sss, ss, gt, yn }: SyncBlocks) {
  const user = hostUser();
  const views = ViewMan.share();
  const { evts } = game;
  function tell<Block extends keyof SyncBlocks>(name: Block, block: NonNullable<SyncBlocks[Block]>, event?: GameEvent) {
    changed(User);
    eachRoom(`the change of "${name}"`, ({ sync }) => sync?.[name]?.(block));
    if (event) views.responseEvent(event);
  }

  if (user && su) {
    user.sysncContent(su);
    tell('su', su);
    if (su.mt || su.ms) views.showServerPause(su.mt ?? 0, su.ms ?? 0);
    views.responseEvent({ type: evts.USER_DIRTY, data: su });
  }
  if (sh) tell('sh', sh);
  if (user && sg) {
    user.sysncItems(sg);
    tell('sg', sg, { type: evts.ITEMS_DIRTY, data: sg });
  }
  if (user && stgs) {
    user.sysncTravelItems(stgs);
    tell('stgs', stgs, { type: evts.TRAVEL_ITEMS_DIRTY, data: stgs });
  }
  if (spet) tell('spet', spet);
  if (user && sss) {
    user.sysncRefinedItems(sss, ss ?? []);
    tell('sss', sss, { type: evts.EQUIPMENT_REFINING, data: sss });
  }
  if (user && gt !== undefined && gt !== user.hangingTime) {
    user.hangingTime = gt;
    tell('gt', gt);
  }
  if (user && yn !== undefined && yn !== user.quickedTimes) {
    user.quickedTimes = yn;
    tell('yn', yn);
  }
}
