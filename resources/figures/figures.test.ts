/*
 * Holds the figures to the names that the game uses: their clips, joints and events are compared
 * with the game's own lists of actions, monsters and spines, and with lists written out here. The
 * helpers look everything up in `figures`, and `arrayContaining` lets a figure have more than it
 * must. Several checks put the name of the figure or clip into the compared value, so that a
 * failure tells which one is wrong.
 */
import { describe, expect, it } from 'vitest';
import { Actions } from '../../src/battle/Actions';
import { monsterSpines } from '../../src/hero/Charactars';
import { Spines } from '../../src/hero/Spines';
import { figures } from './all';
import { layersOf } from './figure';
import { figures as pets } from './pets';

/** How often each event fires in a clip. */
function eventsOf(figure: string, clip: string) {
  const counts: Record<string, number> = {};
  // Flattens the layers by one level, to single keys, so events count together whichever layer
  // fires them. A clip that does not exist gives no keys and thus an empty count, but an unknown
  // figure throws.
  for (const [, , , event] of layersOf(figures[figure]!.clips[clip] ?? []).flat()) {
    if (event) counts[event] = (counts[event] ?? 0) + 1;
  }
  return counts;
}

/**
 * An unknown figure gives an empty list, so the test fails with the missing names instead of a
 * TypeError.
 */
const clipsOf = (figure: string) => Object.keys(figures[figure]?.clips ?? {});
const jointsOf = (figure: string) => Object.keys(figures[figure]?.joints ?? {});
const fighterJoints = ['hudun', 'stun', 'shadow', 'zhimang'];

it('draws a figure for every row of the catalogue', () => {
  expect(Object.keys(Spines).filter((name) => !figures[name])).toEqual([]);
});

// The names in `unused` are taken out first, since heroes need no clip for them even where
// `Actions` lists them.
describe.each(['men', 'women'])('the hero "%s"', (hero) => {
  it('has all animations of heroes', () => {
    const unused = ['drink', 'spell_dian', 'spell_du', 'spell_huo', 'enter'];
    const wanted = [...Object.values(Actions).flat(), 'run', 'throw'].filter((name) => !unused.includes(name));
    expect(clipsOf(hero)).toEqual(expect.arrayContaining(wanted));
    expect(jointsOf(hero)).toEqual(expect.arrayContaining([...fighterJoints, 'shitou']));
  });

  it('fires an event for each hit of a blow', () => {
    const blows = [
      'attack1',
      'attack2',
      'ranged',
      'ranged_bow',
      'ranged_bom',
      'ranged_jav',
      'skillPoison',
      'skillStun',
    ];
    for (const blow of blows) expect([blow, eventsOf(hero, blow)]).toEqual([blow, { hit: 1 }]);
    expect(eventsOf(hero, 'critical')).toEqual({ critical1: 1, hit: 1 });
    // Six blows in a steady rhythm and a last, stronger one.
    expect(eventsOf(hero, 'skillDouble')).toEqual({ hit: 7 });
    expect(eventsOf(hero, 'skillHeal')).toEqual({ start: 1 });
  });
});

// The set keeps a spine that serves several monsters from being tested twice.
it.each([...new Set(monsterSpines)])('lets "%s" fight', (monster) => {
  const wanted = ['idle', 'enter', 'attack1', 'attack2', 'hit', 'dodge', 'die', 'stun'];
  expect(clipsOf(monster)).toEqual(expect.arrayContaining(wanted));
  expect(jointsOf(monster)).toEqual(expect.arrayContaining(fighterJoints));
  expect([eventsOf(monster, 'attack1'), eventsOf(monster, 'attack2')]).toEqual([{ hit: 1 }, { hit: 1 }]);
});

// The event and the joint share the name `fire`: one says when, the other has to exist beside it.
it.each([...Object.keys(pets), 'dijingxiaotou'])('lets the pet "%s" follow and shoot', (pet) => {
  expect(clipsOf(pet)).toEqual(expect.arrayContaining(['idle', 'walk', 'attack', 'enterSkill', 'die', 'hit']));
  expect([eventsOf(pet, 'attack'), jointsOf(pet).includes('fire')]).toEqual([{ fire: 1 }, true]);
});

// The fixed number keeps the loop from passing with too few castles when names or the pattern
// change. The clips are compared exactly, so their order counts and extra ones fail.
it('gives each castle its transitions and the places where it can burn', () => {
  const castles = Object.keys(Spines).filter((name) => /(chengbao|cheng|windmill)\d+$/i.test(name));
  expect(castles).toHaveLength(80);
  for (const castle of castles) {
    expect([castle, ...clipsOf(castle)]).toEqual([castle, 'idle', 'ruchang', 'guodu1', 'guodu2']);
    expect(jointsOf(castle)).toEqual(expect.arrayContaining(['da2', 'gua5', 'xiao1', 'xiao2', 'xiao3']));
  }
});

const asked = {
  zhuabuhaoyou: ['idle', 'ruchang', 'guodu1', 'guodu2'],
  jingjichang: ['idle', 'ruchang', 'guodu1', 'guodu2'],
  tiejiangpu: ['idle', 'ruchang', 'guodu1', 'guodu2'],
  shangdian: ['idle', 'ruchang', 'guodu1', 'guodu2'],
  shizhuang: ['idle'],
  shenmishangren: ['idle'],
  feixu: ['idle', 'guodu1', 'guodu2'],
  shengji: ['guodu2', 'idle', 'guodu1'],
  cart: ['run', 'idle_close', 'idle_open'],
  xiaohuo: ['xiaohuo', 'dahuo'],
  yanhua: ['yanhua'],
  zhandouguochang: ['guochang1', 'guochang2'],
  heal: ['heal'],
  power: ['power'],
  time: ['time'],
  status_shielded: ['status_shielded'],
  status_stunned: ['status_stunned'],
  status_blind: ['status_blind'],
};
// Neither order nor further clips matter here, unlike for the castles.
it.each(Object.entries(asked))('"%s" moves as its screens ask', (figure, wanted) => {
  expect(clipsOf(figure)).toEqual(expect.arrayContaining(wanted));
});
