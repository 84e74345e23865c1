import { config } from '../../gameserver/config';
import { PetSkills } from '../companion/PetSkills';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Item } from '../core/tables/Item';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button } from '../engine';
import { grown } from '../hero/looks';
import { enterTab } from '../home/enter';
import { HomeToggleType } from '../home/HomeToggleType';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import { UserSystem } from '../net/UserSystem';
import type { PetsCultureView } from './culture/PetsCultureView';
import type { FurnaceView } from './FurnaceView';
import { PetMan } from './PetMan';
import { givePets, ownPets, petRecord } from './test/pets';

const STOCK = { 3301: 140, 3302: 36, 3303: 4, 3400: 900, 3401: 130, 3402: 14, 3403: 2, 3500: 4_640, 3501: 40, 3503: 7 };

/** A screen over the square, for a player with these pets and items. */
const withPets =
  (open: () => void, pets = ownPets(), items: Readonly<Record<number, number>> = STOCK) =>
  async () => {
    await home.HomeView();
    await grown();
    await Promise.all([Item, PetSkills].map((table) => new Promise((done) => table.loadJSON(done))));
    const user = UserSystem.share().hostUser()!;
    user.sysncContent({ ca: 24, gd: 360_000 });
    user.sysncItems(Object.entries(items).map(([id, nm]) => ({ id: Number(id), nm })));
    // Removes the pets that the home screen's look has added.
    PetMan.share().query(() => {});
    givePets(pets, { tpid: [97], ppid: [22] });
    host.after(500, open);
  };

/** Milliseconds until a film of the look begins. */
const MOMENT = 2000;

type Act = (view: PetsCultureView) => void;
/** A page of the screen for a pet, on which something is done. */
const culture = (page: number, then?: Act) => () =>
  ViewMan.share().pushView('PetsCultureView', page, (node) =>
    host.after(600, () => then?.(node.getComponent<PetsCultureView>('PetsCultureView')!)),
  );
const choose = (id: number) => (view: PetsCultureView) => view.selectDo({ currentTarget: { tag: id } } as never);
const raiseStar = (id: number) => (view: PetsCultureView) => {
  choose(id)(view);
  host.after(MOMENT, () => seekNode('back.root.o1.btnDone', view.node)?.getComponent(Button)?.click());
};

/** The pets' home, with that in the nest since so many minutes. */
const ranch = (egg = 0, minutes = 0, pets = ownPets(), hour?: number) =>
  withPets(
    () => {
      if (hour) {
        const now = new Date(host.now()).setHours(hour);
        host.now = () => now;
      }
      BasicConfig.share().sysncContent({ is: config });
      reply('task_info', { rs: 0, ts: egg ? [{ tp: 1, lv: egg, st: host.now() - minutes * 60_000 }] : [] });
      reply('activity/vd/info', { rs: 0, nm: 0, lt: 0 });
      enterTab(HomeToggleType.Home);
    },
    pets,
    { 3201: 2, 3207: 1, 3209: 3, 3401: egg ? 5 : 0 },
  );

export const looks = {
  PetsView: ranch(3209, 4),
  'PetsView-night': ranch(3209, 4, ownPets(), 22),
  'PetsView-empty': ranch(),
  'PetsView-hatched': ranch(3206, 31),
  'PetsView-alone': ranch(0, 0, []),
  PetsHatchView: async () => {
    await ranch()();
    host.after(1500, () => ViewMan.share().pushView('PetsHatchView'));
  },
  PetsCultureView: withPets(culture(1)),
  'PetsCultureView-grade': withPets(culture(2)),
  'PetsCultureView-twin': withPets(culture(2, choose(113))),
  'PetsCultureView-food': withPets(culture(3)),
  'PetsCultureView-skill': withPets(culture(4, choose(2))),
  'PetsCultureView-trained': withPets(culture(4), [
    petRecord(3, {
      ...{ lv: 40, star: 20, gd: 9 },
      sk: [
        { id: 101, va: 24 },
        { id: 308, va: 19 },
        { id: 402, va: 12 },
      ],
    }),
  ]),
  /** The ninth step leads to the next star. */
  'PetsCultureView-newStar': withPets(() => {
    reply('pet_up_star', { rs: 0, spet: [{ id: 34, star: 28 }] });
    culture(1, raiseStar(34))();
  }, [petRecord(34, { lv: 20, star: 27 })]),
  'PetsCultureView-step': withPets(() => {
    reply('pet_up_star', { rs: 0, spet: [{ id: 34, star: 15 }] });
    culture(1, raiseStar(34))();
  }, [petRecord(34, { lv: 20, star: 14 })]),
  'PetsCultureView-fed': withPets(() => {
    reply('pet_up_lv', { rs: 0, spet: [{ id: 34, lv: 23, exp: 31_000 }], sg: [{ id: 3301, nm: 41 }] });
    culture(3, (view) => {
      choose(34)(view);
      host.after(MOMENT, () =>
        seekNode('back.root.o3.scrollView.content.cell0.btnDall', view.node)?.getComponent(Button)?.click(),
      );
    })();
  }, [petRecord(34, { lv: 20, star: 14 })]),
  'PetsCultureView-empty': withPets(culture(1), []),
  'PetsCultureView-poor': withPets(culture(1, choose(1)), ownPets(), {}),
  /** Each pet in turn: `--data 113`. */
  async 'PetsCultureView-pet'(data?: unknown) {
    await withPets(culture(1, choose(Number(data) || 1)))();
  },
  FurnaceView: withPets(() => ViewMan.share().pushView('FurnaceView')),
  'FurnaceView-burning': withPets(() => {
    reply('pet_items_exchange', { rs: 0, sg: [{ id: 3401, nm: 119 }] });
    ViewMan.share().pushView('FurnaceView', undefined, (node) =>
      host.after(1500, () => node.getComponent<FurnaceView>('FurnaceView')!.convert()),
    );
  }),
  PetSetView: withPets(() => ViewMan.share().pushView('PetSetView', 1)),
  PetDecoView: withPets(() => ViewMan.share().pushView('PetDecoView')),
  'PetDecoView-empty': withPets(() => ViewMan.share().pushView('PetDecoView'), []),
};
