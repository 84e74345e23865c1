/*
 * Drives Offers second by second on a bare home screen, with a test server behind it. Each test
 * sets the stored answers and the level, restarts the account's services and lets time pass. The
 * dialog and isFree then show whether a question is pending.
 */
import { beforeEach, expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { core } from '../core';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { isFree, joinRooms } from '../core/room';
import { endServices } from '../core/service';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { ViewMan } from '../core/views/ViewMan';
import { Button, director, type NodeData } from '../engine';
import { host } from '../host/host';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { tutorial } from '.';
import { Offers } from './Offers';

const views = ViewMan.share();
/** The entrance of the smith, with the optional guide to it. */
const smith = { view: 'EquView' as const, at: [], lock: { id: 1, level: 15, look: 'tells' as const, guide: 5 } };
let game: Awaited<ReturnType<typeof newGame>>;

beforeEach(async () => {
  hush();
  views.clear();
  views.popViewByName('HomeView');
  joinRooms([core, tutorial, { components: {}, entrances: [smith] }]);
  game = await newGame();
  director.resize({ width: 1080, height: 1920, pixels: 1 });
  runBareScene();
  const welfare = { name: 'welfare', width: 200, height: 100, components: { BlockInput: {} } };
  const above = (name: string, children: NodeData[]) => ({ name, children });
  // The nested names form the path that StepGuide gives as the place of guide 5. The dialog has
  // its real layout, because a test clicks its quit node.
  provideLayouts({
    AlertDialogView: alertLayout,
    EquView: {},
    HomeView: { x: 540, y: 960, children: [above('back', [above('right', [above('float', [welfare])])])] },
  });
  views.pushView('HomeView');
});

/** Logs the player in, with the answers that the server has stored. */
function comes(sp2: string, ca = 15) {
  game.user.sysncContent({ sp2, ca });
  // Offers reads the stored answers once, when it is created, so this has to come after the new
  // content.
  endServices('account');
}
async function waits(seconds: number) {
  for (let left = seconds; left > 0; left--) {
    Offers.share().update(host.now());
    await play(1);
  }
}
const question = () => views.activedView('AlertDialogView');

// A stored 0 counts as unanswered, and broken JSON as no answers, so both still lead to a
// question.
test.each([
  ['nothing yet', '', 15, true],
  ['an empty list', '{}', 15, true],
  ['another answer', '{"4":1,"5":0}', 15, true],
  ['no list at all', '[[1', 15, true],
  ['this answer', '{"5":1}', 15, false],
  ['nothing, but the level is too low', '', 14, false],
])('a guide is offered once for a new feature; the server knows %s', async (_, sp2, level, isOffered) => {
  comes(sp2, level);
  await waits(8);
  expect([!!question(), isFree()]).toEqual([isOffered, !isOffered]);
});

test('an unanswered question comes again, and a declined one does not, even if the first report is lost', async () => {
  comes('');
  await waits(8);
  // Closes the dialog without an answer, which drops the question but records nothing.
  views.clear();
  expect(isFree()).toBe(true);
  await waits(8);

  // Offers makes up to four attempts, so the last one gets through after three refusals.
  game.server.faults.set('user_base_up', { refuse: 1 }, 3);
  question()!.at('back.back.root.quit')!.getComponent(Button)!.click();
  await playUntil(() => !question(), 2);
  await waits(8);
  expect([question(), isFree(), game.player().user.sp2]).toEqual([null, true, '{"5":1}']);
});

test('other popups do not wait for ever for a question that cannot be loaded', async () => {
  comes('');
  // The callback is not called, so the question does not count as open. After 8 updates it has
  // waited 7 seconds at most, within the limit of 10. The next ten updates take it past that, and
  // another attempt is a minute away.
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
