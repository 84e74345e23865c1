import type { GameEvent } from '../core/views/game';
import type { Component } from '../engine';
import type { Charactar } from './Charactar';
import type { PowersVector } from './PowersVector';

/**
 * An ability of a figure. All but `attached` are only there where they mean something. A detached component does
 * nothing, whatever it is asked: it stays on a pooled figure until that is made into someone who needs it again.
 */
export interface CharactarComponent extends Component {
  /** Each time the figure is made into someone, with what that someone is made of. */
  attached(character: Charactar, data?: unknown): void;
  detach?(): void;
  resolve?(): void;
  responseEvent?(event: GameEvent): void;
  /** Whether a red dot calls for the player. */
  count?(): boolean;
  /** Points left to spend. */
  restPoint?(): number;
  /** What it adds to the derived stats. */
  powersBy?(): PowersVector | null;
  /** Makes another of its kind the same. */
  copyPropsTo?(other: this): void;
}

/** What the figure itself asks of its combat component. */
export interface Fighting extends CharactarComponent {
  setAutoCastSkill(on: boolean): void;
  /** Takes the derived stats into the fight. */
  loadProperties(): void;
  /** It has fallen, and may still get up. */
  deadAction(): boolean;
}

/**
 * The abilities that a figure can be given, by the names that their rooms register them under. A room adds its own by
 * declaration merging: `declare module '../hero/CharactarComponent' { interface CharactarComponents { Wrestle: Wrestle } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface CharactarComponents {}
export type CharactarComponentName = keyof CharactarComponents;
