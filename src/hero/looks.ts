import { Skin } from '../core/Skin';
import { ViewMan } from '../core/ViewMan';
import { loadResource } from '../core/zorv';
import { type AssetType, Node } from '../engine';
import type { HeroRecord } from '../net/records';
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
};
