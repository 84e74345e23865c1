import { type ComponentClass, type Node, registerComponents } from '../engine';
import type { Platforms } from './app/zorvPlatform';
import { attempt } from './attempt';
import type { Work } from './loading/LoaderBase';
import { endServices } from './service';
import type { PlainView } from './views/ViewMan';

/**
 * The way from a login to the home screen: one stretch after the other, and all that rooms do in one runs side by side.
 * Nobody is kept out of the game for long by what fails in the last one.
 */
export const LOGIN = ['tables', 'player', 'scene', 'hero', 'news'] as const;
export type LoginStretch = (typeof LOGIN)[number];

/** Leads new players through the game. */
export interface Guide {
  /** Whether it leads a new player now, shows a feature to who has asked for it, or only offers to. */
  state(): 'leads' | 'shows' | 'offers' | null;
  /** The server has agreed to something that a guide may have led to. */
  deedDone(): void;
}

/**
 * What a feature brings to the client, and what it needs of the frame. The list in `rooms.ts` is the only place that
 * knows them all: the framework never imports a feature. `net` adds what comes from the game server.
 */
export interface Room {
  /** By name. A screen is imported when it first opens: `LoginView: () => import('./LoginView').then((m) => m.LoginView)`. */
  components: Record<string, ComponentClass | (() => Promise<ComponentClass>)>;
  /** The adapters to platforms that it brings; a build loads the one of its channel. */
  platforms?: Platforms;
  /** Once, at start-up. */
  join?(): void;
  /** While the first screen is on its way: what it will ask the server for can be asked already. */
  ahead?(): void;
  /** What is done between the login and the home screen. Every end must be told, also a bad one. */
  login?: { readonly [Stretch in LoginStretch]?: readonly Work[] };
  /** The screen of what the player has left unfinished: he goes on with it before he comes home. */
  resumes?(): PlainView | null;
  /** The player is in the game: the home screen opens. */
  enter?(): void;
  /** News was lost on the way, and the player's data has come anew: now what it does not hold is asked for. */
  catchUp?(): unknown;
  /** The player has brought a lost connection back; all that he has missed is being caught up with. */
  reconnect?(): void;
  /** Every 50 ms while a scene is on stage. `now` is the game clock, `dt` the milliseconds that a tick stands for. */
  tick?(now: number, dt: number): void;
  /** Any screen has opened. */
  opened?(screen: Node): void;
  guide?: Guide;
  /** Logout: what belongs to the account ends here. */
  reset?(): void;
}

let joined: readonly Room[] = [];

/** Once, at start-up. */
export function joinRooms(rooms: readonly Room[]) {
  joined = rooms;
  for (const room of rooms) registerComponents(room.components);
  for (const room of rooms) room.join?.();
}

/** Every feature, for what rooms declare to each other. */
export const joinedRooms = () => joined;

/** One room after the other; one that fails does not keep the others from their turn. */
export function eachRoom(what: string, call: (room: Room) => void) {
  for (const room of joined) attempt(what, () => call(room));
}

/** Leaves nothing of the account to the next player. */
export function resetRooms() {
  eachRoom('letting go of the account', (room) => room.reset?.());
  endServices('account');
}

export const worksAt = (stretch: LoginStretch) => joined.flatMap(({ login }) => login?.[stretch] ?? []);

const guided = (...states: ReturnType<Guide['state']>[]) =>
  joined.some(({ guide }) => guide && states.includes(guide.state()));
/** The player is being led through the game. */
export const isLed = () => guided('leads', 'shows');
/** He is still being led through the first chapters. */
export const isNewcomer = () => guided('leads');
/** Nobody leads the player, or offers to: a popup covers no guide. */
export const isFree = () => !guided('leads', 'shows', 'offers');
/** The server has agreed to something that a guide may have led to. */
export const deedDone = () => eachRoom('the guide', ({ guide }) => guide?.deedDone());
