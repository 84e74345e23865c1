import { beforeEach, expect, type Mock, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { FightSystem } from '../battle/FightSystem';
import { joinRooms } from '../core/room';
import { endServices } from '../core/service';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { evts } from '../core/views/evts';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { director, Label, type Node, type NodeData, touchEnd, touchStart } from '../engine';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { tutorial } from '.';
import { type GuideStep, leave, say, tap, waits } from './GuideStep';
import guideLayout from './GuideView.layout';
import storyLayout from './StoryView.layout';
import { Tutorial } from './Tutorial';

const views = ViewMan.share();
let game: Awaited<ReturnType<typeof newGame>>;
const at = (path: string) => views.activedView(path.split('.')[0]!)?.at(path.split('.').slice(1).join('.')) as Node;

async function tapAt(place: { x: number; y: number }) {
  touchStart(1, place);
  touchEnd(1, place);
  await play(0.2);
}

/** Opens a shop, and gives what hears of taps on its buttons. */
async function openShop() {
  views.pushView('ShopView');
  await playUntil(() => at('ShopView.buy'));
  return ['buy', 'sell', 'late'].map((name) => {
    const tapped = vi.fn();
    at(`ShopView.${name}`).on('touchend', tapped);
    return tapped;
  }) as [Mock, Mock, Mock];
}

beforeEach(async () => {
  hush();
  views.clear();
  for (const resident of ['GuideView', 'HomeView'] as const) views.popViewByName(resident);
  joinRooms([tutorial]);
  game = await newGame();
  director.resize({ width: 1080, height: 1920, pixels: 1 });
  runBareScene();
  const button = { width: 200, height: 100 };
  provideLayouts({
    GuideView: guideLayout,
    StoryView: storyLayout,
    HomeView: {},
    ShopView: {
      ...{ x: 540, y: 960 },
      children: [
        { name: 'buy', ...button, y: 300 },
        { name: 'sell', ...button, y: -300 },
        { name: 'late', ...button, active: false },
      ],
    },
  });
});

const talks = () => !!at('GuideView.talk')?.live;
const points = () => !!at('GuideView.light.ring')?.live;
const textOf = (path: string) => at(path).getComponent(Label)!.text;
const shop = (name: string, more?: Partial<GuideStep>) => tap(`ShopView.${name}`, '', 0, 0, more);

test('after a lost fight the bee points at what helps most; fingers go where they like', async () => {
  const below = (name: string, child: NodeData): NodeData => ({ name, children: [child] });
  const way = { name: 'templete', width: 200, height: 100 };
  const lost = below('back', below('root', below('list', way)));
  provideLayouts({ FightLoseView: { x: 540, y: 960, children: [lost] } });
  Tutorial.share().begin([tap('FightWinView.quit', '', 0, 0)]);
  views.pushView('FightLoseView', {} as never);
  const chosen = vi.fn();
  await playUntil(() => at('FightLoseView.back.root.list.templete'));
  at('FightLoseView.back.root.list.templete').on('touchend', chosen);
  await playUntil(points, 3);
  expect([textOf('GuideView.light.tip.words'), at('GuideView.light.shade1')?.live]).toEqual(['TID_GUIDE_LOST', false]);
  await tapAt({ x: 540, y: 960 });
  expect([chosen.mock.calls.length, Tutorial.share().finished]).toEqual([1, 0]);
  views.popViewByName('FightLoseView');
  await play(0.5);
  expect(points()).toBe(false);
});

test('the bee lets itself be hurried, and keeps fingers off only while a fight waits for her', async () => {
  const [bought] = await openShop();
  const guide = Tutorial.share();
  const talk = (more?: Partial<GuideStep>) => say('A_LONG_TALK', 0, 0, more);
  guide.begin([talk({ fightStop: true }), talk(), talk()]);
  const buy = at('ShopView.buy').toWorld();
  for (const [finished, reached] of [
    [0, 0],
    [1, 2],
  ] as const) {
    await playUntil(talks);
    expect(textOf('GuideView.talk.words')).not.toBe('A_LONG_TALK');
    await tapAt(buy);
    expect([textOf('GuideView.talk.words'), guide.finished]).toEqual(['A_LONG_TALK', finished]);
    await tapAt(buy);
    expect([guide.finished, bought.mock.calls.length]).toEqual([finished + 1, reached]);
  }
});

test('the bee lights up what to tap, and keeps fingers off the rest', async () => {
  const [bought, sold, late] = await openShop();
  const guide = Tutorial.share();
  guide.begin([shop('buy'), shop('late'), shop('sell')]);
  const sell = at('ShopView.sell').toWorld();
  await playUntil(points);
  await tapAt(sell);
  expect([guide.finished, sold.mock.calls.length]).toEqual([0, 0]);
  await tapAt(at('ShopView.buy').toWorld());
  expect([guide.finished, bought.mock.calls.length]).toEqual([1, 1]);

  await play(1);
  expect(points()).toBe(false);
  at('ShopView.late').active = true;
  await playUntil(points, 1);
  await tapAt(at('ShopView.late').toWorld());
  expect([guide.finished, late.mock.calls.length]).toEqual([2, 1]);
  await playUntil(points, 1);
  await tapAt(sell);
  await playUntil(() => !views.activedView('GuideView'), 1);
});

test('what the bee says before she points at something is said beside it', async () => {
  await openShop();
  Tutorial.share().begin([say('ONE', 0, 0), say('TWO', 0, 0, { triggerValue: 'ShopView' }), shop('buy')]);
  await playUntil(points);
  expect([textOf('GuideView.light.tip.words'), talks(), Tutorial.share().finished]).toEqual(['ONETWO', false, 2]);
});

test('nobody is shown the way to where he already is', async () => {
  await openShop();
  const guide = Tutorial.share();
  guide.begin([tap('HomeView.shop', '', 0, 0), shop('buy')]);
  await playUntil(points);
  expect(guide.finished).toBe(1);
});

test('who spends something goes on with it as long as he likes; the hand comes back when his fingers rest', async () => {
  const [, sold] = await openShop();
  const guide = Tutorial.share();
  guide.begin([shop('buy', { free: true, waits: true }), shop('late')]);
  await playUntil(points);
  for (let time = 1; time <= 3; time++) {
    await tapAt(at('ShopView.sell').toWorld());
    await play(1);
    expect([sold.mock.calls.length, points()]).toEqual([time, false]);
  }
  await play(3);
  expect([points(), guide.finished]).toEqual([true, 0]);
  // Whatever he has bought, it counts.
  guide.deedDone();
  expect(guide.finished).toBe(1);
});

test('a window is left when the player likes, by any way, and the hand shows it late', async () => {
  await openShop();
  const guide = Tutorial.share();
  guide.begin([leave('ShopView.buy', 0), shop('sell')]);
  await play(3);
  expect(points()).toBe(false);
  await playUntil(points, 2);
  views.popViewByName('ShopView');
  await play(0.5);
  expect(guide.finished).toBe(1);
});

test('who closes a window without doing what is shown there is not led back to it', async () => {
  await openShop();
  const guide = Tutorial.share();
  guide.begin([shop('buy', { free: true, waits: true }), shop('sell', { free: true, waits: true }), say('', 0, 0)]);
  guide.isPart = false;
  await playUntil(points);
  views.popViewByName('ShopView');
  await play(0.5);
  expect(guide.finished).toBe(0);
  expect(guide.script).not.toHaveLength(3);
});

test('who overlooks a sign sees it less and less, and then the next one', async () => {
  const [, sold] = await openShop();
  const guide = Tutorial.share();
  guide.begin([shop('buy', { free: true }), shop('late'), shop('sell')]);
  guide.isPart = false;
  const waited: number[] = [];
  for (let time = 0; time < 5; time++) {
    let seconds = 0;
    for (; !points(); seconds += 0.5) await play(0.5);
    waited.push(seconds);
    await tapAt({ x: 100, y: 1800 });
  }
  expect(waited[1]).toBeGreaterThan(3);
  expect(waited[2]).toBeGreaterThan(waited[1]! + 2);
  expect([guide.finished, sold.mock.calls.length]).toEqual([2, 0]);
});

test('when the bee has said that the road is his, it is: whatever he taps ends the guide', async () => {
  const [bought] = await openShop();
  game.user.sysncContent({ pa: 8001, sp: 1 });
  endServices('account');
  views.pushView('HomeView');
  await playUntil(() => views.activedView('GuideView'));
  await tapAt(at('ShopView.buy').toWorld());
  expect([bought.mock.calls.length, game.player().user.sp]).toEqual([1, 9999]);
});

test('the bee waits while a great moment is on its way', async () => {
  const feast = vi.spyOn(views, 'isMomentDue').mockReturnValue(true);
  Tutorial.share().begin([say('', 0, 0)]);
  await play(2);
  expect(at('GuideView.talk').live).toBe(false);
  feast.mockRestore();
  await playUntil(() => at('GuideView.talk').live, 1);
});

test('who taps beside what he is shown is kept off twice, and then goes his own way', async () => {
  const [, sold] = await openShop();
  Tutorial.share().begin([tap('ShopView.buy', '', 0, 0)]);
  await playUntil(() => at('GuideView.light.ring')?.live);
  await play(0.6);
  for (let misses = 0; misses < 2; misses++) await tapAt(at('ShopView.sell').toWorld());
  expect(sold).not.toHaveBeenCalled();
  await tapAt(at('ShopView.sell').toWorld());
  expect(sold).toHaveBeenCalledOnce();
});

test('what the hand points at goes together with it, also while the next screen is on its way', async () => {
  await openShop();
  Tutorial.share().begin([tap('ShopView.buy', '', 0, 0)]);
  await playUntil(() => at('GuideView.light.ring')?.live);
  const letGo = holdBusy();
  views.clear();
  await play(0.1);
  expect(at('GuideView.light.ring').live).toBe(false);
  letGo();
});

test('the light goes along when a list gives its rows other places', async () => {
  const [bought, sold] = await openShop();
  Tutorial.share().begin([tap('ShopView.buy', '', 0, 0)]);
  await playUntil(() => at('GuideView.light.ring')?.live);
  const [first, second] = [at('ShopView.buy'), at('ShopView.sell')];
  [first.name, second.name] = ['sell', 'buy'];
  await play(0.5);
  await tapAt(second.toWorld());
  expect([bought.mock.calls.length, sold.mock.calls.length]).toEqual([0, 1]);
});

test('what the server refuses three times is left out of a chapter', async () => {
  await openShop();
  const guide = Tutorial.share();
  guide.begin([tap('ShopView.buy', '', 0, 0, waits), tap('ShopView.sell', '', 0, 0)]);
  guide.isPart = false;
  await playUntil(() => at('GuideView.light.ring')?.live);
  for (const finished of [0, 0, 1]) {
    await tapAt(at('ShopView.buy').toWorld());
    await play(5);
    expect(guide.finished).toBe(finished);
  }
});

test('the fight waits while the bee explains it', async () => {
  const fight = { canPaused: () => true, pause: vi.fn(), resume: vi.fn() };
  const activeFight = vi.spyOn(FightSystem.share(), 'activeFight').mockReturnValue(fight as never);
  Tutorial.share().begin([say('', 0, 0, { fightStop: true }), say('', 0, 0)]);
  await playUntil(() => at('GuideView.talk')?.live);
  expect(fight.pause).toHaveBeenCalledWith('guide');
  fight.resume.mockClear();
  await tapAt({ x: 540, y: 300 });
  expect(fight.resume).toHaveBeenCalledWith('guide');
  activeFight.mockRestore();
});

test('what was offered ends when a tap does not lead on, and the player is free', async () => {
  await openShop();
  const guide = Tutorial.share();
  guide.begin([tap('ShopView.buy', '', 0, 0), tap('RewardItemView.back.root.get', '', 0, 0)]);
  await playUntil(() => at('GuideView.light.ring')?.live);
  await tapAt(at('ShopView.buy').toWorld());
  await playUntil(() => !guide.script, 10);
  await playUntil(() => !views.activedView('GuideView'), 1);
});

test('a newcomer is greeted at home, whatever else is missing there, and nobody at the login', async () => {
  const road = { x: 540, y: 60, width: 100, height: 100, components: { BlockInput: {} } };
  const menu = ['back', 'menu', 'float', 'group', 'scroll'].reduceRight<NodeData>(
    (inner, name) => ({ name, ...(inner === road ? road : { children: [inner] }) }),
    road,
  );
  provideLayouts({ HomeView: { children: [menu] } });
  game.user.sysncContent({ pa: 0, sp: 0 });
  endServices('account');
  views.pushView('HomeView');
  await playUntil(points, 5);
  expect(textOf('GuideView.light.tip.words')).toBe('TID_GUIDE_DESC_1');
  views.responseEvent({ type: evts.EXIT_THE_GAME });
  await play(0.5);
  expect(views.activedView('GuideView')).toBeNull();
});

test('each page of the story waits for a tap, or six seconds; whoever opened it hears once of its end', async () => {
  const ended = vi.fn();
  views.pushView('StoryView', ended);
  const waits = () => at('StoryView.back.time')?.live;
  const left = () => at('StoryView.back.time.timeLabel').getComponent(Label)!.text;
  await playUntil(waits);
  expect(left()).toBe('(5)');
  await play(5.1);
  expect([left(), waits()]).toEqual(['(0)', true]);
  await play(1);
  expect(waits()).toBe(false);
  for (let page = 2; page <= 6; page++) {
    expect(ended).not.toHaveBeenCalled();
    await playUntil(waits);
    await tapAt({ x: 540, y: 300 });
    expect(waits()).toBeFalsy();
  }
  await playUntil(() => !views.activedView('StoryView'));
  expect(ended).toHaveBeenCalledTimes(1);
});
