import pets from '../texts/pets';
import { type Drawing, emoji, icon, place } from './drawing';
import { farPictures } from './far';
import { fields } from './fields';
import { ground } from './ground';
import { heads } from './heads';
import { cards } from './items/cards';
import { card } from './items/shapes';
import { glade, journey } from './journey';
import { clouds, skies } from './skies';
import { stagePictures } from './stages';
import { title } from './title';
import { words } from './words';

const big = (name: string, scale = 0.9) => icon(place(emoji(name), { scale }), 128);

/** The way to the mine is paved better and better as the player rises. */
const ways = {
  'texture/road1': ground({ grass: '#86c95f', soil: '#a9764b', paving: '#c99a63', pattern: 'earth' }),
  'texture/road3': ground({ grass: '#86c95f', soil: '#a9764b', paving: '#c2b49f', pattern: 'gravel' }),
  'texture/road4': ground({ grass: '#7cc25f', soil: '#a07048', paving: '#c98a52', pattern: 'planks' }),
  'texture/road5': ground({ grass: '#7cc25f', soil: '#9a6c48', paving: '#b3aca6', pattern: 'cobbles' }),
  'texture/road6': ground({ grass: '#74bd62', soil: '#96684a', paving: '#d98a68', pattern: 'bricks' }),
  'texture/road7': ground({ grass: '#6cb765', soil: '#8f654b', paving: '#c9c3d2', pattern: 'slabs' }),
  'texture/road8': ground({ grass: '#66b26a', soil: '#87604d', paving: '#f0ede6', pattern: 'tiles' }),
  'texture/road9': ground({ grass: '#5fae70', soil: '#7f5a50', paving: '#ffd25a', pattern: 'tiles' }),
  'texture/road_2': ground({ grass: '#7cc25f', soil: '#8f6248', paving: '#a39a98', pattern: 'cobbles' }),
  'texture/road_3': ground({ grass: '#7fbf73', soil: '#a9786a', paving: '#f2b7a0', pattern: 'tiles' }),
  'texture/road_5': ground({ grass: '#9ccb62', soil: '#c99a5b', paving: '#f0d49a', pattern: 'slabs' }),
};

/** What a pet calls out as it uses one of its own skills. */
const banners = Object.fromEntries(
  Object.entries(pets).flatMap(([key, name]) => {
    const [, id] = key.match(/^PET_SKILL_([34]\d\d)$/) ?? [];
    const colours = { light: '#fff6c9', dark: '#ffc53d', rim: '#7b2e14' };
    return id ? [[`font/zh/skill${id}`, words(name, 56, colours)]] : [];
  }),
);

/** The publisher's sign, shown while the game starts. */
const emblem = icon(
  `<circle cx="50" cy="52" r="44" fill="#d97a12"/><circle cx="50" cy="48" r="44" fill="#ffa52c"/><path d="M50 4a44 44 0 0 1 0 88z" fill="#f39316"/>${place(emoji('crossed-swords'), { scale: 0.62, y: -8 })}${place(emoji('shield'), { scale: 0.5, y: 8 })}`,
  360,
);

/** Single pictures by the path that they are loaded from. */
export const pictures: Record<string, Drawing> = {
  /** Stands in for a picture that cannot be loaded. */
  'texture/none': big('red-question-mark', 0.7),
  'texture/p1': big('flexed-biceps'),
  'texture/p2': big('bullseye'),
  'texture/p3': big('shield'),
  'texture/p4': big('feather'),
  'texture/p5': big('collision'),
  'texture/journey': journey,
  'texture/glade': glade,
  'texture/title': title,
  'splashs/morpa': emblem,
  ...heads,
  ...skies,
  ...ways,
  ...fields,
  ...clouds,
  ...farPictures,
  ...stagePictures,
  ...Object.fromEntries(
    cards.map((scene, index) => [`texture/debris/debris_${index + 1}_1`, icon(card('#fff6e0', scene), 200)]),
  ),
  ...banners,
};
