import { afterEach, beforeEach, expect, test } from 'vitest';
import { tap } from '../account/test/client';
import { changed } from '../core/changes';
import { joinRooms, resetRooms } from '../core/room';
import { runBareScene } from '../core/test/scene';
import { Label, Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { look, playHero } from '../hero/test/screens';
import { play } from '../host/test/play';
import { Badge } from './Badge';
import { LockSystem } from './LockSystem';
import { Signs } from './Signs';

const HOME = ['tabs/square', 'tabs/pets', 'tabs/bag', 'side/more', 'side/popup/task', 'side/popup/gift', 'side/chat'];
const PLACES = { HomeView: HOME, PetsView: ['hero'], HeroView: ['skill'], SkillView: ['skill'] };
const open = new Map<string, Node>();
let scene: Node;

/** Opens screens with their buttons, which all have a red dot. */
function openScreens(...names: (keyof typeof PLACES)[]) {
  for (const name of names) {
    const screen = scene.addChild(new Node(name));
    for (const place of PLACES[name]) {
      const button = place
        .split('/')
        .reduce((node, child) => node.child(child) ?? node.addChild(new Node(child)), screen);
      const dot = button.addChild(new Node('red'));
      dot.active = false;
      dot.addChild(new Node('num')).addComponent(Label);
    }
    open.set(name, screen);
    screen.addComponent(Signs);
  }
}
const lit = () =>
  [...open].flatMap(([name, screen]) => {
    const at = (place: string) => place.split('/').reduce((node, child) => node.child(child)!, screen);
    return PLACES[name as 'HomeView'].filter((place) => at(`${place}/red`).active).map((place) => `${name}/${place}`);
  });

const NOTHING = { tasks: 0, gifts: 0, skill: false, items: 0, smith: 0, chat: 0 };
const waiting = { ...NOTHING };
const leaf = (name: keyof typeof waiting, ...at: string[]) => ({ count: () => waiting[name], at });
const leaves = {
  tasks: leaf('tasks', 'HomeView/side/popup/task'),
  gifts: leaf('gifts', 'HomeView/side/popup/gift'),
  skill: leaf('skill', 'HeroView/skill', 'SkillView/skill'),
  items: leaf('items', 'HomeView/tabs/bag'),
  smith: leaf('smith', 'page2/forge'),
  chat: leaf('chat', 'HomeView/side/chat'),
};
async function change(now: Partial<typeof waiting>) {
  Object.assign(waiting, now);
  changed(Badge);
  await play();
  return lit();
}
const atLevel = (level: number) => {
  Charactar.main = new Node().addComponent(Charactar);
  Charactar.main.setProperty('castle_level', level);
};

beforeEach(() => {
  resetRooms();
  scene = runBareScene();
  open.clear();
  Object.assign(waiting, NOTHING);
  joinRooms([
    {
      components: {},
      badges: Object.values(leaves),
      gathers: {
        'HomeView/tabs/square': ['HomeView/side/', 'page'],
        'HomeView/side/more': ['HomeView/side/popup/'],
      },
      entrances: [
        { view: 'PetsView', at: ['HomeView/tabs/pets'] },
        { view: 'HeroView', at: ['PetsView/hero'] },
        { view: 'ActivityView', at: ['HomeView/side/popup/gift'], lock: { id: 1, level: 3, look: 'tells' } },
      ],
    },
  ]);
  atLevel(2);
});
afterEach(() => {
  Charactar.main = null;
});

test.each([
  ['tasks', 2, ['HomeView/tabs/square', 'HomeView/side/more', 'HomeView/side/popup/task']],
  ['skill', true, ['HomeView/tabs/pets', 'PetsView/hero', 'HeroView/skill', 'SkillView/skill']],
  ['items', 1, ['HomeView/tabs/bag']],
  ['smith', 1, ['HomeView/tabs/square']],
  ['chat', 1, ['HomeView/tabs/square', 'HomeView/side/chat']],
])('%s light the dots of their buttons and of all that lead there, until they are done', async (name, count, dots) => {
  openScreens('HomeView', 'PetsView', 'HeroView', 'SkillView');
  expect(await change({ [name]: count })).toEqual(dots);
  expect(await change({ [name]: 0 })).toEqual([]);
});

test('a button that leads to several things counts them all, and is lit until the last one is done', async () => {
  openScreens('HomeView');
  atLevel(3);
  await change({ tasks: 2, gifts: 3 });
  const number = open.get('HomeView')!.child('side')!.child('more')!.child('red')!.child('num')!;
  expect(number.getComponent(Label)!.text).toBe('5');
  expect(await change({ tasks: 0 })).toContain('HomeView/side/more');
  expect(await change({ gifts: 0 })).toEqual([]);
});

test('a screen that opens later shows the dots of that time', async () => {
  expect(await change({ skill: true })).toEqual([]);
  openScreens('HomeView');
  expect(lit()).toEqual(['HomeView/tabs/pets']);
});

test('a locked button has no dot until a new level opens it', async () => {
  openScreens('HomeView');
  expect(await change({ gifts: 1 })).toEqual([]);
  atLevel(3);
  LockSystem.share().notifyLocks(3);
  changed(Charactar);
  await play();
  expect(lit()).toEqual(['HomeView/tabs/square', 'HomeView/side/more', 'HomeView/side/popup/gift']);
});

test.each([
  [99, '99'],
  [100, '99+'],
])('a dot has room for two digits: %i', async (chat, number) => {
  openScreens('HomeView');
  await change({ chat });
  expect(open.get('HomeView')!.at('side.chat.red.num')!.getComponent(Label)!.text).toBe(number);
});

test('free points light the dots on the hero screens until they are spent', async () => {
  await playHero({ s: 1, p: 0, t: 0 });
  const { screen, isShown } = await look('SkillView');
  const dots = () => ['props', 'skill', 'talent'].filter((tab) => isShown(`${tab}.red`));
  expect(dots()).toEqual(['skill']);
  tap(screen, 'back.root.list.content.cell0.add');
  await play(1);
  expect(dots()).toEqual([]);
});

test('the dots of one player are gone for the next one', async () => {
  await playHero({ s: 1 });
  const before = await look('HeroView');
  expect(before.isShown('skill.red')).toBe(true);
  await playHero({ s: 0 });
  const { isShown } = await look('HeroView');
  expect(isShown('skill.red')).toBe(false);
});
