import type { CharacterType } from '../core/tables/Enum';
import type { PowerKey } from './PowersVector';

type Stats = { [K in PowerKey as K | `base_${K}` | `cur_${K}`]: number };

/** The properties of a figure, by the keys of `game.props`. Those that were never set are missing. */
export interface CharactarProperties extends Stats {
  /** The archetype: a key of `Charactars`. */
  id: number;
  name: string;
  lv: number;
  exp: number;
  /** The owner's level. */
  castle_level: number;
  castle_component: readonly unknown[];
  combat_power: number;
  character_type: (typeof CharacterType)['Monster' | 'Hero'];

  // In a fight
  /** The player's side is 1, the enemy's 2. */
  fight_index: number;
  death: boolean;
  lock_ranged: boolean;
  shield_value: number;
  status_stunned: boolean;
  status_shielded: boolean;
  status_strong: boolean;
  status_poison: boolean;
  status_blind: boolean;
}
