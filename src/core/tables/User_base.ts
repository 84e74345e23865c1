import type { Id } from './Id';

/** One field of the player record: its key on the wire, and what it reads as while the record has none. */
export interface UserField<T = unknown, K extends string = string> {
  readonly key: K;
  readonly def: T;
}

const field = <K extends string, T>(key: K, def: T): UserField<T, K> => ({ key, def });

/** The fields of the player record. */
export const User_base = {
  id: field<'id', Id>('id', 0),
  /** The public number that friends search for. */
  code: field('cd', 0),
  session: field('sn', ''),
  name: field('na', 'player'),
  head: field('hd', 0),
  gold: field('gd', 0),
  gem: field('gm', 0),
  /** Stamina. */
  vit: field('ht', 0),
  vit_groth: field('lht', 0),
  third_account_id: field('bd', 0),
  vip: field('vp', 0),
  socket_address: field('sk', ''),
  /** The step at which the forced tutorial goes on; 9999 when finished. */
  tutorial: field('sp', 0),
  /** Finished part tutorials, as JSON text. */
  tutorial_step: field('sp2', ''),
  offline_days: field('ofd', 0),
  /** 1 once the player has chosen a figure. */
  have_hero: field('h', 0),
  /** The player's level. */
  castle_level: field('ca', 0),
  /** Milliseconds until maintenance begins. */
  server_will_maintain: field('ms', -1),
  server_maintain_time: field('mt', 0),
  rename_times: field('nn', 0),
  modify_figure_times: field('imn', 0),
  buy_gold_times_today: field('gn', 0),
  buy_vit_times_today_1: field('hn', 0),
  buy_vit_times_today_2: field('hn2', 0),
  /** Tutorial chapter times 1000, plus the step in it. */
  game_park_level: field('pa', 0),
  /** Experience within the player's level. */
  castle_damage: field('dm', 0),
  /** Stage progress. */
  stageLevel: field('lv', 0),
  novice_goal_level: field('stg', 0),
  castle_component: field<'ps', readonly unknown[]>('ps', []),
  invitation_code: field('icd', ''),
  avatar_url: field('hul', ''),
};

type Fields = typeof User_base;

/** The player record as the server sends it, whole or only what changed. */
export type UserBlock = { [F in keyof Fields as Fields[F]['key']]?: Fields[F]['def'] };
