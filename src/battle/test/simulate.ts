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

/** A hero, as the game server describes it, and the level of its player. */
export interface Contender {
  hero: Partial<HeroRecord>;
  level: number;
}

export interface FightOutcome {
  /** 1 for the hero, 2 for the other side, and 0 when the time has run out. */
  winner: 0 | 1 | 2;
  /** The length of the fight. */
  seconds: number;
  /** The number of the hero's turns. */
  turns: number;
  /** The seconds of the longest turn. A very long one means that the fight got stuck. */
  longestTurn: number;
  /** The share of health that each side has left; for monsters, that of the last one. */
  health: readonly [hero: number, other: number];
  /** The lowest share of health that the hero had during the fight. */
  lowest: number;
}

const TICK = 50;

/** Loads the data for fights without a scene: the times of the figures' animations, and the items. */
export async function prepareFights() {
  joinRooms([heroRoom, battle, stage]);
  const figures = [...Object.values(Charactars), ...Object.values(Pets)];
  const spines = new Set(figures.map(({ spine }) => `spines/${spine}`));
  await Promise.all([
    ...[...spines].map((path) => new Promise((done) => loadResource(path, 'json', 1, done))),
    ...[Item, Skin, Refining, PetSkills].map((table) => new Promise((done) => table.loadJSON(done))),
  ]);
}

/** Who chooses the hero's skills: the hero itself, or a player who uses each one as soon as possible. */
type Chooser = 'hero' | 'player';

/**
 * A fight of the hero against the monsters of a stage, one after the other. The same seed gives the same fight.
 */
export function fightMonsters(hero: Contender, monsters: readonly number[], seed?: number, chooser: Chooser = 'hero') {
  return withFigure(hero, (figure) => {
    const fight = new StageFight(new Chance(seed));
    fight.init(0, { easy: monsters, images: [] });
    fight.createHero(figure, hero.hero);
    return play(fight, chooser);
  });
}

/** A duel of two heroes that both choose their skills by themselves. */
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

/** The skills that a player taps: any blow that is ready, but healing and the shield first when wounded. */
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

/** Runs a fight to its end without waiting. */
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
