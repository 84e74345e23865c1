import { computerPlayers } from '../../gameserver/computerPlayers';
import { Skin } from '../core/Skin';
import { ViewMan } from '../core/ViewMan';
import { loadResource } from '../core/zorv';
import { type AssetType, Node } from '../engine';
import { HomeScene } from '../home/HomeScene';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { HeroRecord } from '../net/records';
import { CharactarSystem } from './CharactarSystem';
import { SpineCreator } from './SpineCreator';

const load = (type: AssetType, path: string) =>
  new Promise<void>((resolve) => loadResource(path, type, 1, () => resolve()));

/** What dressed heroes need. */
async function loadHeroes() {
  await Promise.all([
    ...['spines/men', 'spines/women'].map((path) => load('skeleton', path)),
    ...['texture/skin1', 'texture/skin2'].map((path) => load('atlas', path)),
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
  mei: 5000 + style,
  dii: 5200 + style,
  shi: 5100 + style,
  hai: 5300 + style,
  dri: 5400 + style,
  soi: 5500 + style,
});

export const looks = {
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

  /** The player's hero at home, with visitors around the corner: ten, or as many as asked for. */
  async visitors(count: unknown = 10) {
    await loadHeroes();
    const visitors = computerPlayers.slice(0, 1 + Number(count)).map(({ ho }) => ho as HeroRecord);
    reply('rand_hero_info', { rs: 0, r: visitors.slice(1) });
    await new Promise((resolve) => HomeScene.share().init(resolve));
    CharactarSystem.share().createCharactar(visitors[0]!, true, false);
    const role = HomeScene.share().nodeByRole()!;
    role.parent!.rotation = -110;
    CharactarSystem.share().moveMainCharactar(110);
    host.after(500, () => {
      role.children.forEach((holder, i) => {
        if (i) holder.rotation = 85 + i * 5;
      });
    });
  },
};
