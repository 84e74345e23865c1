/*
 * Collects finished drawings from many modules into one record, keyed by the path under which each
 * is loaded. All of it is built on import, so an error in one drawing makes the whole import fail.
 * Spreads are applied in order, and a later entry replaces an earlier one with the same path. The
 * debris pictures take their number from their position in the cards, starting at 1: the first
 * becomes texture/debris/debris_1_1, and inserting a card renumbers those after it.
 */
import { adventurePlaces } from './adventures';
import { arena, arenaGround } from './colosseum';
import { type Drawing, emoji, icon, place } from './drawing';
import { dungeons } from './dungeons';
import { farPictures } from './far';
import { fields } from './fields';
import { worldPiece, yard } from './ground';
import { heads } from './heads';
import { cards } from './items/cards';
import { card } from './items/shapes';
import { glade, journey } from './journey';
import { mine } from './mine';
import { clearing, ranch } from './ranch';
import { siege } from './siege';
import { clouds, skies } from './skies';
import { stagePictures } from './stages';
import { title } from './title';

/**
 * The scale shrinks the emoji inside its icon while the icon stays 128 in size, so a smaller value
 * such as the 0.7 of the question mark leaves a wider margin, not a smaller picture.
 */
const big = (name: string, scale = 0.9) => icon(place(emoji(name), { scale }), 128);

/** The yards of the places at home. That of the mine gets a better pavement as the player rises. */
const grounds = {
  'texture/world': worldPiece(),
  'texture/road1': yard('#c99a63', 'earth'),
  'texture/road3': yard('#c2b49f', 'gravel'),
  'texture/road4': yard('#c98a52', 'planks'),
  'texture/road5': yard('#b3aca6', 'cobbles'),
  'texture/road6': yard('#d98a68', 'bricks'),
  'texture/road7': yard('#c9c3d2', 'slabs'),
  'texture/road8': yard('#f0ede6', 'tiles'),
  'texture/road9': yard('#ffd25a', 'tiles'),
  'texture/road_2': yard('#a39a98', 'cobbles'),
  'texture/road_3': yard('#f2b7a0', 'tiles'),
  'texture/road_5': yard('#f0d49a', 'slabs'),
};

/** The publisher's sign, shown while the game starts. */
const emblem = icon(
  `<circle cx="50" cy="52" r="44" fill="#d97a12"/><circle cx="50" cy="48" r="44" fill="#ffa52c"/><path d="M50 4a44 44 0 0 1 0 88z" fill="#f39316"/>${place(emoji('crossed-swords'), { scale: 0.62, y: -8 })}${place(emoji('shield'), { scale: 0.5, y: 8 })}`,
  360,
);

/** Single pictures by the path that they are loaded from. */
export const pictures: Record<string, Drawing> = {
  /** Shown for a picture that cannot be loaded. */
  'texture/none': big('red-question-mark', 0.7),
  'texture/p1': big('flexed-biceps'),
  'texture/p2': big('bullseye'),
  'texture/p3': big('shield'),
  'texture/p4': big('feather'),
  'texture/p5': big('collision'),
  'texture/journey': journey,
  'texture/glade': glade,
  'texture/ranch': ranch,
  'texture/siege': siege,
  'texture/mine': mine,
  'texture/arena': arena,
  'texture/arena_ground': arenaGround,
  'texture/clearing': clearing,
  'texture/title': title,
  'splashs/morpa': emblem,
  ...adventurePlaces,
  ...heads,
  ...skies,
  ...grounds,
  ...fields,
  ...dungeons,
  ...clouds,
  ...farPictures,
  ...stagePictures,
  ...Object.fromEntries(
    cards.map((scene, index) => [`texture/debris/debris_${index + 1}_1`, icon(card('#fff6e0', scene), 260)]),
  ),
};
