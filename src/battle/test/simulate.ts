import { PetSkills } from '../../companion/PetSkills';
import { joinRooms } from '../../core/room';
import { SkillType } from '../../core/tables/Enum';
import { Item } from '../../core/tables/Item';
import { Skin } from '../../core/tables/Skin';
import { loadResource } from '../../core/zorv';
import { Node } from '../../engine';
import { Refining } from '../../equipment/Refining';
import { hero as heroRoom } from '../../hero';
import type { Charactar } from '../../hero/Charactar';
import { Charactars } from '../../hero/Charactars';
import { SpineCreator } from '../../hero/SpineCreator';
import type { HeroRecord } from '../../net/records';
import { Pets } from '../../pets/Pets';
import { stage } from '../../stage';
import { CastleFight } from '../CastleFight';
import { Chance } from '../Chance';
import type { Fight } from '../Fight';
import { battle } from '../index';
import { StageFight } from '../StageFight';
import { stat } from '../stat';

/** A hero as the game server describes one, and the level of its player. */
export interface Contender {
  hero: Partial<HeroRecord>;
  level: number;
}

export interface FightOutcome {
  /** 1 for the hero, 2 for the other side, 0 when the time has run out. */
  winner: 0 | 1 | 2;
  /** How long it takes to watch. */
  seconds: number;
  /** How often the hero had its turn. */
  turns: number;
  /** How long the longest turn took: none should ever stand still. */
  longestTurn: number;
  /** The share of its health that each side has left; of monsters the last one that came. */
  health: readonly [hero: number, other: number];
  /** How little of his health the hero had at the worst moment. */
  lowest: number;
}

const TICK = 50;

/** Loads what fights without a picture need: the times of the figures' animations, and what heroes wear. */
export async function prepareFights() {
  joinRooms([heroRoom, battle, stage]);
  const figures = [...Object.values(Charactars), ...Object.values(Pets)];
  const spines = new Set(figures.map(({ spine }) => `spines/${spine}`));
  await Promise.all([
    ...[...spines].map((path) => new Promise((done) => loadResource(path, 'json', 1, done))),
    ...[Item, Skin, Refining, PetSkills].map((table) => new Promise((done) => table.loadJSON(done))),
  ]);
}

/** Nobody hears of its wins. */
class Practice extends StageFight {
  protected override reportWin() {}
}

/** Who chooses the hero's skills: the hero, or a player who misses no chance. */
type Chooser = 'hero' | 'player';

/**
 * The hero against monsters that come one after the other: the `easy` of a stage. The same seed gives the same fight.
 */
export function fightMonsters(hero: Contender, monsters: readonly number[], seed?: number, chooser: Chooser = 'hero') {
  return withFigure(hero, (figure) => {
    const fight = new Practice(new Chance(seed));
    fight.init(0, { easy: monsters, images: [] });
    fight.createHero(figure, hero.hero);
    return play(fight, chooser);
  });
}

/** Two heroes, both by themselves, as two players' heroes fight. */
export function fightHero(hero: Contender, other: Contender, seed?: number) {
  return withFigure(hero, (figure) => {
    const fight = new CastleFight(new Chance(seed));
    fight.meet({ ho: other.hero, ca: other.level, ps: [], na: '', hd: 0, hul: '' }, figure, hero.hero);
    return play(fight);
  });
}

function withFigure(contender: Contender, use: (figure: ReturnType<SpineCreator['createHeroByData']>) => FightOutcome) {
  const creator = SpineCreator.share();
  const figure = creator.createHeroByData(contender.hero, new Node(), { ca: contender.level, ps: [] });
  const outcome = use(figure);
  creator.freeHero(figure);
  return outcome;
}

/** What a player taps: whatever hurts and is ready, and before it what helps, once that is needed. */
const BLOWS = [SkillType.Poison, SkillType.Double, SkillType.Stun];
const HELP = [SkillType.Health, SkillType.Shield];
const WOUNDED = 0.5;

function tapSkill(fight: Fight) {
  const hero = fight.mainFighter();
  const wounded = stat(hero, 'cur_healt') < WOUNDED * stat(hero, 'healt');
  const learnt = [...(wounded ? HELP : []), ...BLOWS].filter(
    (id) => (hero.componentByName('SkillComponent')?.pointById(id) ?? 0) > 0,
  );
  learnt.find((id) => hero.componentByName('Wrestle')?.useSkill(id));
}

const shareOf = (fighter: Charactar) => stat(fighter, 'cur_healt') / stat(fighter, 'healt');

/** Fights to the end, as fast as it goes. */
function play(fight: Fight, chooser: Chooser = 'hero'): FightOutcome {
  fight.start();
  fight
    .mainFighter()
    .componentByName('Wrestle')
    ?.setAutoCastSkill(chooser === 'hero', true);
  let ticks = 0;
  let turns = 1;
  let turn = { attacker: fight.attackerBy(), since: 0 };
  let longest = 0;
  let lowest = 1;
  for (; !fight.mOvered; ticks++) {
    if (chooser === 'player') tapSkill(fight);
    fight.update(0, TICK);
    for (const fighter of fight.mFighters) {
      fighter.spine()?.update?.(TICK / 1000);
      fighter.update(TICK / 1000);
    }
    if (fight.attackerBy() !== turn.attacker) {
      turn = { attacker: fight.attackerBy(), since: ticks };
      if (turn.attacker === fight.mainFighter()) turns++;
    }
    longest = Math.max(longest, ticks - turn.since);
    lowest = Math.min(lowest, shareOf(fight.mainFighter()));
  }
  const [hero, other] = fight.mFighters.map((fighter) => ({
    dead: fighter.propertyByName('death'),
    health: shareOf(fighter),
  }));
  fight.destroy();
  const seconds = (count: number) => (count * TICK) / 1000;
  return {
    winner: other?.dead ? 1 : hero?.dead ? 2 : 0,
    seconds: seconds(ticks),
    turns,
    longestTurn: seconds(longest),
    health: [hero!.health, other!.health],
    lowest,
  };
}
