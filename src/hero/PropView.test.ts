/*
 * Checks how points are given to attributes: by typing, by plus and minus, when sent to the
 * server, and when taken back for gems. `openAttributes` prepares a hero and an optional limit,
 * opens the screen and returns the client together with short helpers. Pending amounts live on the
 * screen until the button sends them, so the tests compare the shown amounts with the server's
 * record. Typing is tested through the host's text input, as on a device.
 */
import { expect, test, vi } from 'vitest';
import { isOpen, tap } from '../account/test/client';
import { BasicConfig } from '../core/tables/BasicConfig';
import { game } from '../core/views/game';
import { Button, EditBox } from '../engine';
import { play, playUntil } from '../host/test/play';
import type { HeroRecord } from '../net/records';
import { Charactar } from './Charactar';
import type { PropView } from './PropView';
import { look, playHero, sayYes } from './test/screens';

/**
 * Numbers of the attributes; one test also uses them for the first five derived stats.
 */
const ALL = [1, 2, 3, 4, 5];

/** Opens the attribute screen of a hero; `max` is the server's limit for all points, if it sets one. */
async function openAttributes(grown: Partial<HeroRecord>, max?: number) {
  const client = await playHero(grown);
  // The limit is set before the screen opens. Without `max` it is undefined, which stands for no
  // limit.
  BasicConfig.share().sysncContent({ is: { props_max: max } });
  const view = await look<PropView>('PropView');
  // Later entries win, so the `tap` below, which needs only a path under the root, replaces any of
  // the same name from the spreads.
  return {
    ...client,
    ...view,
    tap: (path: string) => tap(view.screen, `back.root.${path}`),
    pending: () => view.texts(...ALL.map((attribute) => `listback.num${attribute}_0`)),
    canAdd: () => view.part('listback.add1').getComponent(Button)!.interactable,
    type(attribute: number, text: string) {
      // The box needs the focus first, because that gives the host its `typing` session, through
      // which the text arrives.
      const box = view.part(`listback.Image_${attribute}.editbox`).getComponent(EditBox)!;
      box.focus();
      client.host.typing!.onEnd(text);
      return box.text;
    },
  };
}

// The columns are the case, the typed text, the hero's record with the limit, the shown amount and
// the message. With 98 points placed and a limit of 100 there is room for 2, so a typed 3 becomes
// +2 with a message, while a typed 2 passes without one.
test.each([
  ['letters', 'abc', {}, '', 'TID_PROP_WRONG'],
  ['a negative number', '-3', {}, '', 'TID_PROP_WRONG'],
  ['a number before letters', '7kg', {}, '+7'],
  ['nothing', '', {}, ''],
  ['more than there is room for', '3', { sth: 98, max: 100 }, '+2', '最多还能分配2点'],
  ['as much as there is room for', '2', { sth: 98, max: 100 }, '+2'],
  ['anything when there is no room', '1', { sth: 100, max: 100 }, '', 'TID_PROP_MAX'],
  ['more than the free points', '5000', { p: 1200 }, '+1,200', '最多还能分配1200点'],
])(
  '%s ("%s") typed in a box',
  async (_, typed, { max, ...grown }: Partial<HeroRecord> & { max?: number }, shown, told = '') => {
    // A case has 20 free points unless it sets `p` itself, so in the cases with a limit it is the
    // limit that counts.
    const { type, pending, toasts } = await openAttributes({ p: 20, ...grown }, max);
    // The box is empty after each input; the accepted amount appears in the label over it.
    expect(type(2, typed)).toBe('');
    expect([pending()[1], toasts.join()]).toEqual([shown, told]);
  },
);

test('a typed amount replaces the one before, and is limited by the free points', async () => {
  const { type, pending, text, toasts } = await openAttributes({ p: 10 });
  type(1, '5');
  type(1, '8');
  // After 5 of 10 points there are 5 free, and that is the limit for the typed 8, so the amount is
  // +5 again and 5 remain.
  expect([pending()[0], text('pointNum'), toasts]).toEqual(['+5', '5', ['最多还能分配5点']]);
  // Empty text takes the pending amount back, and the 10 points are free again.
  type(1, '');
  expect([pending()[0], text('pointNum')]).toEqual(['', '10']);
});

test('plus stops one below the limit, and when no points are left', async () => {
  // From 98 the first plus leads to 99, and the second is refused although 100 is the limit. The
  // last point can still be typed, as the table above shows.
  const near = await openAttributes({ p: 9, sth: 98 }, 100);
  near.tap('listback.add1');
  near.tap('listback.add1');
  expect([near.pending()[0], near.toasts]).toEqual(['+1', ['TID_PROP_MAX']]);
  const poor = await openAttributes({ p: 1 });
  poor.tap('listback.add1');
  // The only point is pending, so plus is switched off; minus frees the point and switches it on
  // again.
  expect([poor.canAdd(), poor.text('pointNum')]).toEqual([false, '0']);
  poor.tap('listback.sub1');
  expect([poor.canAdd(), poor.pending()[0]]).toEqual([true, '']);
});

test('what the points would bring stands beside the stats', async () => {
  const { tap, texts, isShown } = await openAttributes({ p: 9 });
  tap('listback.add2');
  // One point in attribute 2 raises the first, third and fourth stats. A stat without a gain has
  // an empty text and no arrow.
  expect(texts(...ALL.map((stat) => `desc.v${stat}_0`))).toEqual(['+3', '', '+2', '+3', '']);
  expect([isShown('desc.1_0'), isShown('desc.2_0')]).toEqual([true, false]);
});

test('only pending attributes are sent; they stay after a refusal and make the hero stronger after success', async () => {
  const { server, player, tap, pending, text, toasts, isShown } = await openAttributes({ p: 9 });
  const fade = vi.fn();
  game.fade = { show: fade, close() {} };
  const power = player().hero!.ft;
  for (const path of ['add1', 'add5', 'add5']) tap(`listback.${path}`);
  // The refusal applies to one request, so the second press below goes through with the same
  // pending points.
  server.faults.set('hero_assign_prop', { refuse: 4 }, 1);
  tap('reset');
  await play(1);
  // The refusal changes nothing: three points are still pending and the server still counts 9
  // free.
  expect([pending(), player().hero!.p, toasts]).toEqual([['+1', '', '', '', '+2'], 9, []]);
  tap('reset');
  await play(1);
  expect([pending().join(''), text('pointNum'), toasts]).toEqual(['', '6', ['TID_ASSIGN_PROP_OK']]);
  // One point went to the first attribute and two to the fifth, which leaves 9 - 3 = 6.
  expect(player().hero).toMatchObject({ p: 6, sth: 1, prn: 0, crt: 2 });
  expect(player().hero!.ft).toBeGreaterThan(power);
  expect(fade).toHaveBeenCalledWith(
    null,
    'zhandouli',
    Charactar.main!.propertyByName('combat_power'),
    expect.any(Number),
  );
  // Nothing is pending now, so `give` is hidden, but the button stays because there are placed
  // points to take back.
  expect([isShown('reset'), isShown('reset.give')]).toEqual([true, false]);
});

test('taking all points back costs gems; with too few the shop opens, and nothing is sent', async () => {
  const { user, player, tap, toasts, text } = await openAttributes({ p: 1, sth: 30 });
  // One gem short: 9 is too few here and 10 is enough further down.
  user.sysncContent({ gm: 9 });
  tap('reset');
  // The second press comes at once and yields just a message; the first one opens the question.
  tap('reset');
  expect(toasts).toEqual(['TID_PET_CALL_QUCIK']);
  await playUntil(() => isOpen('AlertDialogView'));
  sayYes();
  await play(0.5);
  // The question stays open behind the shop, so that the player can agree again after getting
  // gems.
  expect([isOpen('ShopView'), isOpen('AlertDialogView'), player().hero!.sth]).toEqual([true, true, 30]);
  user.sysncContent({ gm: 10 });
  sayYes();
  await play(0.5);
  expect([isOpen('AlertDialogView'), player().hero!.sth, player().user.gm]).toEqual([false, 0, 90]);
  // The 30 placed points join the one that was free.
  expect([text('pointNum'), toasts.at(-1)]).toEqual(['31', 'TID_RESET_OK']);
});

test('points that were not given yet are kept when the screen is closed, without a question', async () => {
  const { player, tap, screen } = await openAttributes({ p: 9, sth: 0 });
  tap('listback.add1');
  tap('quit');
  await play(0.5);
  // Closing sends nothing, so the server still has 9 free points and none in the attribute.
  expect([screen.valid, isOpen('AlertDialogView'), player().hero]).toEqual([
    false,
    false,
    expect.objectContaining({ p: 9, sth: 0 }),
  ]);
});

test('an answer after the screen has closed has no effect on it', async () => {
  const { host, hero, tap, toasts, screen } = await openAttributes({ p: 9 });
  // The answer takes 2000 ms, and the screen is closed after half a second, while the request is
  // still on its way.
  host.latency = 2000;
  tap('listback.add1');
  tap('reset');
  await play(0.5);
  tap('quit');
  await play(3);
  expect([screen.valid, toasts]).toEqual([false, []]);
  // The request itself is not undone by closing: the hero gets the answer and has 9 - 1 = 8
  // points, though no message is shown.
  expect(hero.componentByName('PropertyPoints')!.restPoint()).toBe(8);
  expect(console.error).not.toHaveBeenCalled();
});
