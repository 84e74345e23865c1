import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { config } from '../../gameserver/config';
import { did, heightOf, reached } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import { itemRow } from '../../gameserver/tables';
import { busyPets } from '../assist/server';
import { ItemId } from '../core/tables/ItemId';
import { CastleBuffType } from '../stage/CastlesNew';
import { castlesOf } from '../stage/income.server';
import { castleBonus } from '../stage/rules';
import { dataBy } from './PetBase';
import { PetBorn } from './PetBorn';
import { PetItemsExchange } from './PetItemsExchange';
import { PetType } from './Pets';
import {
  FOOD,
  feedObstacles,
  gained,
  gradeObstacles,
  hatchedAt,
  type Means,
  melted,
  type PetObstacle,
  skillCost,
  skillObstacles,
  starCost,
  starObstacles,
  videoCut,
  withFood,
  withGrade,
  withSkill,
  withStar,
} from './rules';

/** The result code for each obstacle to raising a pet. */
const CODES: Record<PetObstacle, number> = {
  ...{ last: Code.failed, grade: Code.failed, copies: Code.noItem, items: Code.noItem },
  ...{ gold: Code.noGold, level: Code.levelTooLow, 'pet level': Code.levelTooLow },
};

const HATCH = 1;

/** The egg in the nest since `st`, the videos that shorten its time, and when the last one was seen. */
const nest = perPlayer('nest', () => ({ egg: 0, st: 0, videos: 0, seen: 0 }));

const offer = videoCut(config.activity_video_param);

/** Whether the latest video still counts, also for an egg that is put into the nest only now. */
const isSeen = (act: Act) => !!offer && act.now <= nest(act).seen + offer.window;

/** A video was watched for the egg. */
export function shortenHatch(act: Act) {
  const own = nest(act);
  if (!offer || isSeen(act)) refuse(Code.failed);
  Object.assign(own, { videos: own.videos + 1, seen: act.now });
}

const petOf = (act: Act<{ id: number }>) => act.player.pets[act.whole('id', 1)] ?? refuse(Code.notInTable);

export const meansOf = ({ player: { user, items } }: Act): Means => ({ level: user.ca, gold: user.gd, items });

function unless([obstacle]: readonly PetObstacle[]) {
  if (obstacle) refuse(CODES[obstacle]);
}

/** Gives a pet, or another copy of it. It counts for good, even if it is taken apart later. */
export function givePet(act: Pick<Act, 'player'>, id: number) {
  const { pets } = act.player;
  const present = Object.values(pets).reduce((sum, { nm }) => sum + 1 + nm, 0);
  pets[id] = gained(pets[id], id);
  reached(act, 'pets', 1 + Math.max(present, heightOf(act.player, 'pets')));
}

/** Checks a pet that is to go along: it must be free, and of the right type. */
function companion(act: Act, id: number, type: PetType) {
  const { pets, hero } = act.player;
  const isFree = hero?.pids.includes(id) || !busyPets(act).includes(id);
  if (id && (!pets[id] || !isFree || dataBy(id)?.tp !== type)) refuse(Code.failed);
  return id;
}

/** The player's pets and eggs. */
export default feature({
  pet_info: ({ player }) => ({ is: Object.values(player.pets) }),

  pet_st(act) {
    const hero = act.player.hero ?? refuse(Code.noSuchPlayer);
    const [ground = 0, fly = 0] = act.wholes('ids', 2);
    hero.pids = [companion(act, ground, PetType.GROUND), companion(act, fly, PetType.FLY)];
  },

  // Raising

  pet_up_star(act) {
    const pet = petOf(act);
    unless(starObstacles(pet, meansOf(act)));
    act.pay(...starCost(pet));
    Object.assign(pet, withStar(pet));
    did(act, 'petStar');
  },
  pet_up_grade(act) {
    const pet = petOf(act);
    unless(gradeObstacles(pet, meansOf(act)));
    Object.assign(pet, withGrade(pet));
  },
  pet_up_lv(act) {
    const pet = petOf(act);
    const food = itemRow(act.whole('gid', 1));
    if (food?.bag !== FOOD) return refuse(Code.notInTable);
    const means = meansOf(act);
    unless(feedObstacles(pet, means, food.id));
    const { eaten, fed } = withFood(pet, means, food, act.whole('nm', 1));
    act.pay({ id: food.id, nm: eaten });
    Object.assign(pet, fed);
  },
  pet_skill_up_lv(act) {
    const pet = petOf(act);
    const skill = act.whole('sid', 1);
    unless(skillObstacles(pet, meansOf(act), skill));
    act.pay({ id: ItemId.Gold, nm: skillCost(pet, skill) });
    Object.assign(pet, withSkill(pet, skill));
  },

  // Taking apart, and exchanging what that gives

  pet_decompose(act) {
    const pet = petOf(act);
    const copies = act.whole('nm', 1, pet.nm);
    const gs = melted(pet.id, copies);
    act.give(...gs);
    pet.nm -= copies;
    did(act, 'petMelt', copies);
    return { gs };
  },
  pet_items_exchange(act) {
    const row = PetItemsExchange[act.whole('gid', 1)] ?? refuse(Code.notInTable);
    const choice = act.whole('idx', 0, row.num.length - 1);
    const times = act.whole('nm', 1);
    const { id, nm } = row.items[choice]!;
    act.pay({ id: row.id, nm: row.num[choice]! * times });
    act.give({ id, nm: nm * times });
  },

  // Eggs

  task_info(act) {
    const { egg, st, videos } = nest(act);
    // The client takes off the latest video itself, as long as that counts.
    const cut = (videos - Number(isSeen(act))) * (offer?.cut ?? 0);
    return { ts: egg ? [{ tp: HATCH, lv: egg, st: st - cut }] : [] };
  },
  begin_task(act) {
    const tp = act.whole('tp', HATCH, HATCH);
    const egg = act.whole('gid', 1);
    if (!PetBorn[egg]) refuse(Code.notInTable);
    if (nest(act).egg) refuse(Code.failed);
    act.pay({ id: egg, nm: 1 });
    Object.assign(nest(act), { egg, st: act.now, videos: Number(isSeen(act)) });
    return { tp, st: act.now };
  },
  finish_task(act) {
    const tp = act.whole('tp', HATCH, HATCH);
    const { egg, st, videos } = nest(act);
    const row = PetBorn[egg] ?? refuse(Code.failed);
    const castles = castleBonus(castlesOf(act), CastleBuffType.Hatching);
    if (act.now < hatchedAt(egg, st, castles, videos * (offer?.cut ?? 0))) refuse(Code.failed);
    givePet(act, act.pickWeighed(row.pets).id);
    nest(act).egg = 0;
    return { tp, st };
  },
});
