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
import { director, Label, type Node, touchEnd, touchStart } from '../engine';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { tutorial } from '.';
import { type GuideStep, say, tap, waits } from './GuideStep';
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

/** Opens a shop, and returns mocks that are called at taps on its buttons. */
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

test('a tap shows the whole text of the bee, the next one goes on, and neither reaches the screen below', async () => {
  const [bought] = await openShop();
  const guide = Tutorial.share();
  guide.begin([say('A_LONG_TALK', 0, 0, { triggerValue: 'ShopView' }), shop('buy')]);
  const buy = at('ShopView.buy').toWorld();
  await playUntil(talks);
  await play(0.5);
  const written = () => at('GuideView.talk.words').getComponent(Label)!.shown;
  expect([textOf('GuideView.talk.words'), written()]).toEqual(['A_LONG_TALK', 4]);
  await tapAt(buy);
  expect([written(), guide.finished]).toEqual([Number.POSITIVE_INFINITY, 0]);
  await tapAt(buy);
  expect([guide.finished, bought.mock.calls.length]).toEqual([1, 0]);
});

test('only the lit button can be tapped', async () => {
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

test('a window that is not part of the guide gets all taps, and the guide goes on after it', async () => {
  const [, sold] = await openShop();
  provideLayouts({ HelpView: { x: 540, y: 960, children: [{ name: 'close', width: 200, height: 100 }] } });
  Tutorial.share().begin([shop('buy')]);
  await playUntil(points);
  views.pushView('HelpView', {} as never);
  await playUntil(() => at('HelpView.close') && !points(), 3);
  await tapAt(at('ShopView.sell').toWorld());
  expect(sold).toHaveBeenCalledOnce();
  views.popViewByName('HelpView');
  await playUntil(points, 1);
});

test('while the hand shows how to draw the slingshot, its screen gets all touches and its buttons none', async () => {
  const button = { width: 200, height: 100 };
  provideLayouts({
    SlingshotFightView: { x: 540, y: 960, children: [{ name: 'leave', ...button }, { name: 'holder' }] },
  });
  Tutorial.share().begin([tap('SlingshotFightView.holder', '', 0, 0, { isShot: true })]);
  views.pushView('SlingshotFightView');
  const [left, drawn] = [vi.fn(), vi.fn()];
  await playUntil(() => at('SlingshotFightView.leave'));
  at('SlingshotFightView.leave').on('touchend', left);
  views.activedView('SlingshotFightView')!.on('touchstart', drawn);
  await playUntil(() => at('GuideView.light.hand')?.live);
  await tapAt({ x: 540, y: 960 });
  expect([left.mock.calls.length, drawn.mock.calls.length]).toEqual([0, 1]);
});

test('a returning player is taken to the tab of the last step', async () => {
  provideLayouts({ BackpackView: {} });
  game.user.sysncContent({ pa: 7005, sp: 5 });
  endServices('account');
  views.pushView('HomeView');
  await playUntil(() => views.activedView('BackpackView'), 3);
  await playUntil(talks, 3);
});

test('the guide waits while a celebration is about to open', async () => {
  const feast = vi.spyOn(views, 'isMomentDue').mockReturnValue(true);
  Tutorial.share().begin([say('', 0, 0)]);
  await play(2);
  expect(at('GuideView.talk').live).toBe(false);
  feast.mockRestore();
  await playUntil(() => at('GuideView.talk').live, 1);
});

test('the hand disappears together with its button, also while the next screen is loading', async () => {
  await openShop();
  Tutorial.share().begin([tap('ShopView.buy', '', 0, 0)]);
  await playUntil(() => at('GuideView.light.ring')?.live);
  const letGo = holdBusy();
  views.clear();
  await play(0.1);
  expect(at('GuideView.light.ring').live).toBe(false);
  letGo();
});

test('the light follows its row when a list gives it another node', async () => {
  const [bought, sold] = await openShop();
  Tutorial.share().begin([tap('ShopView.buy', '', 0, 0)]);
  await playUntil(() => at('GuideView.light.ring')?.live);
  const [first, second] = [at('ShopView.buy'), at('ShopView.sell')];
  [first.name, second.name] = ['sell', 'buy'];
  await play(0.5);
  await tapAt(second.toWorld());
  expect([bought.mock.calls.length, sold.mock.calls.length]).toEqual([0, 1]);
});

test('a step is skipped when the server has refused it three times', async () => {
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

test('a button that leads nowhere is pointed at once more, and then the guide goes on', async () => {
  const [bought] = await openShop();
  const guide = Tutorial.share();
  guide.begin([shop('buy'), tap('BackpackView.pick', '', 0, 0, waits), shop('sell')]);
  guide.isPart = false;
  await playUntil(points);
  await tapAt(at('ShopView.buy').toWorld());
  await playUntil(points, 4);
  await tapAt(at('ShopView.buy').toWorld());
  expect([guide.finished, bought.mock.calls.length]).toEqual([1, 2]);
  await playUntil(points, 4);
  expect(guide.finished).toBe(2);
});

test('a fight is paused while the bee explains it', async () => {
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

test('an optional guide ends when a tap does not lead on', async () => {
  await openShop();
  const guide = Tutorial.share();
  guide.begin([tap('ShopView.buy', '', 0, 0), tap('RewardItemView.back.root.get', '', 0, 0)]);
  await playUntil(() => at('GuideView.light.ring')?.live);
  await tapAt(at('ShopView.buy').toWorld());
  await playUntil(() => !guide.script, 10);
  await playUntil(() => !views.activedView('GuideView'), 1);
});

test('the guide begins at home, even if other things are missing there, and not at the login', async () => {
  game.user.sysncContent({ pa: 0, sp: 0 });
  endServices('account');
  views.pushView('HomeView');
  await playUntil(talks, 5);
  views.responseEvent({ type: evts.EXIT_THE_GAME });
  await play(0.5);
  expect(views.activedView('GuideView')).toBeNull();
});

test('each page of the story waits for a tap or six seconds, and its end is reported once', async () => {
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
