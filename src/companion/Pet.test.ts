import { beforeEach, expect, test } from 'vitest';
import { Node, Skeleton } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { prepareFigures, record } from '../hero/test/figures';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { PetMan } from '../pets/PetMan';
import { petRecord } from '../pets/test/pets';
import type { Pet } from './Pet';
import { PetBehavior } from './PetBehavior';
import { PetLoader } from './PetLoader';

const [TIGER, PARROT, ROOSTER] = [22, 102, 33];
const loader = () => PetLoader.share();

let layer: Node;
let hero: Charactar;

beforeEach(async () => {
  hush();
  layer = (await prepareFigures()).addChild(new Node('role'));
  const holder = layer.addChild(new Node('holder'));
  Object.assign(holder, { rotation: 30, z: 7 });
  hero = SpineCreator.share().createHero(record(), holder);
  hero.node.setPosition(0, 1300);
});

/** Whoever else stands on the layer, each in its place. */
const beside = () => layer.children.filter(({ name }) => name !== 'holder');
const figureOf = (place: Node) => place.children.find((child) => child.getComponent(Skeleton));
const healt = () => hero.propertyByName('healt')!;

test('both pets of the player stand beside his hero, wherever that is on the wheel, and make him stronger', async () => {
  const alone = healt();
  PetMan.share().syncPets([petRecord(TIGER), petRecord(PARROT)]);
  PetMan.share().syncHero({ pids: [TIGER, PARROT] });
  loader().loadHost(hero, false, layer, layer);
  await play();
  expect(beside().map((place) => [place.rotation, place.z, figureOf(place)?.name])).toEqual([
    [30, 7, 'laohu'],
    [30, 7, 'yingwu'],
  ]);
  const [tiger, parrot] = [1, 2].map((type) => (hero.petBy(type) as Pet).position());
  expect([Math.abs(tiger!.x) >= 136, Math.abs(tiger!.x) <= 178, tiger!.y]).toEqual([true, true, 1300]);
  expect(parrot!.y).toBeGreaterThan(1450);
  expect(healt()).toBeGreaterThan(alone);
});

test('of a hidden pet nothing is seen, not even its shadow', async () => {
  loader().load(petRecord(PARROT), hero, layer);
  hero.showPets(false);
  await play();
  expect(beside()[0]!.children.filter(({ live }) => live)).toEqual([]);
});

test('one pet takes the place of another', async () => {
  const alone = healt();
  for (const id of [ROOSTER, TIGER]) {
    hero.detachPet(1);
    loader().load(petRecord(id, { lv: 20 }), hero, layer);
    await play();
  }
  hero.resolveProperties();
  expect(beside().map((place) => figureOf(place)?.name)).toEqual(['laohu']);
  expect(healt()).toBe(alone + (hero.petBy(1) as Pet).health());
  hero.detachPet();
  hero.resolveProperties();
  expect([beside(), healt()]).toEqual([[], alone]);
});

test('a figure that loads after its pet has gone is seen nowhere, also not on the pet that is made of it next', async () => {
  loader().load(petRecord(ROOSTER), hero, layer);
  hero.detachPet();
  loader().load(petRecord(TIGER), hero, layer);
  await play();
  expect(beside().map(({ children }) => children.map(({ name }) => name))).toEqual([['laohu']]);
});

test("another player's pets have their own skills alone, and no higher levels than there are", () => {
  PetMan.share().syncPets([petRecord(TIGER, { sk: [{ id: 102, va: 50 }] })]);
  const other = SpineCreator.share().createHeroByData(record(), new Node());
  const powerOf = (pet: object) => {
    loader().loadFromData(other, [{ id: 9999 }, { id: TIGER, ...pet }], true, null, null);
    return (other.petBy(1) as Pet).property(11);
  };
  expect(powerOf({ gd: 25, star: 95, lv: 10 })).toBe(powerOf({ gd: 20, star: 91, lv: 10 }));
  expect(powerOf({})).toBe(powerOf({ sk: [], gd: 1, star: 1, lv: 1 }));
  expect(powerOf({ sk: [{ id: 102, va: 80 }] })).toBe(powerOf({ sk: [{ id: 102, va: 76 }] }));
});

test('it walks after its hero at its own pace, and stops exactly where he is', async () => {
  const pet = loader().load(petRecord(TIGER), hero, layer)!;
  await play();
  const place = beside()[0]!;
  const plays = () => figureOf(place)!.getComponent(Skeleton)!.playing(0);
  pet.walkTo(40);
  await play();
  expect([place.rotation, plays()]).toEqual([expect.closeTo(30.18), 'walk']);
  pet.walkTo(20);
  await play();
  expect(figureOf(place)!.scaleX).toBeLessThan(0);
  await play(5);
  expect([place.rotation, plays()]).toEqual([20, 'idle']);
});

test('a pet whose hero walks while its figure loads walks as soon as it shows', async () => {
  loader().load(petRecord(TIGER), hero, layer)!.updateFollow(false, -1);
  await play();
  const figure = figureOf(beside()[0]!)!;
  expect([figure.getComponent(Skeleton)!.playing(0), Math.sign(figure.scaleX)]).toEqual(['walk', -1]);
});

test('a beaten pet plays only the animation of its death', async () => {
  const pet = loader().load(petRecord(TIGER), hero, layer)!;
  await play();
  pet.takeHit(pet.health() + 5, false);
  expect([pet.health(), pet.doAnimate('walk', true)]).toEqual([0, false]);
  expect(figureOf(beside()[0]!)!.getComponent(Skeleton)!.playing(0)).toBe('die');
});

test('at home it wanders from end to end, and looks where it goes', async () => {
  const figure = layer.addChild(new Node());
  figure.scale = 0.5;
  figure.addComponent(PetBehavior).setArea({ width: 400 });
  const seen = new Set<string>();
  let last = 0;
  for (let i = 0; i < 400; i++) {
    await play(0.25);
    expect(Math.abs(figure.x)).toBeLessThan(153);
    if (figure.x !== last && Math.abs(figure.x) < 120) seen.add(`${Math.sign(figure.x - last)} ${figure.scaleX}`);
    last = figure.x;
  }
  expect([...seen].sort()).toEqual(['-1 -0.5', '1 0.5']);
});
