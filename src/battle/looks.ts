import { PetSkills } from '../companion/PetSkills';
import { WorldScene } from '../core/app/WorldScene';
import { Item } from '../core/tables/Item';
import { Skin } from '../core/tables/Skin';
import { loaded, seconds } from '../core/test/waits';
import { ViewMan, type ViewName } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Node, touchStart } from '../engine';
import { Refining } from '../equipment/Refining';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { HomeScene } from '../home/HomeScene';
import { led } from '../home/looks';
import { host } from '../host/host';
import type { HeroRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { skillsByUnlock } from '../pets/PetBase';
import { PetMan } from '../pets/PetMan';
import { Stages } from '../stage/Stages';
import { FightAutoSystem } from './FightAutoSystem';
import { FightSystem } from './FightSystem';
import type { StageFight } from './StageFight';
import { StageFightLoader } from './StageFightLoader';

const untilOpen = (view: ViewName) =>
  new Promise<void>((resolve) => {
    const stop = host.every(50, () => {
      if (!ViewMan.share().activedView(view)) return;
      stop();
      resolve();
    });
  });

const someone: Partial<HeroRecord> = {
  ...{ hid: 1, na: '小石头', lv: 30, has: 1, h: 1, e: 1, m: 1 },
  ...{ sth: 60, prn: 40, blk: 60, doe: 60, crt: 60 },
  ...{ mei: 5004, dii: 5202, shi: 5104, hai: 5304, dri: 5404, soi: 5504 },
  ss: [1, 2, 3, 4].map((id) => ({ id, va: 10 })),
  p: 45,
};

/** The same hero at a higher level, as strong as the monsters there. */
function ofLevel(level: number): Partial<HeroRecord> {
  if (level <= 12) return someone;
  const [attribute, slot] = [25 * level, Math.min(89, level)];
  return {
    ...someone,
    ...{ sth: 2 * attribute, prn: attribute, blk: attribute, doe: attribute, crt: attribute },
    ...{ me: slot, di: slot, sh: slot, ha: slot, dr: slot, so: slot },
    ss: [1, 2, 3, 4, 5].map((id) => ({ id, va: Math.min(80, level) })),
  };
}

/** Pets as a player of that level has them, with all of their skills. */
const petsOf = (level: number, ids: readonly number[], skill?: number) =>
  ids.map((id) => {
    const skills = skill ? [{ id: skill }] : (skillsByUnlock(id, 20) ?? []);
    const sk = skills.map((one) => ({ id: one.id, va: 30 }));
    return { id, lv: 2 * level, star: 10, gd: 5, nm: 0, exp: 0, sk };
  });

/** Prepares a player with a hero and pets for a fight. */
async function prepare(level = 12, pets = [22, 102]) {
  await Promise.all([
    ...['spines/men', 'spines/women'].map((path) => loaded('skeleton', path)),
    ...['texture/skin1', 'texture/skin2'].map((path) => loaded('atlas', path)),
    ...[Item, Skin, Refining, PetSkills].map((table) => new Promise((resolve) => table.loadJSON(resolve))),
  ]);
  UserSystem.share().updateHostUser({
    ...led,
    id: 7,
    na: '小石头',
    ca: level,
    dm: 500,
    sk: '',
    sn: '',
    dd: {},
    dt: 0,
  });
  PetMan.share().syncPets(petsOf(level, pets));
  PetMan.share().syncHero({ pids: pets });
  Charactar.main = SpineCreator.share().createHero(ofLevel(level), new Node(), UserSystem.share().hostUser());
  WorldScene.share().open();
  FightAutoSystem.share().set(1);
}

/** Shows a fight after some seconds. */
async function fight(stage: number, after: number) {
  await prepare(Stages[stage - 1]!.castle);
  const fight = FightSystem.share().createFightByStage(stage);
  fight.loader = new StageFightLoader();
  ViewMan.share().translateView('LoadingView', { loader: fight.loader });
  await untilOpen('FightView');
  await seconds(after);
  return fight;
}

/** Shows a duel on the home scene after some seconds. */
async function duel(after: number, arena: boolean, pets?: number[], others = [33, 113], skill?: number) {
  await prepare(12, pets);
  const home = HomeScene.share();
  await new Promise((resolve) => home.init(resolve));
  const ho: Partial<HeroRecord> = {
    ...someone,
    hid: 2,
    h: 4,
    hai: 5303,
    dri: 5403,
    soi: 5503,
    pets: petsOf(12, others, skill),
  };
  const opponent = { uid: 8, na: '青禾', ca: 12, ps: [], hd: 4, hul: '', ho };
  FightSystem.share().createFightByCastle(opponent, 1, () => {}, arena);
  await untilOpen('FightView');
  await seconds(after);
  return FightSystem.share().activeFight();
}

/** The fighters of the running fight, as result screens expect them. */
const fighters = (fight: StageFight) => ({ char: fight.mFighters[0]!, enemy: fight.mFighters[1]! });

/**
 * Fights and their results. `npm run look -- FightView --data "[60, 9]"` shows stage 60 after 9 seconds, `[60, 9, 22]`
 * at night.
 */
export const looks = {
  FightView: async (data: number | [stage: number, after: number, hour?: number] = 3) => {
    const [stage, after, hour = 12] = typeof data === 'number' ? [14, data] : data;
    const { now } = host;
    host.now = () => new Date(now()).setHours(hour);
    await fight(stage, after);
  },
  /** A finger stays on a skill, so its description shows. */
  'FightView-skill': async () => {
    await fight(14, 1);
    touchStart(1, seekNode('back.op.skill2', ViewMan.share().activedView('FightView'))!.toWorld());
  },
  FightArena: (after = 4) => duel(Number(after), true),
  /** With any pets on both sides: `--data '[4, [1, 81], [2, 97]]'`. */
  FightPets: (data?: unknown) => {
    const [after, ...pets] = (data ?? [4]) as [number, ...number[][]];
    return duel(after, true, ...pets);
  },
  /** The opponent's pets have one skill, which never fails. With skill, seconds and health: `--data '[409, 0, 100]'`. */
  FightSkill: async (data?: unknown) => {
    const [skill, after = 0, health] = [data ?? 407].flat() as number[];
    await new Promise((done) => PetSkills.loadJSON(done));
    const row = PetSkills.rows[skill!]!;
    PetSkills.replace({ ...PetSkills.rows, [row.id]: { ...row, odds: row.odds?.map(() => 99) ?? null } });
    const fight = await duel(after, true, [22, 102], [33, 113], row.id);
    if (health) fight?.mFighters[1]?.setProperty('cur_healt', health);
    // The start of the fight is repeated, so that a later picture shows its effects too.
    if (row.configs[0] !== 4) host.after(2900, () => fight?.start());
  },
  FightMine: (after = 4) => duel(Number(after), false),
  FightPauseView: async () => {
    (await fight(8, 2)).pause();
    ViewMan.share().pushView('FightPauseView');
  },
  FightWinView: async () => {
    const { char } = fighters(await fight(1, 1));
    ViewMan.share().translateView('FightWinView', { char, rewards: { su: { lv: 1 } } });
  },
  FightLoseView: async () => {
    ViewMan.share().translateView('FightLoseView', fighters(await fight(14, 1)));
  },
  FightFriendWinView: async () => {
    const { char } = fighters(await fight(14, 1));
    const result = { text: 'TID_SPORTS_WIN', reward: { id: 2006, nm: 20 } };
    ViewMan.share().translateView('FightFriendWinView', { char, enemy: char, result });
  },
  FightFriendLoseView: async () => {
    const { char } = fighters(await fight(14, 1));
    ViewMan.share().translateView('FightFriendLoseView', { char, enemy: char, result: { text: 'TID_ARREST_FAIL' } });
  },
};
