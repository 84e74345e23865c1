import { Item } from '../core/tables/Item';
import { MINUTE } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { haveFriends } from '../friends/looks';
import { HomeToggleType } from '../home/HomeToggleType';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { AdventureRecord } from '../net/operations/adventure';
import { UserSystem } from '../net/UserSystem';
import { PetMan } from '../pets/PetMan';
import type { AdventureRewardView } from './AdventureRewardView';
import { AdventureSystem } from './AdventureSystem';
import type { DispatchView } from './DispatchView';

const pets = [3, 5, 22, 33, 34, 97, 101, 113, 118];

const field = (fid: number, aid: number, more: Partial<AdventureRecord> = {}): AdventureRecord => ({
  ...{ fid, aid, na: 30 * Math.floor(aid / 100 - 1) + 7, gd: 1 + (fid % 3), st: 0, ft: 0, succ: 1, gid: 6402, gs: [] },
  ...more,
});
const pet = (tp: 1 | 3, id: number) => ({ tp, id, ft: 0 });
const busy = (minutes: number, ...gs: AdventureRecord['gs'] & object) => ({
  st: 1 as const,
  ft: host.now() + minutes * MINUTE,
  gs,
});
const done = (...gs: AdventureRecord['gs'] & object) => ({ st: 2 as const, gs });

/** The page of a player with so many fields. */
const page = (fields: () => AdventureRecord[]) => async () => {
  await home.HomeView();
  await new Promise((then) => Item.loadJSON(then));
  PetMan.share().syncPets(pets.map((id, i) => ({ id, lv: 10 + 8 * i, star: 1 + 3 * i, gd: 1 + 2 * i })));
  reply('adv_field', { rs: 0, is: fields(), nm: 1 });
  await new Promise((then) => AdventureSystem.share().getAdvInfo(then));
  // Its ticket shows the button of the lucky wheel.
  UserSystem.share()
    .hostUser()!
    .sysncItems([{ id: 2008, nm: 1 }]);
  host.after(500, () =>
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type: HomeToggleType.Adventure } }),
  );
};

const dispatch =
  (aid: number, then: (view: DispatchView) => void = () => {}) =>
  async () => {
    await page(() => [field(1, aid, { gd: 2 })])();
    reply('adv_friend', { rs: 0, is: [] });
    UserSystem.share()
      .hostUser()!
      .sysncItems([6001, 6005, 6401, 6402, 6403, 6201, 6009].map((id, i) => ({ id, nm: 1 + 3 * i })));
    host.after(1500, () =>
      ViewMan.share().pushView('DispatchView', { id: 1, disId: aid }, (node) =>
        host.after(100, () => then(node.getComponent<DispatchView>('DispatchView')!)),
      ),
    );
  };
/** Chooses a pet by its id, or the friend in that row. */
const choose = (view: DispatchView, tag: number) => view.choose({ currentTarget: { tag } } as never);

const reward =
  (succ: boolean, ...items: readonly (readonly [id: number, nm: number])[]) =>
  async () => {
    await page(() => [field(1, 302, done(pet(1, 34), pet(1, 22)))])();
    host.after(1500, () =>
      ViewMan.share().pushView('AdventureRewardView', {
        ...{ items: items.map(([id, nm]) => ({ id, nm })), succ },
        place: { kind: 3, who: [pet(1, 34), pet(1, 22)] },
        callFunc: () => {},
      }),
    );
  };

const food = { tp: 0, id: 6402, ft: 0 } as const;

export const looks = {
  AdventureView: page(() => [
    field(1, 102, busy(0.9, pet(1, 33))),
    field(2, 203, done(pet(3, 101))),
    field(3, 303),
    field(4, 403, busy(2.4, pet(3, 97), pet(3, 113), food)),
  ]),
  'AdventureView-busy': page(() => [
    field(1, 203, busy(0.8, pet(3, 101))),
    field(2, 303, busy(1.8, pet(1, 3), pet(1, 5), food)),
    field(3, 503, busy(24, pet(1, 22), pet(3, 97))),
    field(4, 603, busy(54, pet(1, 34), pet(1, 33))),
    field(5, 403, done(pet(3, 97), pet(3, 113))),
  ]),
  DispatchView: dispatch(303, (view) => choose(view, 34)),
  'DispatchView-nobody': dispatch(303),
  'DispatchView-full': dispatch(503, (view) => {
    for (const id of [34, 113]) choose(view, id);
  }),
  'DispatchView-friend': async () => {
    await dispatch(603, (view) => {
      for (const tag of [34, 0]) choose(view, tag);
    })();
    await haveFriends(6);
  },
  TitleView: async () => {
    await page(() => [field(1, 100)])();
    const is = [3, 6, 0, 20, 11, 1].map((lv, i) => ({ tp: i + 1, lv, ep: 700 * lv }));
    reply('adv_title', { rs: 0, is });
    AdventureSystem.share().advenTitle();
    host.after(1500, () => ViewMan.share().pushView('TitleView'));
  },
  AdventureRewardView: reward(true, [9, 24_000], [2008, 1], [0, 100]),
  /** A ticket flies to its machine. */
  'AdventureRewardView-ticket': async () => {
    await reward(true, [1, 50_400], [2008, 1], [0, 100])();
    host.after(3500, () =>
      ViewMan.share()
        .activedView('AdventureRewardView')
        ?.getComponent<AdventureRewardView>('AdventureRewardView')
        ?.close(),
    );
  },
  'AdventureRewardView-many': reward(true, [3703, 130], [2003, 1], [12315, 1], [9004, 1], [0, 300]),
  'AdventureRewardView-failed': reward(false, [0, 80]),
  'AdventureView-idle': page(() => [field(1, 520), field(2, 620), field(3, 420), field(4, 203, { st: 2, succ: 0 })]),
  'AdventureView-first': page(() => [field(1, 100)]),
};
