import { expect, test, vi } from 'vitest';
import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { ViewMan } from '../core/views/ViewMan';
import { filterAsName, seekNode } from '../core/zorv';
import { Label, Toggle } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { play, playUntil } from '../host/test/play';
import { UserSystem } from '../net/UserSystem';
import { names } from './names';
import { nameFault, randomName } from './playerName';
import type { SelectRoleView } from './SelectRoleView';
import layout from './SelectRoleView.layout';
import { isOpen, newClient, tap, view } from './test/client';

/** A new player, who has logged in and sees the first figure. */
async function openChoice({ forgets = false } = {}) {
  const client = newClient({ SelectRoleView: layout, AlertDialogView: alertLayout, LoadingView: {} });
  Object.assign(client.host, { forgets }).stored.delete('deviceId');
  App.share().setup();
  UserSystem.share().login(null, null, null, vi.fn(), vi.fn());
  await play(0.1);
  ViewMan.share().pushView('SelectRoleView');
  const screen = await view<SelectRoleView>('SelectRoleView');
  const figures = () => seekNode('background.bg.spine', screen.node)!.children;
  const figure = () => figures()[0]?.getComponent<Charactar>('Charactar');
  await playUntil(figure);
  const panel = (path: string) => seekNode(`background.bg.${path}`, screen.node)!;
  return {
    ...client,
    screen,
    figure: () => figure()!,
    figures,
    tap: (path: string) => tap(screen, `background.bg.${path}`),
    choose: (sex: 'boy' | 'girl') => panel(`toggleContainer.${sex}`).getComponent(Toggle)!.check(),
    looks: () => [1, 2, 3].map((look) => panel(`figure.text${look}`).getComponent(Label)!.text),
    worn: () => [6, 7, 8].map((slot) => figure()!.componentByName('EquComponent')!.displayInfoByIndex(slot)[0]),
  };
}

test('the figure chosen last is the one that stands there, with the looks chosen before', async () => {
  const { choose, figure, figures, tap, looks, worn } = await openChoice();
  tap('figure.sub1');
  for (let i = 0; i < 7; i++) tap('figure.add2');
  expect(looks()).toEqual(['TID_HAIR6', 'TID_EYE1', 'TID_MOUTH1']);
  tap('figure.add3');
  // The man is there already, the woman arrives after him.
  for (const [id, ...sexes] of [[1, 'girl', 'boy'] as const, [2, 'girl'] as const]) {
    for (const sex of sexes) choose(sex);
    await play(0.5);
    expect([figures().length, figure().propertyByName('id'), worn()]).toEqual([1, id, [6, 1, 2]]);
  }
});

test('random looks leave out the last two of each kind, and random names the last word of each list', async () => {
  const { tap, worn } = await openChoice();
  const seen = [new Set<number>(), new Set<number>(), new Set<number>()];
  for (let i = 0; i < 200; i++) {
    tap('figure.randFigure');
    worn().forEach((look, index) => void seen[index]!.add(look));
  }
  expect(seen.map((looks) => Math.max(...looks))).toEqual([4, 5, 5]);
  expect(seen.map((looks) => looks.size)).toEqual([4, 5, 5]);
  const drawn = Array.from({ length: 3000 }, randomName);
  expect(drawn.filter((name) => /^疲倦的|鱼缸$/.test(name))).toEqual([]);
});

test('no name that the game proposes is refused', () => {
  const proposed = names.pre.flatMap((pre) => names.name.map((name) => pre + name));
  expect(proposed.filter((name) => nameFault(filterAsName(name), true))).toEqual([]);
});

test.each([
  ['   ', 'TID_NAME_SHORT'],
  ['太阳月亮星星云', 'TID_NAME_LONG'],
  ['abcdefghijklm', 'TID_NAME_LONG'],
  ['🚀太阳月亮星星云', 'TID_NAME_WRONG'],
  ['小\u200b满', 'TID_NAME_WRONG'],
  ['\u202e满小', 'TID_NAME_WRONG'],
  ['小满\u3164', 'TID_NAME_WRONG'],
  ['fuck', 'TID_ERROR_TIPS_45'],
])('the name "%s" is refused with %s, and another may follow', async (name, refusal) => {
  const { screen, tap, toasts } = await openChoice();
  screen.editbox.text = name;
  tap('start');
  expect(toasts).toEqual([refusal]);
  screen.editbox.text = ' 日 月，星辰 ';
  tap('start');
  await playUntil(() => isOpen('LoadingView'));
  expect(UserSystem.share().hostUser()?.contentBy({ key: 'na', def: '' })).toBe('日月星辰');
});

test.each([
  ['a refusal', { refuse: 21 }, 'TID_ERROR_TIPS_21'],
  ['a lost answer', { status: 500 }, 'TID_NET_ERROR_DESC'],
] as const)('after %s the player is told why no hero was made, and can try again', async (_, fault, told) => {
  const { server, tap, toasts } = await openChoice();
  server.faults.set('hero_choice', fault, 1);
  tap('start');
  tap('start');
  await playUntil(() => toasts.length, 20);
  await play(0.5);
  expect([toasts, isOpen('LoadingView')]).toEqual([[told], false]);
  tap('start');
  await playUntil(() => isOpen('LoadingView'));
});

test('a hero is made as soon as the server says yes, whatever else it says', async () => {
  const { host, tap } = await openChoice();
  const { answer } = host;
  host.answer = (request) =>
    request.address.includes('hero_choice') ? { status: 200, text: '{"rs":0,"su":{}}' } : answer(request);
  tap('start');
  await playUntil(() => isOpen('LoadingView'));
});

test('a hero that was made although the answer was lost goes on into the game', async () => {
  const { server, tap } = await openChoice();
  server.faults.set('hero_choice', 'drop', 1);
  tap('start');
  await playUntil(() => isOpen('LoadingView'), 20);
});

test('on a device that stores nothing the player is warned before he makes a hero, and can make room', async () => {
  const { host, toasts, tap: choose } = await openChoice({ forgets: true });
  const question = await view('AlertDialogView');
  tap(question, 'back.back.root.answers.button2');
  host.forgets = false;
  tap(question, 'back.back.root.answers.button2');
  await play(0.5);
  expect([toasts, isOpen('AlertDialogView')]).toEqual([['TID_STILL_FORGETS', 'TID_REMEMBERED'], false]);
  expect(host.stored.get('deviceId')).toBe(App.share().deviceIdentifying());
  choose('start');
  await playUntil(() => isOpen('LoadingView'));
});

test('the name on the platform is proposed first', async () => {
  await openChoice();
  vi.spyOn(zorvPlatform, 'nameByUser').mockReturnValue('小 满！');
  ViewMan.share().clear();
  ViewMan.share().pushView('SelectRoleView');
  const screen = await view<SelectRoleView>('SelectRoleView');
  expect(screen.editbox.text).toBe('小满');
});
