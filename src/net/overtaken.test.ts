import { expect, test } from 'vitest';
import type { Act } from '../../gameserver/Act';
import { computerPlayers } from '../../gameserver/computerPlayers';
import { did } from '../../gameserver/deeds';
import { handlers } from '../../gameserver/features';
import { sendMail } from '../../gameserver/mails';
import { onTestHost } from '../../gameserver/onTestHost';
import { comeHome, hideCounts, newClient } from '../account/test/client';
import { ItemId } from '../core/tables/ItemId';
import { Origin, pieceId } from '../equipment/ids';
import { Make, TravelStoreItem } from '../equipment/Make';
import { friendships, gifts, requests } from '../friends/friendships.server';
import { TICKET } from '../fruit/rules';
import { TestHost } from '../host/test/TestHost';
import { CARDS } from '../mail/cards';
import { mineOf } from '../mine/pits.server';
import { dataBy } from '../pets/PetBase';
import { ownPets } from '../pets/test/pets';
import { attackedBy } from '../raid/feuds.server';
import { Supply } from '../raid/rules';
import { NoviceGoal } from '../tasks/NoviceGoal';
import { NetProtocol } from './NetProtocol';
import type { Call, WireFields } from './operation';
import { operations } from './operations';
import { roomsOf } from './Requests';
import { playerId } from './UserSystem';

type Name = Exclude<keyof typeof operations, 'login' | 'logout'>;
interface Row {
  name: string;
  transport: string;
  message?: (...values: unknown[]) => unknown;
  rest?: (...values: unknown[]) => unknown;
  isQuestion(message: WireFields): boolean;
}

/** The second run is against a server that counts no changes: there it holds for what the client asks by itself. */
const COUNTS = !process.env.LEAVES_OUT;
const FRIEND = 1001;
const PIECE = pieceId({ origin: Origin.Road, line: 1, colour: 1, slot: 0, grade: 0 });
const [DRAWING, { items: materials }] = [...Make][0]!;

/** What was answered to each question. */
// biome-ignore lint/suspicious/noExplicitAny: answers of any kind
type Answers = Record<string, any>;

/** With what a deed is done that takes more than an id that some answer has told, and 1 for all else. */
const SAID: Partial<Record<Name, readonly unknown[] | ((answers: Answers) => readonly unknown[])>> = {
  selectHero: [1, '小满', 1, 2, 3],
  modifyUserName: ['青禾'],
  modifyHeroFigure: [2, 1, 1, 1],
  uploadAvatarUrl: ['https://game.test/me.png'],
  uploadPartTutorial: ['{}'],
  adventureBegin: [1, [{ tp: 1, id: 4, ft: 0 }]],
  adventureClaim: [1, 2],
  requestSportsWrestle: ({ requestSportsInfomation: [{ is }] }) => [is[0]],
  dailyStageFinish: [101, 1, 0],
  refiningEquipment: [[{ id: PIECE, nm: 1 }], [], PIECE],
  forgeItem: [DRAWING],
  buyTravelItem: [TravelStoreItem[0]!.gid],
  costItem: [ItemId.RenameCard],
  sendVitToFriend: [FRIEND],
  sendPiecesToFriend: [FRIEND, CARDS[0]],
  assignByPorperty: [{ prn: 1 }],
  slavePet: [2, 36],
  requestSlaveWrestle: ({ slaveSearch: [{ is }] }) => [is[0].uid, 2],
  startPetsBorn: [1, 3207],
  petUpStar: [4],
  petUpGrade: [113],
  petUpLv: [1, ItemId.PetFood],
  petSkillUp: [4, dataBy(4)!.skills[0]!.id],
  petDeco: [113],
  petSet: [[4, 113]],
  wantedBySligshot: ({ wantedInfo: [, { is }] }) => {
    const { ouid, duid } = is.find((poster: { duid: number }) => poster.duid);
    return [ouid, duid];
  },
  shareInviteGet: () => [0, playerId()],
  hangingBeginTime: [61],
  stageFinish: [61],
  mainTaskByGet: ({ mainTask: [, { is }] }) => [is.ftp, is.idx],
};

/** What has happened before some deeds, and would be in the way of others. */
const BEFORE: Partial<Record<Name, (act: Act) => void>> = {
  selectHero({ player }) {
    player.hero = null;
  },
  adventureBegin({ player }) {
    // For one pet on the ground.
    Object.assign((player.parts.adventures as { fields: object[] }).fields[1]!, { aid: 112 });
  },
  finishPetsBorn({ player }) {
    player.parts.nest = { egg: 3207, st: 1, videos: 0, seen: 0 };
  },
  getFirstFlushReward({ player }) {
    player.parts.payments = { open: {}, paid: [], packs: [], cards: {}, hasOneYuanPack: true };
  },
  shareInviteGet(act) {
    did(act, 'invitation', 1, act.player.id);
  },
  stageFinish({ player }) {
    player.idle.gt = 1;
  },
  receiveNoviceStage({ player }) {
    player.parts.noviceGoals = { claimed: NoviceGoal[0]!.goals.map(({ id }) => id) };
  },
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
const sends = rows.filter(([, { transport, name }]) => ['command', 'simple'].includes(transport) && name in handlers);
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

/** How a deed can be done: with these values, after another one when it needs that. */
interface Way {
  deed: [Name, Row];
  values: readonly unknown[];
  after?: Way;
}

async function newWorld() {
  const host = new TestHost();
  const server = onTestHost(host, { leavesOut: 'nothing' });
  newClient({}, { host, server });
  if (!COUNTS) hideCounts(host);
  const { id } = await comeHome();
  server.change(id, (act) => {
    const { player } = act;
    Object.assign(player.user, { gd: 1e9, gm: 1e6, ca: 60, lv: 60, ht: 9000 });
    Object.assign(player.hero!, { p: 100, s: 40, t: 40, prn: 10 });
    for (const pet of ownPets()) player.pets[pet.id] = pet;
    const items = [...Object.values(ItemId), ...Object.values(Supply), ...CARDS, ...materials.map((one) => one.id)];
    for (const item of [...items, TICKET, PIECE, 3207]) player.items[item] = 5000;
    const [friend, ...others] = computerPlayers.map(({ uid }) => uid!);
    friendships(act).ids = [friend!];
    gifts(act).received[FRIEND] = 1;
    requests(act).received = others.slice(0, 3);
    attackedBy(act, FRIEND);
    sendMail(act, { tp: 2, rw: [{ id: ItemId.Gold, nm: 5 }] });
    mineOf(act).shifts[1] = { id: 37, isPet: true, name: '', end: act.now, goods: [{ id: ItemId.Ore, nm: 7 }] };
    for (const deed of ['dig', 'raid', 'arena', 'adventure', 'forge'] as const) did(act, deed, 50);
    Object.assign(player.parts, {
      fruit: { tn: 10 },
      piggyBank: { cl: 0, nm: 1, gd: 5 },
      recharges: { hasFirstReward: false, paidInTest: 500 },
      shares: { all: 0, nm: 100, nt: 0, cl: [], invited: [[], []], scl: 0 },
    });
  });
  const pass = async (milliseconds = 0) => {
    host.advance(milliseconds);
    await host.settled();
    host.advance(1);
    await host.settled();
    host.advance(1);
  };

  const heard: Answers = {};
  const askEach = () => {
    for (const question of questions) {
      ask(
        question,
        () => 0,
        (...told) => {
          heard[question[0]] = told;
        },
      );
    }
  };
  const askAll = () => (COUNTS ? askEach() : NetProtocol.share().read(askEach));
  askAll();
  await pass();
  const answers = { ...heard };
  const before = structuredClone(server.players.get(id)!);
  const state = () => server.players.get(id)!;
  /** All is as it was at first, but for what the deed needs. */
  const begin = async (name: Name) => {
    // Friends thank for a present by then.
    await pass(6000);
    server.players.save({ ...structuredClone(before), revision: state().revision + 1, answers: [] });
    const prepare = BEFORE[name];
    if (prepare) server.change(id, prepare);
  };
  return { host, server, pass, heard, askAll, answers, state, begin };
}
type World = Awaited<ReturnType<typeof newWorld>>;

const idsIn = (answer: unknown) => [...JSON.stringify(answer).matchAll(/"\w*id":"?(\d+)/g)].map(([, id]) => Number(id));

/** Does a deed. Returns whether the server agrees, and what it answers. */
async function perform({ pass, state }: World, { deed, values }: Way) {
  const { revision } = state();
  const done = { isDone: false, hasChanged: false, answer: [] as unknown[] };
  const call = ask(
    deed,
    (place) => (place in values ? values[place] : 1),
    (...told) => {
      done.answer = told;
    },
  );
  call.ended((isDone) => {
    done.isDone = isDone;
  });
  await pass();
  return { ...done, hasChanged: done.isDone && state().revision > revision };
}

/** Finds out with which ids a deed changes something; else the server shall at least agree to it. */
async function findWays(world: World) {
  const ways = new Map<Name, Way>();
  const idle = new Set<Name>();
  const tries = async (way: Way) => {
    const { isDone, hasChanged } = await perform(world, way);
    const [name] = way.deed;
    if (hasChanged || (isDone && !ways.has(name))) ways.set(name, way);
    if (hasChanged) idle.delete(name);
    else if (isDone) idle.add(name);
    return hasChanged;
  };
  const ids = [1, ...new Set(idsIn(world.answers))];
  for (const deed of deeds) {
    const said = SAID[deed[0]];
    const told = typeof said === 'function' ? said(world.answers) : said;
    await world.begin(deed[0]);
    for (const values of told ? [told] : ids.map((one) => [one])) if (await tries({ deed, values })) break;
  }
  // The others can follow from a deed of their room, as the end of a fight from its beginning.
  for (const deed of deeds) {
    const rooms = roomsOf(deed[1].name);
    for (const after of [...ways.values()]) {
      if (ways.has(deed[0]) && !idle.has(deed[0])) break;
      if (!roomsOf(after.deed[1].name).some((room) => rooms.includes(room))) continue;
      await world.begin(after.deed[0]);
      const { answer } = await perform(world, after);
      const all = [1, ...idsIn(answer)].flatMap((one) => [0, 1, 2].map((other) => [one, other]));
      for (const values of all) if (await tries({ deed, values, after })) break;
    }
  }
  return ways;
}

/**
 * Every question is answered before a deed, and the answer arrives after it: nobody may go by what was true before. Some
 * ten thousand requests take their time on a busy machine.
 */
test('the last that is heard of each question is as true after any deed as a new answer', async () => {
  const world = await newWorld();
  const { host, server, pass, heard, askAll, begin } = world;
  const ways = await findWays(world);
  // `SAID` and `BEFORE` can tell how the server agrees to these.
  expect(deeds.map(([name]) => name).filter((name) => !ways.has(name))).toEqual([]);

  const known = () =>
    questions.map(([name]) => JSON.stringify(heard[name], (key, value) => (key === 'rv' ? 0 : value)));
  const wrong: string[] = [];
  for (const [name, way] of ways) {
    await begin(way.after?.deed[0] ?? name);
    if (way.after) await perform(world, way.after);
    server.faults.set('*', { delay: 1000 });
    askAll();
    host.advance(1);
    await host.settled();
    server.faults.clear();
    if (!(await perform(world, way)).isDone) wrong.push(name);
    await pass(1000);
    await pass();
    const last = known();
    askAll();
    await pass();
    const now = known();
    for (const [place, [question]] of questions.entries())
      if (last[place] !== now[place]) wrong.push(`${name}, ${question}`);
  }
  expect(wrong).toEqual([]);
}, 240_000);
