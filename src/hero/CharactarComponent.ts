import type { GameEvent } from '../core/views/game';
import type { Component } from '../engine';
import type { Charactar } from './Charactar';
import type { PowersVector } from './PowersVector';

/**
 * A component of a figure. All methods but `attached` are optional. A detached component does nothing: it stays on a
 * pooled figure until that needs it again.
 */
export interface CharactarComponent extends Component {
  /** Called each time that the figure gets a new identity, with the data for this component. */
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
  /** Copies its state to another component of its kind. */
  copyPropsTo?(other: this): void;
}

/** The methods of the combat component that the figure itself calls. */
export interface Fighting extends CharactarComponent {
  setAutoCastSkill(on: boolean): void;
  /** Takes over the derived stats for the fight. */
  loadProperties(): void;
  /** Whether it has fallen, and neither lies still nor stands again yet. */
  deadAction(): boolean;
}

/**
 * The components of figures, by the names under which their rooms register them. A room adds its own by
 * declaration merging: `declare module '../hero/CharactarComponent' { interface CharactarComponents { Wrestle: Wrestle } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface CharactarComponents {}
export type CharactarComponentName = keyof CharactarComponents;
