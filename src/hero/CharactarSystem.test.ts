/*
 * Tests how the home scene places, moves, hides and selects the heroes on its wheel, including the
 * login that puts the player's own hero there. The system and the home scene are shared instances,
 * so each test begins by emptying the system and giving the scene a fresh wheel with stubbed
 * lookups. Visitors arrive in two steps: the request is made first, and the reply comes only when
 * the test delivers it. Positions are then read from the holder nodes, whose rotation is the place
 * on the wheel.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { joinRooms } from '../core/room';
import { User_base } from '../core/tables/User_base';
import { ViewMan } from '../core/views/ViewMan';
import { Label, Node, TouchEvent } from '../engine';
import { HomeScene } from '../home/HomeScene';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import type { HeroRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { Charactar } from './Charactar';
import { CharactarSystem } from './CharactarSystem';
import { hero } from './index';
import { askForHero, placeHero } from './login';
import { prepareFigures, record } from './test/figures';

const system = CharactarSystem.share();
const home = HomeScene.share();
let wheel: Node;

beforeEach(async () => {
  hush();
  system.destroy();
  const scene = await prepareFigures();
  wheel = scene.addChild(new Node('rotateNode'));
  // The offset enters the height of a hero: layer 20 times 15, minus -1000, gives the 1300
  // expected below.
  wheel.y = -1000;
  const role = wheel.addChild(new Node('role'));
  home.nodeByRole = () => role;
  home.getRotateNodePosition = () => wheel.position;
  // Holders are made on demand and named after the code, which is how `heroOf` finds them again.
  home.charactarBy = (code) => role.child(String(code)) ?? role.addChild(new Node(String(code)));
  LocalDataSystem.share().save('show_players', 1);
  UserSystem.share().updateHostUser({ id: 1, sk: '', sn: '', dd: {}, dt: 0 });
  // Only for a player who has entered does a reply show the visitors at once; otherwise their
  // records just wait.
  UserSystem.share().hostUser()!.isEntered(true);
});

/** Lets the server answer with these visitors when the returned function is called. */
function visitors(...names: string[]) {
  let answer = () => {};
  // The callback is held back, so a test can change the scene between request and reply.
  vi.spyOn(NetProtocol.share(), 'infoByHeroes').mockImplementation((callback) => {
    const r = names.map((na, i) => record({ na, cd: 2000 + i }));
    answer = () => callback?.(200, { rs: 0, r });
    return { ended() {} };
  });
  system.loadSceneCharactar();
  return () => answer();
}

const heroOf = (code: number) => home.nodeByRole()!.child(String(code))?.children[0]?.getComponent(Charactar) ?? null;
const own = () => system.createCharactar(record() as HeroRecord, true);

test('the own hero stands at the top of the wheel', () => {
  own();
  const { main } = Charactar;
  expect([main!.hostHero, main!.node.y, main!.node.parent!.z, main!.node.scale]).toEqual([true, 1300, 15, 0.38]);
});

test('it runs where the wheel sends it, and stops there exactly', async () => {
  own();
  const { main } = Charactar;
  const holder = main!.node.parent!;
  system.moveMainCharactar(-30);
  await play();
  // Still under way to -30, so it runs and faces left, which is a negative `scaleX`.
  expect(holder.rotation).toBeCloseTo(-4.5, 5);
  expect([main!.spine()!.playing(0), Math.sign(main!.node.scaleX)]).toEqual(['run', -1]);
  system.moveMainCharactar(60);
  await play(1);
  expect([holder.rotation, main!.spine()!.playing(0), Math.sign(main!.node.scaleX)]).toEqual([60, 'idle', 1]);
});

test('a visitor strolls between 60 and 179 degrees, 0.15 seconds a degree, and its name is never mirrored', async () => {
  visitors('阿福')();
  const visitor = heroOf(2000)!;
  const holder = visitor.node.parent!;
  const name = visitor.node.child('charName')!;
  expect([name.getComponent(Label)!.text, visitor.node.scaleY]).toEqual(['阿福', 0.38]);
  holder.rotation = 190;
  const behavior = visitor.componentByName('Behavior')!;
  behavior.walk();
  // Replaced only after the walk has begun: the end of the walk then starts nothing new, and the
  // holder rests at its goal for the last checks.
  const random = vi.spyOn(behavior, 'random').mockImplementation(() => {});
  await play(1);
  expect(holder.rotation).toBeCloseTo(190 - 1 / 0.15, 1);
  // Turning left makes the hero's scale -0.38, so the name must change sign as well for the
  // product to stay 1.
  expect([visitor.node.scaleX < 0, name.scaleX * visitor.node.scaleX]).toEqual([true, 1]);
  // Even the longest way, from 190 down to 60, takes 130 × 0.15 = 19.5 seconds, less than the 21
  // played in total.
  await play(20);
  expect(random).toHaveBeenCalledOnce();
  expect(holder.rotation).toBeGreaterThanOrEqual(60);
  expect(holder.rotation).toBeLessThan(180);
});

// What counts is the sum of both angles, taken round the circle: 240 + 160 = 400 is the same as 40
// and is seen, while 240 + 0 is not.
test.each([
  [0, 30, true],
  [0, 180, false],
  [-300, 300, true],
  [240, 160, true],
  [240, 0, false],
])('on a wheel turned by %i degrees, a visitor at %i can be seen: %s', async (turned, at, seen) => {
  visitors('阿福')();
  const visitor = heroOf(2000)!;
  wheel.rotation = turned;
  visitor.node.parent!.rotation = at;
  visitor.componentByName('Behavior')!.doBehavior(9, () => {});
  await play();
  expect(visitor.node.hidden).toBe(!seen);
});

test('visitors can be switched off', () => {
  own();
  LocalDataSystem.share().save('show_players', 0);
  visitors('阿福', '青禾')();
  expect(heroOf(2000)).toBeNull();
  LocalDataSystem.share().save('show_players', 1);
  // The records were kept although nobody was shown, so no new request is needed.
  system.loadVisitors();
  // A second load first removes the visitors of the first, so each holder still has one child.
  system.loadVisitors();
  expect(home.nodeByRole()!.child('2001')!.children).toHaveLength(1);
  system.removeVisitors();
  expect([heroOf(2000), heroOf(2001), heroOf(1001)]).toEqual([null, null, Charactar.main]);
});

test('visitors do not delay the home screen: they load once the player is there', async () => {
  const { user } = await newGame();
  visitors('阿福')();
  expect(heroOf(2000)).toBeNull();
  user.isEntered(true);
  hero.enter!();
  expect(heroOf(2000)).not.toBeNull();
});

test('visitors that load after the home scene has closed are dropped', () => {
  const arrive = visitors('阿福');
  // Without a holder, `createCharactar` returns before it builds a hero.
  home.charactarBy = () => null;
  arrive();
  expect(home.nodeByRole()!.children).toEqual([]);
});

// The points are in the hero's own coordinates and lie just inside or outside a box about 600
// wide, centred on the hero, and 800 high, rising from its feet.
test.each([
  [0, 1, true],
  [299, 799, true],
  [-301, 400, false],
  [0, -2, false],
  [0, 802, false],
])('a finger at %i, %i of a hero: %s', (x, y, hit) => {
  own();
  const pushView = vi.spyOn(ViewMan.share(), 'pushView').mockImplementation(() => {});
  const { node } = Charactar.main!;
  node.parent!.rotation = 40;
  // Rotation and mirroring must not matter, because `checkClick` converts the touch back into the
  // hero's coordinates.
  node.scaleX *= -1;
  const touch = new TouchEvent(1, wheel, node.toWorld({ x, y }));
  expect(system.checkClick(touch)).toBe(hit);
  expect(pushView.mock.calls).toEqual(hit ? [['HeroView', Charactar.main]] : []);
  pushView.mockRestore();
});

test('of overlapping heroes a tap finds the one that was added first', () => {
  visitors('阿福')();
  own();
  const pushView = vi.spyOn(ViewMan.share(), 'pushView').mockImplementation(() => {});
  const [visitor, hero] = [heroOf(2000)!, Charactar.main!];
  // Visitors get a random angle and layer, so both are set here to make the two boxes coincide.
  visitor.node.parent!.rotation = 0;
  visitor.node.y = hero.node.y;
  system.checkClick(new TouchEvent(1, wheel, hero.node.toWorld({ x: 0, y: 300 })));
  expect(pushView.mock.calls).toEqual([['HeroView', visitor]]);
  pushView.mockRestore();
});

test('no hero can be tapped while the player is being led', () => {
  own();
  joinRooms([{ components: {}, guide: { state: () => 'leads', deedDone() {} } }]);
  expect(system.checkClick(new TouchEvent(1, wheel, Charactar.main!.node.toWorld({ x: 0, y: 300 })))).toBe(false);
  // The rooms outlast a test, so the leading guide is taken out again.
  joinRooms([]);
});

test('the hero appears at home with its clothes on', async () => {
  const { user } = await newGame();
  const done = vi.fn();
  askForHero(done);
  await play(0.2);
  placeHero(done);
  await play(0.2);
  const { main } = Charactar;
  expect(done.mock.calls.map(([isDone]) => isDone)).toEqual([true, undefined]);
  // Here the user has a code of his own, which takes precedence over the one in the record.
  expect(main!.node.parent!.name).toBe(String(user.contentBy(User_base.code)));
  expect([main!.propertyByName('name'), main!.propertyByName('castle_level')]).toEqual(['小满', 1]);
});
