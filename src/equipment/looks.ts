/*
 * Builds named states of the equipment screens to be looked at, each one a function in looks.
 * Apart from EquInfoView they all start with bag, which opens the home screen, grows the hero and
 * fills the client's bag. Screens open through host.after, so a look's function has finished
 * before its screen appears, and later taps are set to longer delays that leave time for opening.
 * Where a tap asks the server, the answer is laid ready with reply beforehand.
 */
import { Item } from '../core/tables/Item';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Toggle } from '../engine';
import { Charactar } from '../hero/Charactar';
import { grown } from '../hero/looks';
import { HomeToggleType } from '../home/HomeToggleType';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { HeroRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { BackpackView } from './BackpackView';
import type { EquipmentRefiningView } from './EquipmentRefiningView';
import type { EquView } from './EquView';
import type { ForgeView } from './ForgeView';

/** The bag of a player of some weeks, over the square. */
async function bag(things: number, { stones = 4_120, tab = true } = {}) {
  // Home screen, hero and item table have to be there first, because the lines below read the
  // user, the worn pieces and the rows of the table.
  await home.HomeView();
  await grown();
  await new Promise((done) => Item.loadJSON(done));
  const user = UserSystem.share().hostUser()!;
  const worn = Charactar.main?.componentByName('EquComponent')?.pieces() ?? [];
  const kept = Object.values(Item.rows).filter(({ pageType }) => pageType === 1);
  // Takes things spread evenly over the table instead of its beginning. With 330 kinds and 33
  // things the step is 10, so the picks are 0, 10, 20 and so on. The inner maximum avoids a
  // division by zero for an empty bag, and the outer one keeps the step at 1 or more when more
  // things are asked for than exist.
  const step = Math.max(1, Math.floor(kept.length / Math.max(1, things)));
  // Worn pieces count in the bag too, so they are listed even when no other things are wanted. The
  // amounts of the picked things run through 1 to 4.
  user.sysncItems([
    ...worn.map(({ id }) => ({ id, nm: 1 })),
    ...kept
      .filter((_, index) => index % step === 0)
      .slice(0, things)
      .map(({ id }, index) => ({ id, nm: 1 + (index % 4) })),
    { id: 3703, nm: stones },
  ]);
  user.sysncRefinedItems([{ id: 5008, ep: 900 }], []);
  // Screens that do not lie on the bag's tab stop here and are opened by the caller.
  if (!tab) return;
  host.after(500, () =>
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type: HomeToggleType.Backpack } }),
  );
}

const chosen = async () => {
  await bag(33);
  host.after(1500, () => {
    const view = ViewMan.share().activedView('BackpackView')?.getComponent(BackpackView);
    // Calls the handler as a tap on the third cell of the row with index 2 would. It reads that
    // row without a check, so the bag must hold enough things to fill it; 33 do.
    view?.onItemClick({ currentTarget: view.content.getCellByIdx(2)!.child('item3')! } as never);
  });
};

/** The smith's screen with so many stones, for a hero some of whose slots have come further. */
const smith =
  (stones: number, grown: Partial<HeroRecord> = {}) =>
  async () => {
    await bag(33, { stones, tab: false });
    // Here grown is the parameter with the hero's further slots and hides the imported function of
    // that name, which bag has already called. The values arrive by the same event as data from
    // the server.
    Charactar.main?.componentByName('EquComponent')?.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data: grown });
    host.after(500, () => ViewMan.share().pushView('EquView', 1));
  };

/** The worn sword before the smith, with so many kinds of things to melt. */
const refining =
  (things: number, then?: (view: EquipmentRefiningView) => void, refined: Record<number, number> = {}) =>
  async () => {
    await bag(things, { tab: false });
    // A refined state is only given for looks that name a piece; with an empty record the screen
    // opens for the plain 5007.
    const pieces = Object.entries(refined).map(([id, ep]) => ({ id: Number(id), ep }));
    UserSystem.share().hostUser()?.sysncRefinedItems(pieces, []);
    host.after(500, () =>
      ViewMan.share().pushView('EquipmentRefiningView', { itemId: 5007, refined: pieces.length > 0 }, (node) =>
        host.after(100, () => then?.(node.getComponent<EquipmentRefiningView>('EquipmentRefiningView')!)),
      ),
    );
  };

/** A screen of the smith or of the merchant for a player of that level, with this in the bag. */
const shop =
  (view: 'ForgeView' | 'TravelShopView', level: number, items: Record<number, number> = {}, gold = 120_000) =>
  async () => {
    await bag(33, { tab: false });
    const user = UserSystem.share().hostUser()!;
    user.sysncContent({ ca: level, gd: gold });
    // These items are added after bag has filled the rest, so the amounts named by a look are the
    // ones that the screen finds.
    user.sysncItems(Object.entries(items).map(([id, nm]) => ({ id: Number(id), nm })));
    host.after(500, () => ViewMan.share().pushView(view));
  };

/**
 * The part before the hyphen is the screen, the rest its state. The locked smith uses level 17,
 * one below the first drawings.
 */
export const looks = {
  ForgeView: shop('ForgeView', 56, { 8101: 2400, 7101: 2, 7202: 1, 7303: 1 }),
  'ForgeView-poor': shop('ForgeView', 18),
  'ForgeView-locked': shop('ForgeView', 17),
  'ForgeView-made': async () => {
    await shop('ForgeView', 40, { 8101: 2400, 7101: 2 })();
    // The piece in this answer, 13411, is one of the five that drawing 7101 can become.
    reply('make_item', { rs: 0, gid: 13411, sg: [{ id: 13411, nm: 1 }] });
    // The screen opens after 500 ms, so this tap comes about 2.6 seconds later.
    host.after(3100, () => ViewMan.share().activedView('ForgeView')?.getComponent<ForgeView>('ForgeView')?.forge());
  },
  'ForgeView-lunch': async () => {
    await shop('ForgeView', 40, { 6401: 4, 6402: 2 })();
    host.after(1500, () => {
      seekNode('back.root.tabs.2', ViewMan.share().activedView('ForgeView'))?.getComponent(Toggle)?.click();
    });
  },
  TravelShopView: shop('TravelShopView', 56, { 7101: 2 }),
  'TravelShopView-rich': shop('TravelShopView', 99, {}, 300_000_000),
  'TravelShopView-locked': shop('TravelShopView', 12),
  EquView: smith(1100),
  'EquView-raised': async () => {
    await smith(2400)();
    reply('hero_upgrade_item', { rs: 0, sh: { sh: 18 }, sg: [{ id: 3703, nm: 1062 }] });
    host.after(3100, () => ViewMan.share().activedView('EquView')?.getComponent<EquView>('EquView')?.raise(null, 3));
  },
  EquipmentRefiningView: refining(33),
  'EquipmentRefiningView-full': refining(33, (view) => view.onSohaClick()),
  'EquipmentRefiningView-melted': refining(33, (view) => {
    view.onSohaClick();
    // The answer has to be ready before onStartClick asks for it 2.5 seconds later.
    reply('equip_strengthen', { rs: 0, sss: [{ id: 5007, ep: 900 }], sg: [] });
    host.after(2500, () => view.onStartClick());
  }),
  'EquipmentRefiningView-perfect': refining(33, () => {}, { 5007: 2610 }),
  'EquipmentRefiningView-empty': refining(0),
  'EquView-poor': smith(20),
  'EquView-last': smith(90_000, { me: 89, di: 88, sh: 89, ha: 83, dr: 60, so: 77 }),
  'BackpackView-chosen': chosen,
  BackpackView: () => bag(33),
  EquInfoView: async () => {
    await home.HomeView();
    await grown();
    host.after(800, () => ViewMan.share().pushView('EquInfoView', { item: 5107 }));
  },
  'BackpackView-empty': () => bag(0),
  'BackpackView-nothing': async () => {
    // Even this bag holds the worn pieces and the stones; the second tab is chosen to show the
    // state with nothing to list.
    await bag(0);
    host.after(1500, () => {
      seekNode('back.root.toggleContainer.toggle2', ViewMan.share().activedView('BackpackView'))
        ?.getComponent(Toggle)
        ?.click();
    });
  },
};
