import { computerPlayers } from '../../gameserver/computerPlayers';
import { newHero } from '../../gameserver/Player';
import { SceneSession } from '../core/app/SceneSession';
import { Item } from '../core/tables/Item';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { type Node, TouchEvent } from '../engine';
import { CharactarSystem } from '../hero/CharactarSystem';
import { loadHeroes } from '../hero/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { HeroRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { PetMan } from '../pets/PetMan';
import { HomeButtons } from './HomeButtons';
import { HomeScene } from './HomeScene';
import { HomeToggleType } from './HomeToggleType';
import { PageMan } from './PageMan';

/** The record of a player who has finished the tutorial and answered all offers of the guide. */
export const led = { sp: 9999, sp2: JSON.stringify({ 1: 1, 2: 1, 3: 1, 4: 1, 5: 1 }) };
const player = { na: '小石头', id: 6, cd: 10006, ca: 12, gd: 126_000, gm: 860, dm: 81_000, ht: 45_000, ...led };
const session = { sk: '', sn: '', dd: {}, dt: 0 };

interface Visit {
  hero?: object;
  visitors?: number;
  /** The ground pet and the flying pet. */
  pets?: readonly number[];
  hour?: number;
}

/** The home screen of a player of some days, with visitors, after so many turns of the wheel. */
const home =
  (
    turns = 0,
    {
      hero = computerPlayers[3]!.ho,
      hour = 12,
      visitors = 10,
      pets = [22, 102],
      ...user
    }: Partial<typeof player> & Visit = {},
  ) =>
  async () => {
    const { now } = host;
    host.now = () => new Date(now()).setHours(hour, 60 * (hour % 1));
    UserSystem.share().updateHostUser({ ...session, ...player, ...user });
    UserSystem.share().hostUser()?.isEntered(true);
    SceneSession.share().openWorld();
    await loadHeroes();
    reply('rand_hero_info', { rs: 0, r: computerPlayers.slice(computerPlayers.length - visitors).map(({ ho }) => ho) });
    await new Promise((done) => HomeScene.share().init(done));
    PetMan.share().syncPets(pets.map((id) => ({ id, lv: 10, star: 1, gd: 1 })));
    PetMan.share().syncHero({ pids: [...pets] });
    CharactarSystem.share().createCharactar(hero as HeroRecord, true);
    ViewMan.share().open({ view: 'HomeView', layer: ZIndex.HomeView });
    await PageMan.share().ready;
    // The home screen closes all others at first, so the next screen has to wait for that.
    await new Promise<void>((done) => host.after(200, done));
    const turn = (left: number) => {
      const way = Math.sign(left) as 1 | -1 | 0;
      if (way) PageMan.share().turn(way, () => turn(left - way));
    };
    turn(turns);
  };

/** The wheel between two places, as during a drag. */
const turning = async (data?: unknown) => {
  await home()();
  const { angle = 28 } = (data ?? {}) as { angle?: number };
  const wheel = HomeScene.share().nodeByRole() as Node;
  const from = { x: 540, y: 900 };
  const touch = new TouchEvent(1, wheel, from, { x: from.x + angle * 36, y: from.y });
  PageMan.share().onTouchBegin(wheel, touch);
  PageMan.share().onTouchMoved(wheel, touch);
};

/** The home screen with so many visitors, and with all animations running again and again. */
const busy = async (visitors: unknown = 10) => {
  await new Promise((done) => Item.loadJSON(done));
  await home(0, { visitors: Number(visitors) })();
  const data = [1, 5, 9, 3301].map((id) => ({ id, nm: 120 }));
  const items = Object.fromEntries(Object.keys(Item.rows).map((id) => [id, 1]));
  Object.assign(UserSystem.share().hostUser()!, { mItems: items });
  host.every(1400, () => ViewMan.share().responseEvent({ type: game.evts.STAGE_ONLINE_REWARD, data }));
};
/** Another tab of the home screen. */
const tab = (type: HomeToggleType) => async () => {
  await home(0, { ht: 93_000 })();
  ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type } });
};
const welfare = async () => {
  await home()();
  ViewMan.share().activedView('HomeView')?.getComponent(HomeButtons)?.onWelfareClick();
};

export const looks = {
  FastEntryView: () => ViewMan.share().pushView('FastEntryView'),
  'FastEntryView-one': () => ViewMan.share().pushView('FastEntryView', { id: 2 }),
  ShortcutView: async () => {
    await home()();
    ViewMan.share().pushView('ShortcutView');
  },
  NotifyView: async () => {
    await home(0, { ca: 30 })();
    ViewMan.share().pushView('NotifyView');
  },
  HomeView: home(),
  'HomeView-new': home(0, {
    ca: 1,
    gd: 0,
    gm: 0,
    dm: 0,
    hero: newHero({ hid: 2, h: 2, e: 1, m: 1 }, { na: '小满', cd: 1 }),
  }),
  'HomeView-late': home(0, { ca: 99, gd: 8_126_000, gm: 43_860, dm: 1_141_592_653, hero: computerPlayers[20]!.ho }),
  /** With other pets: `--data '[1, 81]'`. */
  'HomeView-pets': (pets?: unknown) => home(0, { visitors: 0, pets: pets as number[] })(),
  'HomeView-night': home(0, { hour: 22 }),
  'HomeView-dusk': (hour: unknown = 19) => home(0, { hour: Number(hour) })(),
  'HomeView-busy': busy,
  'HomeView-welfare': welfare,
  'HomeView-road': tab(HomeToggleType.Scroll),
  'HomeView-arena': home(1),
  'HomeView-mine': home(2),
  'HomeView-shop': home(-1),
  'HomeView-turning': turning,
  'HomeView-smith': async () => {
    await home()();
    const smith = HomeScene.share().root()?.at('rotateNode.pageNode_2.page2.npc.hittest');
    if (smith) PageMan.share().tapPage(new TouchEvent(1, smith, smith.toWorld({ x: 0, y: 100 })));
  },
};
