import { beforeEach, expect, test, vi } from 'vitest';
import { game } from '../core/views/game';
import { loadResource } from '../core/zorv';
import { loadedAsset, type Node, releaseAsset, Skeleton } from '../engine';
import { play } from '../host/test/play';
import type { HeroBlock } from '../net/records';
import type { Charactar } from './Charactar';
import { SpineCreator } from './SpineCreator';
import { Timeline } from './Timeline';
import { prepareFigures, record } from './test/figures';

let scene: Node;
const creator = SpineCreator.share();

beforeEach(async () => {
  scene = await prepareFigures();
});

/** The picture that a figure shows in a slot. */
function shown(figure: Charactar, slot: string) {
  const [place] = figure.node.getComponent(Skeleton)!.source!.places(slot, slot);
  const { u, v, texture } = place!.sequence.regions[0]!;
  return [u, v, texture.texture.uid].join();
}

test('a hero waits in the pool for the next of its archetype', () => {
  const man = creator.createHero(record(), scene);
  creator.freeHero(man);
  const woman = creator.createHero(record({ hid: 2 }), scene);
  expect([woman === man, woman.HeroId]).toEqual([false, 2]);
  expect(creator.createHero(record(), scene)).toBe(man);
});

test('a monster uses the figure that was freed last', () => {
  const [one, other] = [11, 11].map((hid) => creator.createWrestleMonster({ hid }, scene));
  creator.freeMonster(one);
  creator.freeMonster(other);
  const seen: string[] = [];
  const next = creator.createWrestleMonster({ hid: 11 }, scene, (spine) => seen.push(spine));
  expect([next === other, seen]).toEqual([true, ['yemanren']]);
  expect(['name', 'character_type', 'healt'].map((key) => next.propertyByName(key as 'healt'))).toEqual([
    'TID_MONSTER_11',
    1,
    143,
  ]);
});

test('a reused figure shows nothing of what it wore before', async () => {
  const drawn = shown(creator.createHeroByData(record({ mei: 0, hai: 0 }), scene, null, true), 'weapon');
  const knight = creator.createHeroByData(record({}, 7), scene, null, true);
  expect(shown(knight, 'weapon')).not.toBe(drawn);
  creator.freeHero(knight);
  const beggar = creator.createHeroByData(record({ mei: 0 }), scene, null, true);
  expect([beggar === knight, shown(beggar, 'weapon')]).toEqual([true, drawn]);
});

test('pictures that load for an earlier look are ignored', async () => {
  releaseAsset('atlas', 'texture/skin1');
  expect(loadedAsset('atlas', 'texture/skin1')).toBeNull();
  const hero = creator.createHeroByData(record({}, 7), scene, null, true);
  // The woman's clothes are loaded, the man's are not.
  hero.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data: { hid: 2, mei: 5003 } });
  const chosen = shown(hero, 'weapon');
  await play();
  expect(loadedAsset('atlas', 'texture/skin1')).not.toBeNull();
  expect(shown(hero, 'weapon')).toBe(chosen);
  expect(chosen).toBe(shown(creator.createHeroByData(record({ hid: 2 }, 3), scene, null, true), 'weapon'));
});

test('dressing one hero leaves the others as they are', () => {
  const [one, other] = [record(), record()].map((each) => creator.createHeroByData(each, scene, null, true));
  const before = shown(other!, 'shield');
  one!.componentByName('EquComponent')!.updateAvatar(2, 5109);
  expect(shown(one!, 'shield')).not.toBe(before);
  expect(shown(other!, 'shield')).toBe(before);
});

test('a fighting copy has the stats of its original, and its skills', () => {
  const original = creator.createHero(record({ sth: 12, ss: [{ id: 3, va: 4 }] }, 4), scene, {
    contentBy: () => 9 as never,
  });
  const stats = ['healt', 'close_power', 'crit', 'castle_level', 'combat_power'] as const;
  const of = (figure: Charactar) => stats.map((key) => figure.propertyByName(key));
  const copy = creator.createClonedHero(scene, original);
  expect(of(copy)).toEqual(of(original));
  expect(of(copy)[3]).toBe(9);
  expect(copy.componentByName('SkillComponent')!.pointById(3)).toBe(4);
  expect(shown(copy, 'weapon')).toBe(shown(original, 'weapon'));
});

test('a hero for display has no stats and does not fight', () => {
  const hero = creator.createHeroByData(record(), scene, { ca: 5, ps: [] }, true);
  const keys = ['lv', 'exp', 'castle_level', 'name', 'base_healt'] as const;
  expect(keys.map((key) => hero.propertyByName(key))).toEqual(keys.map(() => undefined));
  expect(hero.componentByName('Wrestle')).toBeUndefined();
});

test('an unknown archetype from outside is a man', () => {
  expect(creator.createHero(record({ hid: 11 }), scene).HeroId).toBe(1);
});

test('a skeleton that loads too late is dropped', async () => {
  const screen = scene.addChild(creator.getSpineNode());
  const seen: unknown[] = [];
  creator.allocAsync('men', screen, { x: 3, y: 4 }, 0.5, (node) => seen.push(node.scale, node.position));
  await play();
  expect(seen).toEqual([0.2, { x: 3, y: 4 }]);
  creator.allocAsync('men', screen, null, 1, () => seen.push('late'));
  vi.spyOn(console, 'error').mockReturnValueOnce();
  creator.allocAsync('nobody', scene, null, 1, undefined, () => seen.push('failed'));
  screen.destroy();
  await play();
  expect(seen.slice(2)).toEqual(['failed']);
});

test('where only the file is loaded, a figure keeps its time without a picture', async () => {
  scene.destroyAllChildren();
  creator.destroy();
  releaseAsset('skeleton', 'spines/yemanren');
  loadResource('spines/yemanren', 'json', 1);
  await play();
  const monster = creator.createWrestleMonster({ hid: 11 }, scene);
  expect(monster.spine()).toBeInstanceOf(Timeline);
  const heard: string[] = [];
  monster.addAnimationListeners({ onCharactarAnimation: ({ type, animation }) => heard.push(`${type} ${animation}`) });
  monster.doAnimate('die');
  monster.spine()!.update?.(5);
  expect(heard).toEqual(['complete die']);
  expect(monster.addSpineEffect('status_stunned', 'stun', true)).toBeNull();
  expect(monster.addBuffEffect('status_poison', 'shadow', 31).source).toBeNull();
});

test('a copy of a hero changes clothes with him, until it is used for another one', () => {
  const original = creator.createHero(record({ mei: 5001 }), scene);
  const likeness = creator.createClonedHero(scene, original, true);
  const worn = () => likeness.componentByName('EquComponent')!.displayInfoByIndex(0)[0];
  const wear = (mei: number) =>
    original.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data: { mei, hid: 2 } as HeroBlock });
  wear(5007);
  expect([worn(), likeness.HeroId]).toEqual([5007, 2]);
  creator.freeHero(likeness);
  creator.createClonedHero(scene, creator.createHero(record({ hid: 2, mei: 5002 }), scene), true);
  wear(5010);
  expect(worn()).toBe(5002);
});
