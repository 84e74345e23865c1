import { joinedRooms } from '../core/room';
import type { Opening, ViewName } from '../core/views/ViewMan';
import type { Node } from '../engine';
import type { HomeToggleType } from '../home/HomeToggleType';

/** The lock of a feature, which a level of the player opens. */
export interface Lock {
  /**
   * The number in the feature's keys "TID_LOCK_…" and "TID_LOCK_DETAILS_…" and its picture "lock_…". Without one, the
   * celebration of a new level does not show the feature.
   */
  id?: number;
  level: number;
  /** Whether locked buttons are hidden, grey, or look as usual and show the level when they are tapped. */
  look: 'hidden' | 'grey' | 'tells';
  /** The key of the text for locked buttons, which has a place for the level. */
  text?: string;
  /** The optional guide that becomes available with it. */
  guide?: number;
}

/** The buttons and the tab that lead to a feature. */
interface Way {
  /** The tab of the home screen to which the feature's screen belongs. */
  tab?: HomeToggleType;
  /** The paths of its buttons. Each begins with a screen or with a place of the wheel at home, "page0" to "page3". */
  at: readonly string[];
  /** The picture and the name for buttons that the home screen draws. By default they are those of the lock. */
  picture?: string;
  /** Returns the name of a picture that changes, and replaces `picture` on the home screen. It is called every second. */
  icon?(): string;
  words?: string;
  lock?: Lock;
  /** Whether the buttons are there now, if they are not locked. On the home screen it is called every second. */
  shows?(): boolean;
  /** Returns the text below the name on the home screen, such as the time left of an offer. It is called every second. */
  note?(): string;
  /** Whether the red dot on that button also shows the number of things that wait. */
  counts?: true;
}

/** An entrance that calls a function. If it names a screen, the function is responsible for opening it. */
interface Deed {
  view?: ViewName;
  press(): void;
  layer?: undefined;
}
/** An entrance that opens nothing: the square at home, or a button that is only locked here. */
interface Nowhere {
  view?: undefined;
  press?: undefined;
  layer?: undefined;
}

export type Entrance = Way & ((Opening & { press?: undefined }) | Deed | Nowhere);

declare module '../core/room' {
  interface Room {
    /** The entrances to the screens of this room. */
    entrances?: readonly Entrance[];
  }
}

/** The entrances of all rooms. Locks and dots need them after every change, so they are collected once. */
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
  // If two lead to the same place, the first one counts.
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

/** The picture of an entrance, as an atlas and a name in it, and the key of its text. */
export function faceOf({ lock, picture = `texture/icon#lock_${lock?.id}`, words = `TID_LOCK_${lock?.id}` }: Entrance) {
  const [atlas = '', frame = ''] = picture.split('#');
  return { picture: [atlas, frame] as const, words };
}

export const screenOf = (place: string) => place.split('/')[0] as string;
/** The node at a place, or null when that is on another screen. */
export function nodeAt(place: string, screen: Node) {
  // Most places are on other screens, and this runs for all of them after every change, so it has to be fast.
  if (!place.startsWith(screen.name)) return null;
  const [name, ...path] = place.split('/');
  return name === screen.name ? path.reduce<Node | null>((node, child) => node?.child(child) ?? null, screen) : null;
}
