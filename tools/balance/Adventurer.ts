import { Act } from '../../gameserver/Act';
import { Refusal } from '../../gameserver/codes';
import { handlers } from '../../gameserver/features';
import { EQUIPMENT_CHAPTER } from '../../gameserver/features/account';
import { accompanied } from '../../gameserver/features/hero';
import { castlesOf } from '../../gameserver/features/income';
import { GameServer } from '../../gameserver/GameServer';
import { newPlayer } from '../../gameserver/Player';
import { fightMonsters } from '../../src/battle/test/simulate';
import { CastleSystem } from '../../src/stage/CastleSystem';
import { bossAt, castleBonus, isStrongEnough, quickBattles } from '../../src/stage/rules';
import { Stages } from '../../src/stage/Stages';
import { goOnAdventures } from './adventures';
import { buyInArena, climb } from './arena';
import { meetFriends } from './friends';
import { claimGifts } from './gifts';
import { dig } from './mine';
import { careForPets } from './pets';
import { growStronger } from './progress';
import { raid } from './raids';
import { spend } from './spending';
import { TaskBook } from './tasks';
import { powerOf } from './wardrobe';

/** The guide leads a newcomer through so many fights, and then to a weapon that it has found. */
const GUIDED_FIGHTS = 3;

/** From one look at pets and adventures to the next. */
const PAUSE = 5 * 60_000;

/** A player without a screen: asks the game server, fights whole duels, and makes the best of what comes in. */
export class Adventurer {
  now = Date.UTC(2024, 0, 1);
  private readonly server = new GameServer({
    folder: null,
    now: () => this.now,
    random: () => this.random(),
    // His days pass while no time does.
    after: () => {},
  });
  private readonly id: number;
  /** When pets and adventures had their turn. */
  private lookedAt = 0;
  readonly tasks = new TaskBook(this);

  constructor(private seed: number) {
    const player = newPlayer(1, 'balance', this.now);
    this.id = player.id;
    this.server.players.save(player);
    this.ask('hero_choice', { na: '小满', hid: 1, h: 1, e: 1, m: 1 });
    CastleSystem.share().getAllCastleBuffByType = (...of) => castleBonus(castlesOf(this), ...of);
    this.ask('stage_info');
  }

  private random() {
    this.seed = (this.seed * 16807) % 2147483647;
    return (this.seed - 1) / 2147483646;
  }

  get player() {
    return this.server.players.get(this.id)!;
  }
  get level() {
    return this.player.user.ca;
  }
  /** The one that comes next; undefined after the last. */
  get stage() {
    return Stages[this.player.user.lv];
  }
  powerOf() {
    return powerOf(accompanied(this.player.hero!, this.player), this.level);
  }

  /** What the server answers; nothing when it refuses. */
  ask<Reply extends object>(command: string, message: Record<string, unknown> = {}) {
    let reply: object | undefined;
    try {
      this.server.change(this.id, ({ player }) => {
        reply = handlers[command]!(new Act(this.server, player, message));
      });
      return (reply ?? {}) as Partial<Reply>;
    } catch (error) {
      if (error instanceof Refusal) return undefined;
      throw error;
    }
  }

  /** What has come in meanwhile. */
  collect() {
    this.server.beginDay(this.id);
    this.ask('stage_pro_get', { tp: 1 });
    claimGifts(this);
    this.lookAfterOthers();
    this.tasks.claimAll();
    if (this.player.user.lv) this.useQuickBattles();
    else spend(this);
  }
  /** Now and then between two fights. */
  private lookAfterOthers() {
    if (this.now < this.lookedAt + PAUSE) return;
    this.lookedAt = this.now;
    careForPets(this);
    goOnAdventures(this);
    meetFriends(this);
    raid(this);
    dig(this);
    climb(this);
    buyInArena(this);
    growStronger(this);
  }
  useQuickBattles() {
    while (quickBattles(this.player.idle.yn).free) this.ask('stage_pro_get', { tp: 2 });
    spend(this);
  }

  /** When the next boss can be met; never while the player's level is too low. */
  readyAt() {
    const { stage } = this;
    if (!stage) return Infinity;
    if (!this.player.idle.gt) this.ask('stage_begin', { sid: stage.id });
    if (!isStrongEnough(stage, this.level)) return Infinity;
    return bossAt(stage, this.player.idle.gt);
  }

  /** Fights one monster after the other, and says how that was. */
  meet(monsters: readonly number[]) {
    const { winner, seconds, turns } = fightMonsters(
      { hero: accompanied(this.player.hero!, this.player), level: this.level },
      monsters,
      Math.floor(this.random() * 2 ** 31),
      'player',
    );
    this.now += seconds * 1000;
    return { won: winner === 1, seconds, turns };
  }

  /** Meets the boss. */
  fight() {
    const { stage } = this;
    if (!stage) return { won: false, seconds: 0, turns: 0 };
    const { seconds, turns, won: beaten } = this.meet(stage.easy);
    const won = beaten && !!this.ask('stage_finish', { sid: stage.id });
    if (won) {
      if (this.player.user.lv === GUIDED_FIGHTS) this.ask('user_base_up', { spd: EQUIPMENT_CHAPTER });
      this.lookAfterOthers();
      spend(this);
      this.tasks.claimAll();
    }
    return { won, seconds, turns };
  }
}
