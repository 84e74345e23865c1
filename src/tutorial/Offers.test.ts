import { beforeEach, expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { core } from '../core';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { isFree, joinRooms } from '../core/room';
import { endServices } from '../core/service';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { ViewMan } from '../core/views/ViewMan';
import { Button, director } from '../engine';
import { host } from '../host/host';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { tutorial } from '.';
import { Offers } from './Offers';

const views = ViewMan.share();
/** The guide to the smith, who makes the places stronger. */
const smith = { view: 'EquView' as const, at: [], lock: { id: 1, level: 15, look: 'tells' as const, guide: 5 } };
let game: Awaited<ReturnType<typeof newGame>>;

beforeEach(async () => {
  hush();
  views.clear();
  joinRooms([core, tutorial, { components: {}, entrances: [smith] }]);
  game = await newGame();
  director.resize({ width: 1080, height: 1920, pixels: 1 });
  runBareScene();
  const root = { name: 'root', width: 200, height: 100, components: { BlockInput: {} } };
  provideLayouts({
    AlertDialogView: alertLayout,
    EquView: {},
    MainTaskView: { x: 540, y: 960, children: [{ name: 'back', children: [root] }] },
  });
  views.pushView('MainTaskView');
});

/** The player stands on the square, with what the server has kept of his answers. */
function comes(sp2: string, ca = 15) {
  game.user.sysncContent({ sp2, ca });
  endServices('account');
}
async function waits(seconds: number) {
  for (let left = seconds; left > 0; left--) {
    Offers.share().update(host.now());
    await play(1);
  }
}
const question = () => views.activedView('AlertDialogView');

test.each([
  ['nothing yet', '', 15, true],
  ['an empty list', '{}', 15, true],
  ['another answer', '{"4":1,"5":0}', 15, true],
  ['no list at all', '[[1', 15, true],
  ['this answer', '{"5":1}', 15, false],
  ['nothing, but is too young', '', 14, false],
])('what a level opens is offered once; the server knows %s', async (_, sp2, level, isOffered) => {
  comes(sp2, level);
  await waits(8);
  expect([!!question(), isFree()]).toEqual([isOffered, !isOffered]);
});

test('a question that went with its screen comes again; a declined one does not, even if the server is deaf at first', async () => {
  comes('');
  await waits(8);
  views.clear();
  expect(isFree()).toBe(true);
  views.pushView('MainTaskView');
  await waits(8);

  game.server.faults.set('user_base_up', { refuse: 1 }, 3);
  question()!.at('back.back.root.quit')!.getComponent(Button)!.click();
  await playUntil(() => !question(), 2);
  await waits(8);
  expect([question(), isFree(), game.player().user.sp2]).toEqual([null, true, '{"5":1}']);
});

test('a question that never comes keeps no popup waiting for ever', async () => {
  comes('');
  views.pushView = () => {};
  try {
    await waits(8);
    expect(isFree()).toBe(false);
    await waits(10);
    expect(isFree()).toBe(true);
  } finally {
    Reflect.deleteProperty(views, 'pushView');
  }
});
