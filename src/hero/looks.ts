import { computerPlayers } from '../../gameserver/computerPlayers';
import { EffectSystem } from '../battle/EffectSystem';
import { Skin } from '../core/Skin';
import { ViewMan } from '../core/ViewMan';
import { loadResource } from '../core/zorv';
import { type AssetType, Label, Node } from '../engine';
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

  /** What fights put over the fighters, numbers and flashes again and again. */
  async effects() {
    await loadHeroes();
    const effects = ['status_stunned', 'status_shielded', 'status_blind', 'heal', 'power', 'time'];
    await Promise.all(effects.map((name) => load('skeleton', `spines/${name}`)));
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
