import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { PropertyID } from '../core/tables/Enum';
import { Item } from '../core/tables/Item';
import { playHero } from '../hero/test/screens';
import { play } from '../host/test/play';
import type { TestHost } from '../host/test/TestHost';
import type { PetRecord } from '../net/records';
import { CastleSystem } from '../stage/CastleSystem';
import { busyWith } from './busyWith';
import { Hatching } from './Hatching';
import { valuesByPet } from './PetBase';
import { PetMan } from './PetMan';
import { PetType } from './Pets';
import { givePets, petRecord } from './test/pets';

vi.spyOn(console, 'log').mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
beforeEach(async () => {
  game = await newGame();
});

/** Answers commands in the server's place. */
function answer(replies: Readonly<Record<string, object>>) {
  const host = game.host as TestHost;
  const before = host.answer;
  host.answer = (request) => {
    const reply = Object.entries(replies).find(([command]) => request.address.includes(`/${command}/`))?.[1];
    return reply ? { status: 200, text: JSON.stringify({ rs: 0, ...reply }) } : before(request);
  };
}
const query = async () => {
  const ended = vi.fn();
  PetMan.share().query(ended);
  await play(0.2);
  return ended.mock.calls.map(([ok]) => ok);
};

test('the login takes each pet once, and none beyond the tables', async () => {
  const strong = petRecord(2, { gd: 25, star: 100, sk: [{ id: 102, va: 80 }] });
  answer({ pet_info: { is: [strong, petRecord(2, { lv: 9 }), petRecord(999)] } });
  expect(await query()).toEqual([true]);
  expect(PetMan.share().pets()).toEqual([petRecord(2, { gd: 20, star: 91, sk: [{ id: 102, va: 76 }] })]);
  answer({ pet_info: { rs: 1 } });
  expect([await query(), PetMan.share().countPet()]).toEqual([[false], 0]);
});

test('an answer changes of a pet only what it names', () => {
  givePets([petRecord(2, { exp: 50, nm: 2, sk: [{ id: 102, va: 4 }] })]);
  PetMan.share().syncPets([{ id: 2, lv: 3, exp: 0, sk: [{ id: 201, va: 3 }] }, petRecord(999)]);
  const sk = [102, 201].map((id, i) => ({ id, va: 4 - i }));
  expect(PetMan.share().dataByPetId(2)).toEqual(petRecord(2, { lv: 3, nm: 2, sk }));
  expect([PetMan.share().levelBySkill(2, 301), PetMan.share().countPet()]).toEqual([1, 1]);
});

test('the pets beside the hero make him stronger, and a change of them counts at once', async () => {
  const { hero } = await playHero();
  const health = () => hero.propertyByName('healt')!;
  const of = (pet: PetRecord) => valuesByPet(pet)[PropertyID.Health];
  const alone = health();
  givePets(
    [2, 3].map((id) => petRecord(id)),
    { pids: [2, 0] },
  );
  expect(health()).toBe(alone + of(petRecord(2)));
  givePets([petRecord(2, { lv: 9 })], { pids: [2, 0] });
  expect(health()).toBe(alone + of(petRecord(2, { lv: 9 })));
  givePets([], { pids: [3, 0] });
  expect([hero.petBy(1)?.id(), health()]).toEqual([3, alone + of(petRecord(3))]);
  givePets([], { pids: [0, 0] });
  expect([hero.petBy(1), health()]).toEqual([null, alone]);
  // A new pet adds its bonus in the book of wisdom.
  const crit = () => hero.propertyByName('crit')!;
  const before = crit();
  givePets([petRecord(5)], { pids: [0, 0] });
  expect(crit()).toBe(before + 40);
});

test('pets that travel, dig or go along are busy', () => {
  givePets(
    [1, 2, 3, 81].map((id) => petRecord(id)),
    { pids: [1, 0], tpid: [81], ppid: [3, 3] },
  );
  const man = PetMan.share();
  expect([1, 2, 3, 81].map((id) => busyWith(id))).toEqual(['PET_SET_L', undefined, 'TID_DIG', 'TID_TRAVEL']);
  expect([PetType.GROUND, PetType.FLY].map((type) => man.typeNum(type))).toEqual([1, 0]);
  man.deleteDigById(3);
  expect(man.getDigPetID()).toEqual([3]);
});

const rich = { 3301: 1, 3400: 3000, 3500: 12000 };
test.each<[string, Partial<PetRecord>, { ca?: number; gd?: number; items?: object }, boolean[]]>([
  ['a young one, with nothing', {}, {}, [false, false, false, false]],
  ['dust for a star', {}, { items: { 3500: 200 } }, [true, false, false, false]],
  ['a copy', { nm: 1 }, {}, [false, true, false, false]],
  ['food', {}, { items: { 3301: 1 } }, [false, false, true, false]],
  ['food for one who has outgrown the player', { lv: 7 }, { items: { 3301: 1 } }, [false, false, false, false]],
  ['just enough gold for a skill', {}, { gd: 10000 }, [false, false, false, true]],
  [
    'gold for a skill that its grade has not taught it',
    { sk: [102, 301].map((id) => ({ id, va: 76 })) },
    { gd: 1e9 },
    [false, false, false, false],
  ],
  [
    'all that there is, at the end of all tables',
    { star: 91, gd: 20, lv: 300, nm: 9, sk: [102, 301, 201].map((id) => ({ id, va: 76 })) },
    { ca: 100, gd: 1e9, items: rich },
    [false, false, false, false],
  ],
])('what can be raised: %s', (_, grown, { ca = 1, gd = 0, items = {} }, expected) => {
  Item.replace({ 3301: { bag: 15 }, 3400: { bag: 14 }, 3500: { bag: 14 } } as never);
  game.user.sysncContent({ ca, gd });
  game.user.mItems = { ...items };
  givePets([petRecord(2, grown)]);
  const pet = PetMan.share().dataByPetId(2)!;
  expect(PetMan.share().checkPetAll(pet)).toEqual(expected);
});

test('any pet that can be raised lights the red dot', () => {
  Item.replace({ 3301: { bag: 15 } } as never);
  game.user.mItems = { 3301: 1 };
  givePets([petRecord(2, { lv: 300 })], { pids: [2, 0] });
  expect(PetMan.share().checkPets()).toBe(false);
  givePets([petRecord(3)], { pids: [2, 0] });
  expect(PetMan.share().checkPets()).toBe(true);
});

test('a hatched egg lights the red dot until it is fetched', async () => {
  const hatching = Hatching.share();
  hatching.beginPetBorn(3207);
  await play(179);
  expect([hatching.count(), hatching.getHatchingPetID()]).toEqual([false, 3207]);
  await play(2);
  expect([hatching.count(), hatching.getHatchingPetID()]).toEqual([true, 3207]);
  hatching.deletBorn(3207);
  expect(hatching.count()).toBe(false);
});

test('castles and one video shorten the time', async () => {
  vi.spyOn(CastleSystem.prototype, 'getAllCastleBuffByType').mockReturnValue(0.1);
  const hatching = Hatching.share();
  answer({ task_info: { ts: JSON.stringify([{ tp: 1, lv: 3204, st: 1000 }]) } });
  hatching.petBorInfo();
  await play(0.2);
  expect(hatching.getBornPet(3204)).toBe(1000 + 27 * 60_000);
  hatching.accelerateBorn();
  expect(hatching.getBornPet(3204)).toBe(1000 + 27 * 60_000);
});

test.each([{ rs: 1 }, { ts: 'no list' }])(
  'the game goes on when the server does not tell of eggs: %j',
  async (reply) => {
    answer({ task_info: reply });
    const told = vi.fn();
    Hatching.share().petBorInfo(told);
    await play(0.2);
    expect(told).toHaveBeenCalledOnce();
    expect(Hatching.share().getHatchingPetID()).toBe(0);
  },
);
