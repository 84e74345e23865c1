import { expect, test } from 'vitest';
import { computerPlayers } from '../../gameserver/computerPlayers';
import { did } from '../../gameserver/deeds';
import { sendMail } from '../../gameserver/mails';
import { onTestHost } from '../../gameserver/onTestHost';
import { comeHome, newClient } from '../account/test/client';
import { ItemId } from '../core/tables/ItemId';
import { friendships, requests } from '../friends/friendships.server';
import { TestHost } from '../host/test/TestHost';
import { mineOf } from '../mine/pits.server';
import { ownPets } from '../pets/test/pets';
import { NetProtocol } from './NetProtocol';
import type { Call, WireFields } from './operation';
import { operations } from './operations';

type Name = Exclude<keyof typeof operations, 'login' | 'logout'>;
interface Row {
  transport: string;
  message?: (...values: unknown[]) => unknown;
  rest?: (...values: unknown[]) => unknown;
  isQuestion(message: WireFields): boolean;
}

/** With what a deed is done where the server does not agree to 1 for each value. */
const SAID: Partial<Record<Name, readonly unknown[]>> = {
  modifyUserName: ['青禾'],
  modifyHeroFigure: [2, 1, 1, 1],
  adventureClaim: [1, 2],
  dailyStageFinish: [101, 1, 0],
  costItem: [ItemId.RenameCard],
  assignByPorperty: [{ prn: 1 }],
  petUpStar: [4],
  petUpGrade: [4],
  petDeco: [113],
  petSet: [[4, 113]],
  startPetsBorn: [1, 3207],
  slavePet: [2, 36],
  hangingBeginTime: [61],
  sendVitToFriend: [1001],
};
/** Pieces of the player's record, of which each is compared by itself, and what differs each time. */
const OTHERS: readonly Name[] = [
  'itemsInfo',
  'infoByHero',
  'servicePassword',
  'queryFriendRecommendList',
  'infoByHeroes',
];

const rows = Object.entries(operations).filter(([name]) => !['login', 'logout'].includes(name)) as [Name, Row][];
const sends = rows.filter(([, { transport }]) => ['command', 'simple'].includes(transport));
const questions = sends.filter(([name, row]) => row.isQuestion({}) && !OTHERS.includes(name));
const deeds = sends.filter(([, row]) => {
  const [before, after] = [row.message?.(1, 1, 1, 1, 1), row.rest?.(1, 1, 1, 1)];
  return !row.isQuestion({ ...(before as WireFields), ...(after as WireFields) });
});

function ask(
  [name, { message, rest }]: [Name, Row],
  value: (place: number) => unknown,
  hear: (...told: unknown[]) => void,
) {
  const values = Array.from({ length: (message?.length ?? 0) + (rest?.length ?? 0) }, (_, place) => value(place));
  values.splice(message?.length ?? 0, 0, hear);
  return (NetProtocol.share()[name] as (...values: unknown[]) => Call)(...values);
}

/** Every question is answered before a deed, and the answer arrives after it: nobody may go by what was true before. */
test('the last that is heard of each question is as true after any deed as a new answer', async () => {
  const host = new TestHost();
  const server = onTestHost(host, { leavesOut: 'nothing', textIds: undefined });
  newClient({}, { host, server });
  const { id } = await comeHome();
  server.change(id, (act) => {
    const { player } = act;
    Object.assign(player.user, { gd: 1e9, gm: 1e6, ca: 60, lv: 60, ht: 100 });
    Object.assign(player.hero!, { p: 100, s: 40, t: 40, prn: 10 });
    for (const pet of ownPets()) player.pets[pet.id] = pet;
    for (const item of [...Object.values(ItemId), 3207]) player.items[item] = 5000;
    const [friend, ...others] = computerPlayers.map(({ uid }) => uid!);
    friendships(act).ids = [friend!];
    requests(act).received = others.slice(0, 3);
    sendMail(act, { tp: 2, rw: [{ id: ItemId.Gold, nm: 5 }] });
    mineOf(act).shifts[1] = { id: 37, isPet: true, name: '', end: act.now, goods: [{ id: ItemId.Ore, nm: 7 }] };
    for (const deed of ['dig', 'raid', 'arena', 'adventure', 'forge'] as const) did(act, deed, 50);
  });
  const pass = async (milliseconds: number) => {
    host.advance(milliseconds);
    await host.settled();
    host.advance(1);
    await host.settled();
    host.advance(1);
  };
  const before = structuredClone(server.players.get(id)!);
  const begin = async () => {
    // Friends thank for a present by then.
    await pass(6000);
    const { revision } = server.players.get(id)!;
    server.players.save({ ...structuredClone(before), revision: revision + 1, answers: [] });
  };
  const heard: Partial<Record<Name, string>> = {};
  const askAll = () => {
    for (const question of questions) {
      ask(
        question,
        () => 0,
        (...told) => {
          heard[question[0]] = JSON.stringify(told, (key, value) => (key === 'rv' ? undefined : value));
        },
      );
    }
  };
  /** Deeds that the server agrees to, with their first value: some id that the questions have told. */
  const done = new Map<Name, number>();
  const perform = ([name, row]: [Name, Row], first = done.get(name) ?? 1) => {
    const said = SAID[name] ?? [first];
    return ask(
      [name, row],
      (place) => said[place] ?? 1,
      () => {},
    );
  };
  await begin();
  askAll();
  await pass(0);
  const told = Object.values(heard).flatMap((text) => [...text.matchAll(/"\w*id":(\d+)/g)].map(([, id]) => Number(id)));
  for (const deed of deeds) {
    await begin();
    for (const value of new Set([1, ...(SAID[deed[0]] ? [] : told)])) {
      perform(deed, value).ended((isDone) => isDone && done.set(deed[0], value));
      await pass(0);
      if (done.has(deed[0])) break;
    }
  }
  expect(done.size).toBeGreaterThan(50);

  const wrong: string[] = [];
  for (const deed of deeds.filter(([name]) => done.has(name))) {
    await begin();
    server.faults.set('*', { delay: 1000 });
    askAll();
    await host.settled();
    server.faults.clear();
    perform(deed);
    await pass(0);
    await pass(1000);
    await pass(0);
    const last = { ...heard };
    askAll();
    await pass(0);
    for (const [name] of questions) if (last[name] !== heard[name]) wrong.push(`${deed[0]}, ${name}`);
  }
  expect(wrong).toEqual([]);
});
