import { computerPlayers } from '../../gameserver/computerPlayers';
import { EffectSystem } from '../battle/EffectSystem';
import { PetLoader } from '../companion/PetLoader';
import { Item } from '../core/tables/Item';
import { Skin } from '../core/tables/Skin';
import { loaded } from '../core/test/waits';
import { ViewMan } from '../core/views/ViewMan';
import { Label, Node } from '../engine';
import { outfit } from '../equipment/ids';
import { Refining } from '../equipment/Refining';
import { host } from '../host/host';
import type { HeroRecord, PetRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { givePets } from '../pets/test/pets';
import { Charactar } from './Charactar';
import { PropView } from './PropView';
import { SkillView } from './SkillView';
import { SpineCreator } from './SpineCreator';

/** Loads the resources of dressed heroes. */
export async function loadHeroes() {
  await Promise.all([
    ...['spines/men', 'spines/women'].map((path) => loaded('skeleton', path)),
    ...['texture/skin1', 'texture/skin2'].map((path) => loaded('atlas', path)),
    new Promise((resolve) => Skin.loadJSON(resolve)),
  ]);
}

function stage() {
  return ViewMan.share().layer()!.addChild(new Node('stage'));
}

const person = (hid: number, style: number, has: 0 | 1): Partial<HeroRecord> => ({
  hid,
  has,
  h: 1 + (style % 6),
  e: 1 + (style % 7),
  m: 1 + (style % 7),
  ...outfit(style),
});

/** The player's hero after some weeks, with points to spend and two pets. By default he owns all pets. */
export async function grown(pets?: PetRecord[]) {
  await Promise.all([loadHeroes(), ...[Item, Refining].map((table) => new Promise((done) => table.loadJSON(done)))]);
  const ids = { id: 6, cd: 10006, sk: '', sn: '', dd: {}, dt: 0 };
  const user = UserSystem.share().updateHostUser({ ...ids, na: '小石头', ca: 12, gm: 860 });
  const points = { p: 12, sth: 46, prn: 20, blk: 12, doe: 8, crt: 15 };
  const learnt = { s: 3, ss: [1, 2, 3].map((id) => ({ id, va: [80, 80, 5][id - 1]! })), t: 2, ts: [{ id: 3, va: 7 }] };
  const slots = { me: 14, di: 9, sh: 17, ha: 4, dr: 12, so: 2 };
  const record = { ...person(1, 7, 1), lv: 12, ...points, ...learnt, ...slots } as HeroRecord;
  const home = stage();
  const hero = SpineCreator.share().createHero(record, home, user, true);
  home.removeFromParent();
  Charactar.main = hero;
  givePets(pets);
  return hero;
}

const open = (view: 'HeroView' | 'PropView' | 'SkillView' | 'TalentView') => async () => {
  await grown();
  ViewMan.share().pushView(view);
};

export const looks = {
  HeroView: open('HeroView'),
  'HeroView-alone': async () => {
    await grown();
    givePets([], { pids: [] });
    ViewMan.share().pushView('HeroView');
  },
  'HeroView-visitor': async () => {
    await grown();
    const home = stage();
    const { ho } = computerPlayers[23]!;
    const visitor = SpineCreator.share().createHero(ho, home, null, true);
    PetLoader.share().loadFromData(visitor, ho.pets ?? [], false, null, null);
    home.removeFromParent();
    ViewMan.share().pushView('HeroView', visitor);
  },
  'PropView-pending': async () => {
    await grown();
    ViewMan.share().pushView('PropView', undefined, (node) => {
      host.after(100, () => {
        const view = node.getComponent(PropView)!;
        for (const attribute of [1, 1, 1, 5, 5, 3]) view.add(null, attribute);
      });
    });
  },
  PropView: open('PropView'),
  SkillView: async () => {
    await grown();
    ViewMan.share().pushView('SkillView', undefined, (node) =>
      host.after(100, () => node.getComponent(SkillView)!.select(null, 2)),
    );
  },
  TalentView: open('TalentView'),

  /** Men and women in all styles, with and without their hats. */
  async heroes() {
    await loadHeroes();
    const figures = stage();
    for (let style = 1; style <= 15; style++) {
      for (const hid of [1, 2]) {
        const place = figures.addChild(new Node());
        place.setPosition(-430 + ((style - 1) % 5) * 215, 600 - Math.floor((style - 1) / 5) * 600 - (hid - 1) * 290);
        SpineCreator.share().createHeroByData(person(hid, style, style % 2 ? 1 : 0), place, null, true).node.scale =
          0.33;
      }
    }
  },

  /** Each hair, from left to right, under five hats: `--data '{"hid": 2, "first": 6}'`. */
  async hats(data?: unknown) {
    await loadHeroes();
    const { hid = 1, first = 1 } = (data ?? {}) as { hid?: number; first?: number };
    const figures = stage();
    for (let i = 0; i < 30; i++) {
      const place = figures.addChild(new Node());
      place.setPosition(-450 + (i % 6) * 180, 590 - Math.floor(i / 6) * 370);
      const record = { ...person(hid, first + Math.floor(i / 6), 1), h: 1 + (i % 6) };
      SpineCreator.share().createHeroByData(record, place, null, true).node.scale = 0.36;
    }
  },

  /** What fights put over the fighters, numbers and flashes again and again. */
  async effects() {
    await loadHeroes();
    const effects = ['status_stunned', 'status_shielded', 'status_blind', 'heal', 'power', 'time'];
    await Promise.all(effects.map((name) => loaded('skeleton', `spines/${name}`)));
    const figures = stage();
    const hero = (x: number, y: number, style: number) => {
      const place = figures.addChild(new Node());
      place.setPosition(x, y);
      return SpineCreator.share().createHeroByData(person(1 + (style % 2), style, 1), place, null, true);
    };
    const hangs = ['stun', 'hudun', 'zhimang', 'shadow', 'shadow', 'shadow'] as const;
    const scales = [0.3, 1.5, 1, 0.38, 0.38, 0.38];
    effects.forEach((name, i) => {
      hero(-350 + (i % 3) * 350, 450 - Math.floor(i / 3) * 450, i + 4).addSpineEffect(name, hangs[i]!, true, scales[i]);
    });
    const { node } = hero(-350, -450, 12);
    hero(0, -450, 13).addBuffEffect('status_poison', 'shadow', 31);
    const struck = hero(350, -450, 14);
    struck.doAnimate('hit');
    host.every(1500, () => {
      const system = EffectSystem.share();
      const show = (id: number, x: number, text?: string, z?: number) => {
        const effect = system.allocSfx(node.parent, { x, y: 60 }, id, 8, { time: 0.3, p: { x: 10, y: 300 } }, z);
        const label = effect.source?.node.getComponent(Label);
        if (label && text) label.text = text;
        if (effect.source) effect.source.node.scale = 0.3;
      };
      show(28, -80, '1234');
      show(26, 80, '2468');
      show(30, 240);
      system.setSfxPosition(system.allocSfx(struck.hangNodeByName('shadow'), struck.position(), 38), { x: 0, y: 80 });
    });
  },
};
