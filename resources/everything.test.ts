/*
 * Builds the resources once, then checks that the names used in the source, the layouts and the
 * data tables lead to something in the build output. The setup hook has to finish first, because
 * it writes the output and fills `files`, which the tests compare against; the tests also read
 * layouts, tables and atlases from the same folder. Most tests gather names, keep those without a
 * match and expect an empty list, so a failure prints the lost names themselves. Paths are
 * relative to the working directory, so the run has to start where `src` and `build` lie.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { beforeAll, describe, expect, test } from 'vitest';
import { PetsIllustrated } from '../src/assist/PetsIllustrated';
import type { SkinRow } from '../src/core/tables/Skin';
import type { NodeData } from '../src/engine';
import * as widgets from '../src/engine';
import { Charactars } from '../src/hero/Charactars';
import { Spines } from '../src/hero/Spines';
import { Talent } from '../src/hero/Talent';
import { faceOf } from '../src/locks/entrances';
import { PetBorn } from '../src/pets/PetBorn';
import { Pets } from '../src/pets/Pets';
import { rooms } from '../src/rooms';
import { Castles } from '../src/stage/Castles';
import { CastlesNew } from '../src/stage/CastlesNew';
import { Stages } from '../src/stage/Stages';
import { buildResources } from '../tools/resources/build';

/**
 * Relative to the working directory; `read`, the file listing and the layout scan all start from
 * here.
 */
const BUILT = 'build/res';
/** The code names these, but never loads them. */
const DORMANT = ['data/GameConfig'];

/**
 * Built paths without extension, such as `data/Item`. It stays empty until the setup hook has run,
 * so use it inside tests and not in a `describe` body, which runs earlier.
 */
let files = new Set<string>();
/**
 * The type parameter is only a claim about the JSON and nothing checks it. A file that does not
 * exist throws, which fails the test that asked for it.
 */
const read = <T>(path: string) => JSON.parse(readFileSync(`${BUILT}/${path}.json`, 'utf8')) as T;
const frames = (atlas: string) => read<{ frames: Record<string, unknown> }>(atlas).frames;

/**
 * Gives paths relative to `folder`, from all depths, and lists subfolders as entries too.
 */
const below = (folder: string) => readdirSync(folder, { recursive: true, encoding: 'utf8' });

beforeAll(async () => {
  // The listing below is only worth comparing with after a build that reported no problems.
  expect((await buildResources()).problems).toEqual([]);
  // Only the last extension goes, so a picture and a JSON file of the same name fall together into
  // one entry, and either of them is enough for the name to count as there.
  files = new Set(below(BUILT).map((file) => file.replace(/\.\w+$/, '')));
}, 300_000);

/** The names that do not exist. */
const missing = (names: Iterable<string>, there: { has(name: string): boolean }) =>
  [...new Set(names)].filter((name) => !there.has(name));
/**
 * Puts the atlas before each lost frame, as in `texture/item#name`, so that a failure also tells
 * where the frame was sought.
 */
const missingFrames = (names: Iterable<string>, atlas: string) =>
  missing(names, new Set(Object.keys(frames(atlas)))).map((name) => `${atlas}#${name}`);

test('the code asks for no file that is not built', () => {
  const asked = below('src')
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .flatMap((file) => {
      // Block comments and lines that are wholly a comment are dropped first, so a path mentioned
      // there does not count as asked for. A comment behind code on the same line stays in.
      const code = readFileSync(`src/${file}`, 'utf8').replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*$/gm, '');
      // Takes quoted literals that begin with a resource folder. A frame after `#` is matched but
      // not captured: `texture/item#7` gives `texture/item`. A template with `${` in its path does
      // not match, so such paths go unchecked here.
      const paths = code.matchAll(
        /['"`]((?:texture|font|heads|splashs|spines|sound|widget|data)\/[\w/-]+)(?:#[^'"`]+)?['"`]/g,
      );
      return [...paths].map(([, path = '']) => path);
    });
  // An exact comparison: an entry of `DORMANT` that gets built, or that the code no longer names,
  // fails this test as well and has to leave the list.
  expect(missing(asked, files)).toEqual(DORMANT);
});

test('every component of a layout is registered', () => {
  // A component may come from the engine's exports or from the `components` of a room.
  const known = new Set([...Object.keys(widgets), ...rooms.flatMap((room) => Object.keys(room.components))]);
  const named = below(`${BUILT}/widget`).flatMap((file) => {
    const names: string[] = [];
    // The reviver serves as a walk through the whole tree, since it is called for each key at
    // every depth. It returns the value unchanged, and the parsed result is thrown away.
    JSON.parse(readFileSync(`${BUILT}/widget/${file}`, 'utf8'), (key, value) => {
      if (key === 'components') names.push(...Object.keys(value));
      return value;
    });
    return names;
  });
  expect(missing(named, known)).toEqual([]);
});

describe('a path leads to a node', () => {
  const layout = (name: string) => read<NodeData>(`widget/${name}`);
  // Goes down one child name per step. Once a name is not found the node stays undefined to the
  // end, so the answer is false; an empty path ends at the root and is true.
  const leads = (root: NodeData, path: readonly string[]) =>
    !!path.reduce<NodeData | undefined>((node, name) => node?.children?.find((child) => child.name === name), root);

  test('where the code looks something up in the scene', () => {
    const scene = layout('Scene');
    const paths = below('src')
      .filter((file) => file.endsWith('.ts') && !/test|looks/.test(file))
      .flatMap((file) => [...readFileSync(`src/${file}`, 'utf8').matchAll(/seekNode\('([\w.]+)'\)/g)])
      .map(([, path = '']) => path);
    // Guards the check below: if the pattern stopped matching calls, the list of paths would be
    // empty and the next line would pass without testing a thing.
    expect(paths).toContain('Canvas');
    expect(paths.filter((path) => !leads(scene, path.split('.')))).toEqual([]);
  });

  test('where a feature has its buttons and red dots', () => {
    const ways = rooms.flatMap((room) => room.entrances ?? []);
    const buttons = new Set(ways.flatMap(({ at }) => at));
    const isThere = (place: string) => {
      const [screen = '', ...path] = place.split('/');
      // The places count pages from 0 and the layouts from 1: `page0` becomes `HostScenePage1`.
      // Other screen names pass through as they are.
      const name = screen.replace(/^page(\d)$/, (_, page) => `HostScenePage${Number(page) + 1}`);
      // Without this, reading an absent layout would throw instead of listing the place as lost.
      if (!files.has(`widget/${name}`)) return false;
      // These buttons are not in the layout: the home screen makes them.
      const isDrawn = screen === 'HomeView' && buttons.has(place);
      // For a button made by the home screen only its parent can be checked, so the last name of
      // the path is left off.
      return leads(layout(name), isDrawn ? path.slice(0, -1) : path);
    };
    const badges = rooms.flatMap((room) => room.badges ?? []);
    const lost = [...ways, ...badges].flatMap(({ at }) => at).filter((place) => !isThere(place));
    expect(lost).toEqual([]);
  });
});

describe('everything that a table names has its picture or figure', () => {
  test('items and what they look like on a hero', () => {
    expect(
      missingFrames(
        Object.values(read<Record<string, { icon: string }>>('data/Item')).map(({ icon }) => icon),
        'texture/item',
      ),
    ).toEqual([]);
    const worn = Object.values(read<Record<string, SkinRow>>('data/Skin')).flatMap(({ picture }) => picture ?? []);
    // Each picture has to be in both hero atlases, not just in one of them.
    expect([1, 2].flatMap((hero) => missingFrames(worn, `texture/skin${hero}`))).toEqual([]);
  });

  test('fighters, with the monsters’ faces', () => {
    const spines = Object.values(Charactars).map(({ spine }) => spine);
    expect(missing(spines, new Set(Object.keys(Spines)))).toEqual([]);
    expect(
      missing(
        spines.map((name) => `spines/${name}`),
        files,
      ),
    ).toEqual([]);
    // The two heroes are left out, as only the monsters' faces are looked for in this atlas.
    const monsters = spines.filter((name) => name !== 'men' && name !== 'women');
    expect(missingFrames(monsters, 'texture/monster')).toEqual([]);
  });

  test('pets, with their skills and what hatches', () => {
    const pets = Object.values(Pets);
    const spines = pets.map(({ spine }) => spine);
    expect(missing(spines, new Set(Object.keys(Spines)))).toEqual([]);
    expect(
      missing(
        spines.map((name) => `spines/${name}`),
        files,
      ),
    ).toEqual([]);
    expect(missingFrames(Object.keys(Pets), 'texture/Pet')).toEqual([]);
    // Ids become strings because they are compared with object keys, which are strings.
    const skills = pets.flatMap((pet) => pet.skills.map(({ id }) => String(id)));
    expect(missing(skills, new Set(Object.keys(read('data/PetSkills'))))).toEqual([]);
    const inBook = PetsIllustrated.map(({ id }) => String(id));
    const hatchlings = Object.values(PetBorn).flatMap((egg) => egg.pets.map(({ id }) => String(id)));
    expect(missing([...hatchlings, ...inBook], new Set(Object.keys(Pets)))).toEqual([]);
    expect(missing(Object.keys(PetBorn), new Set(Object.keys(read('data/Item'))))).toEqual([]);
    const texts = Object.keys(Pets).map((id) => `PET_NAME_${id}`);
    expect(missing(texts, new Set(Object.keys(read('data/zh'))))).toEqual([]);
  });

  test('stages and castles', () => {
    // The names carry `.png`, while `files` holds paths without an extension.
    const images = Stages.flatMap((stage) => stage.images).map((name) => `texture/${name.replace('.png', '')}`);
    const castles = Castles.map(({ spine }) => `spines/${spine}`);
    expect(missing([...images, ...castles], files)).toEqual([]);
    expect(
      missingFrames(
        Object.keys(CastlesNew).map((id) => `castle_${id}`),
        'texture/castle',
      ),
    ).toEqual([]);
  });

  test('the ways into features, with their pictures and words', () => {
    const ways = rooms.flatMap((room) => room.entrances ?? []);
    // Locks without an id, or with id 0, are passed over.
    const locks = ways.flatMap(({ lock }) => (lock?.id ? lock : []));
    const drawn = ways.filter(({ picture }) => picture);
    const faces = [...locks.map((lock) => faceOf({ at: [], lock })), ...drawn.map(faceOf)];
    expect(faces.flatMap(({ picture: [atlas, name] }) => missingFrames([name], atlas))).toEqual([]);
    // A lock without its own text falls back to `TID_SURE`, so that key must be in the table too
    // as soon as one such lock exists.
    const texts = [...faces.map(({ words }) => words), ...locks.map(({ text = 'TID_SURE' }) => text)];
    expect(missing(texts, new Set(Object.keys(read('data/zh'))))).toEqual([]);
  });

  test('skills and talents', () => {
    const skills = [1, 2, 3, 4, 5].map((id) => `skill${id}`);
    expect(missingFrames([...skills, ...Talent.map(({ id }) => `talent${id}`)], 'texture/icon')).toEqual([]);
    expect(missingFrames(Object.keys(read('data/PetSkills')), 'texture/PetSkill')).toEqual([]);
  });
});
