import { joinedRooms } from '../core/room';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Component } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import type { Charactar } from './Charactar';
import type { CharactarComponent } from './CharactarComponent';
import { type PowersVector, powers } from './PowersVector';
import { statsOf, weigh } from './power';

declare module './CharactarComponent' {
  interface CharactarComponents {
    PropsResolver: PropsResolver;
  }
}

declare module '../core/room' {
  interface Room {
    /**
     * What the player's progress in this room adds to the stats of every figure, friend or foe. When it changes, the
     * room calls `resolve` of the player's hero.
     */
    strengthens?(): PowersVector;
  }
}

/** The components whose `powersBy` is added. */
const OWN = ['PropertyPoints', 'EquComponent', 'SkillComponent', 'TalentComponent'] as const;

/** Derives a figure's eight stats and its combat power from everything that adds to them. */
export class PropsResolver extends Component implements CharactarComponent {
  private character: Charactar | null = null;

  attached(character: Charactar) {
    this.character = character;
    this.resolve();
  }
  detach() {
    this.character = null;
  }

  responseEvent(event: GameEvent) {
    if (event.type === game.evts.CHARS_PROPS_DIRTY) this.resolve();
  }

  resolve() {
    const { character } = this;
    if (!character) return;
    const base = powers.map(({ key }) => character.propertyByName(`base_${key}`) ?? 0) as PowersVector;
    const own = OWN.map((name) => (character.componentByName(name) as CharactarComponent | undefined)?.powersBy?.());
    const achieved = joinedRooms().map((room) => room.strengthens?.());
    const pets = [1, 2].flatMap((type) => character.petBy(type) ?? []);
    const stats = statsOf(
      [base, ...own, ...achieved].flatMap((vector) => (vector ? [vector] : [])),
      pets.map((pet) => powers.map(({ id }) => pet.property(id, true)) as PowersVector),
    );
    powers.forEach(({ key }, i) => {
      character.setProperty(key, stats[i]!);
    });
    this.powerBy();
  }

  /** Calculates the combat power. A change of the player's own hero is told to the server and the screens. */
  powerBy() {
    const { character } = this;
    if (!character) return 0;
    const power = weigh(powers.map(({ key }) => character.propertyByName(key) ?? 0) as PowersVector);
    const before = character.propertyByName('combat_power') ?? 0;
    character.setProperty('combat_power', power);
    if (character.hostHero && power !== before) {
      NetProtocol.share().uploadHeroPower(power);
      ViewMan.share().responseEvent({ type: game.evts.COMBAT_POWER_FLOAT, data: { from: before, to: power } });
    }
    return power;
  }
}
