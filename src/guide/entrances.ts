import { joinedRooms } from '../core/room';
import type { Opening, ViewName } from '../core/views/ViewMan';
import type { Node } from '../engine';
import type { HomeToggleType } from '../home/HomeToggleType';

/** What keeps a feature shut until the player's level opens it. */
export interface Lock {
  /**
   * Its name, what it brings and its picture go by this number: "TID_LOCK_", "TID_LOCK_DETAILS_" and "lock_". Without one
   * the feast of a new level does not name it.
   */
  id?: number;
  level: number;
  /** Until then its buttons are not there, are grey, or look as ever and tell the level when they are tapped. */
  look: 'hidden' | 'grey' | 'tells';
  /** The key of what is told, with a place for the level. */
  text?: string;
  /** The optional guide that becomes available with it. */
  guide?: number;
}

/** What the player meets before a feature's own screen. */
interface Way {
  /** The tab of the home screen on which that screen stands. */
  tab?: HomeToggleType;
  /** Its buttons: each a screen, or a place of the wheel at home ("page0" to "page3"), and the path below that. */
  at: readonly string[];
  /** On the buttons that the home screen draws. What has a lock goes by the lock's picture and name. */
  picture?: string;
  /** In place of it, what its button on the home screen shows now, by a picture's name; asked every second. */
  icon?(): string;
  words?: string;
  lock?: Lock;
  /** Whether the buttons are there now; a lock keeps them away longer. On the home screen it is asked every second. */
  shows?(): boolean;
  /** What its button on the home screen says below its name, as how long an offer still holds; asked every second. */
  note?(): string;
  /** The red dot on that button also says how many things wait. */
  counts?: true;
}

/** Whoever goes this way does this; the screen, if one is named, opens by it or is not there at all. */
interface Deed {
  view?: ViewName;
  press(): void;
  layer?: undefined;
}
/** The square at home, or a button that is only kept shut. */
interface Nowhere {
  view?: undefined;
  press?: undefined;
  layer?: undefined;
}

/** A way into a feature. */
export type Entrance = Way & ((Opening & { press?: undefined }) | Deed | Nowhere);

declare module '../core/room' {
  interface Room {
    /** The ways into the screens of this room. */
    entrances?: readonly Entrance[];
  }
}

/** Locks and dots look for ways after every change, so these are put together once. */
const signposts = {
  rooms: [] as ReturnType<typeof joinedRooms>,
  all: [] as readonly Entrance[],
  views: new Map<string | undefined, Entrance>(),
  buttons: new Map<string, Entrance>(),
};

function known() {
  const rooms = joinedRooms();
  if (signposts.rooms === rooms) return signposts;
  const all = rooms.flatMap(({ entrances = [] }) => entrances);
  // Where two lead to the same place, the first one counts.
  const last = [...all].reverse();
  return Object.assign(signposts, {
    ...{ rooms, all },
    views: new Map(last.map((way) => [way.view, way])),
    buttons: new Map(last.flatMap((way) => way.at.map((button) => [button, way] as const))),
  });
}

export const entrances = () => known().all;
export const wayToTab = (tab: HomeToggleType) => entrances().find((way) => way.tab === tab);
export const wayTo = (view: string) => known().views.get(view);
export const entranceAt = (button: string) => known().buttons.get(button);

/** The picture of a way, as its atlas and the name in there, and the key of its name. */
export function faceOf({ lock, picture = `texture/icon#lock_${lock?.id}`, words = `TID_LOCK_${lock?.id}` }: Entrance) {
  const [atlas = '', frame = ''] = picture.split('#');
  return { picture: [atlas, frame] as const, words };
}

export const screenOf = (place: string) => place.split('/')[0] as string;
/** What stands at a place, when this is its screen. */
export function nodeAt(place: string, screen: Node) {
  // Most are on other screens, and all are looked for after every change.
  if (!place.startsWith(screen.name)) return null;
  const [name, ...path] = place.split('/');
  return name === screen.name ? path.reduce<Node | null>((node, child) => node?.child(child) ?? null, screen) : null;
}
