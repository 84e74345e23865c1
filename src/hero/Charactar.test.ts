/*
 * Checks how a Charactar handles death, animation events, server data, effects, reuse and pets.
 * Before each test one hero is created in a prepared scene, and the tests share both through
 * `figure` and `scene`. They call the figure directly and read the result from its tracks, nodes
 * and properties, awaiting `play` first where loading or animation needs time to pass. Pets are
 * plain objects with only a few methods.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { game } from '../core/views/game';
import { type Node, Skeleton } from '../engine';
import { play } from '../host/test/play';
import type { Charactar } from './Charactar';
import type { FigurePet } from './FigurePet';
import { SpineCreator } from './SpineCreator';
import { type FakeWrestle, prepareFigures, record } from './test/figures';

let scene: Node;
let figure: Charactar;

beforeEach(async () => {
  scene = await prepareFigures();
  figure = SpineCreator.share().createHeroByData(record(), scene, { ca: 5, ps: [] });
});

const playing = (track = 0) => figure.spine()!.playing(track);

test('a dead figure plays only the animation of its death', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  figure.doAnimate('hit', false, 1);
  figure.setProperty('cur_healt', 0);
  // Both calls are refused at zero health, but only doAnimate logs it; doAnimateBy drops its
  // animation silently, hence exactly one log entry.
  figure.doAnimate('win');
  figure.doAnimateBy('idle');
  expect([playing(0), playing(1)]).toEqual(['idle', 'hit']);
  expect(log).toHaveBeenCalledExactlyOnceWith('do animate fail, is dead:  win');
  // Death passes the check and clears track 1 first, so the hit there does not go on over it.
  figure.doAnimate('die');
  expect([playing(0), playing(1)]).toEqual(['die', null]);
});

test('an action with several animations plays any of them', () => {
  // With even odds, 20 picks miss one of the two names about once in 500,000 runs.
  const seen = new Set(Array.from({ length: 20 }, () => figure.nameByAction(['walk1', 'walk2'])));
  expect([...seen].sort()).toEqual(['walk1', 'walk2']);
});

test('each event of its animations is passed to every listener, with the figure', async () => {
  const heard: unknown[] = [];
  const listener = { onCharactarAnimation: (event: object, who: Charactar) => heard.push([event, who === figure]) };
  figure.addAnimationListeners(listener);
  figure.doAnimate('attack1');
  await play(1);
  expect(heard).toEqual([
    [{ type: 'event', animation: 'attack1', eventData: 'hit' }, true],
    [{ type: 'complete', animation: 'attack1' }, true],
  ]);
  figure.removeAnimationListener(listener);
  figure.doAnimate('attack1');
  await play(1);
  expect(heard).toHaveLength(2);
});

// Zero counts as absent, so an exp of 0 leaves 7 in place. An id is taken over only if it differs
// from the present one and is a key of Charactars: 2 passes and marks the data dirty, 1 and 7 do
// not.
test.each([
  [{ lv: 9, exp: 0 }, { lv: 9, exp: 7, id: 1 }, undefined],
  [{ hid: 1 }, { lv: 3, exp: 7, id: 1 }, undefined],
  [{ hid: 2 }, { lv: 3, exp: 7, id: 2 }, true],
  [{ hid: 7 }, { lv: 3, exp: 7, id: 1 }, undefined],
])('takes over from the server what %o says', (data, kept, dirty) => {
  // A copy, because responseEvent writes hid_dirty into the data that it is given.
  const block = { ...data } as { hid_dirty?: boolean };
  figure.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data: block });
  const [lv, exp, id] = (['lv', 'exp', 'id'] as const).map((key) => figure.propertyByName(key));
  expect([{ lv, exp, id }, block.hid_dirty]).toEqual([kept, dirty]);
});

test('an effect with a skeleton can be removed while it is loading', async () => {
  const node = figure.addSpineEffect('men', 'stun', true, 0.3)!;
  expect(node.parent).toBe(figure.hangNodeByName('stun'));
  // The load is still pending here; its callback finds the skeleton no longer valid and leaves it
  // alone.
  figure.removeSpineEffect('men');
  await play(0.1);
  expect([node.valid, figure.hangNodeByName('stun')!.children]).toEqual([false, []]);
  // A second call plays the same effect again.
  const again = figure.addSpineEffect('women', 'hudun', false);
  await play(0.1);
  // Effects are kept by name alone, so asking for another hang node neither moves the effect nor
  // makes a second one.
  expect(figure.addSpineEffect('women', 'stun', true)).toBe(again);
  expect(again!.getComponent(Skeleton)!.source).not.toBeNull();
});

test('effects keep their size and stand upright on a figure that looks the other way', async () => {
  const hang = figure.hangNodeByName('zhimang')!;
  figure.node.setScale(-0.5, 0.5);
  await play();
  // The hang node gets 1 / -0.5 = -2 across and 2 upwards, which cancels the figure's own -0.5 and
  // 0.5.
  expect([hang.scaleX * figure.node.scaleX, hang.scaleY * figure.node.scaleY]).toEqual([1, 1]);
  expect(hang.y).toBeGreaterThan(300);
});

test('a freed figure has no properties, and its components do nothing until they are needed again', () => {
  const creator = SpineCreator.share();
  const wrestle = figure.componentByName('Wrestle') as unknown as FakeWrestle;
  const hangNodes = figure.node.children.length;
  expect(figure.addBuffEffect('status_poison', 'shadow', 31)).toBe(figure.addBuffEffect('status_poison', 'shadow', 31));
  const free = vi.fn();
  figure.attachPet(1, { free } as unknown as FigurePet);
  creator.freeHero(figure);
  // Freeing twice must neither free the pet again nor hand the same figure to two later heroes.
  creator.freeHero(figure);
  expect([figure.propertyByName('id'), figure.petBy(1), figure.node.parent]).toEqual([undefined, null, null]);
  expect(figure.hangNodeByName('shadow')!.children).toEqual([]);
  expect(free).toHaveBeenCalledOnce();

  const visitor = creator.createHero(record({ na: '阿福' }), scene);
  expect([visitor, visitor.node.children.length]).toEqual([figure, hangNodes + 1]);
  visitor.resolveProperties();
  expect(wrestle.entered).toBe(0);
  expect(creator.createHero(record(), scene)).not.toBe(figure);
});

test('both pets get every event, the flying one first', () => {
  const heard: string[] = [];
  const pet = (name: string) =>
    ({
      notifyHeroDead: () => heard.push(name),
      propertyToHero: () => 5,
      update() {},
      free() {},
    }) as unknown as FigurePet;
  expect(figure.valueByPetsToHero('relive_odds')).toBe(0);
  figure.attachPet(1, pet('ground'));
  figure.attachPet(2, pet('fly'));
  figure.sendDeadToPets();
  // The flying pet comes first although it was attached last, and the gifts add up: 5 + 5 = 10.
  expect([heard, figure.valueByPetsToHero('relive_odds')]).toEqual([['fly', 'ground'], 10]);
  figure.detachPet(2);
  expect([figure.petBy(1), figure.petBy(2)]).toEqual([expect.anything(), null]);
});

test('an unknown component is an error', () => {
  // The cast gets the unknown name past the type check, so that the failure comes at run time.
  expect(() => figure.addComponent('Constructor' as 'Avatar')).toThrow('Constructor');
});
