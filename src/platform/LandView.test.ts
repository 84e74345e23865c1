import { expect, test } from 'vitest';
import type { LoginView } from '../account/LoginView';
import loginLayout from '../account/LoginView.layout';
import { isOpen, newClient, tap, view } from '../account/test/client';
import { App } from '../core/app/App';
import { createPlatform, wrappers, zorvPlatform } from '../core/app/zorvPlatform';
import { ViewMan } from '../core/views/ViewMan';
import { play, playUntil } from '../host/test/play';
import { settings } from '../net/settings';
import { JudgeWrapper } from './JudgeWrapper';
import type { LandView } from './LandView';
import landLayout from './LandView.layout';

/** The app of a reviewer, with the form open. */
async function reviewer(account?: string) {
  const client = newClient({ LoginView: loginLayout, LandView: landLayout, SelectRoleView: {}, NoticeView: {} });
  const { host } = client;
  Object.assign(host.facts, { native: true, platform: 'native', os: 'ios' });
  if (account) host.stored.set('judge_account', account);
  wrappers.JudgeWrapper = JudgeWrapper;
  createPlatform('JudgeWrapper');
  App.share().chancel('judge');
  ViewMan.share().translateView('LoginView');
  const login = await view<LoginView>('LoginView');
  const form = await view<LandView>('LandView');
  const type = async (box: 'account' | 'password', text: string) => {
    form[box].focus();
    host.type(text);
    await play(0.1);
  };
  const enter = async () => {
    tap(form, 'back.root.login');
    await play(1);
  };
  return { ...client, login, form, type, enter };
}

test('a reviewer logs in with the account that he types, and next time with its password alone', async () => {
  const first = await reviewer();
  await first.type('account', 'apple');
  await first.type('password', settings.devicePassword);
  await first.enter();
  expect(isOpen('SelectRoleView')).toBe(true);
  expect([...first.server.players.all()].map(({ account }) => account)).toEqual(['device:apple']);
  expect([...first.host.stored.values()].join()).not.toContain(settings.devicePassword);

  const second = await reviewer(first.host.stored.get('judge_account'));
  await second.type('password', settings.devicePassword);
  await second.enter();
  expect([isOpen('SelectRoleView'), second.toasts]).toEqual([true, []]);
});

test.each([
  ['nothing', '', '', ['TID_LAND_ACCOUNT_SHORT', 'TID_LAND_PASSWORD_SHORT', 'TID_LAND_WRONG']],
  ['a face', 'apple', '😀', ['TID_LAND_WRONG', 'TID_LAND_WRONG']],
])('%s is not even sent', async (_, account, password, told) => {
  const { server, toasts, type, enter } = await reviewer();
  await type('account', account);
  await type('password', password);
  await enter();
  expect([toasts, [...server.players.all()]]).toEqual([told, []]);
});

test('after a wrong password the form opens again', async () => {
  const { login, form, type, enter, toasts } = await reviewer('apple');
  await type('password', 'wrong');
  await enter();
  expect([toasts, isOpen('LandView')]).toEqual([['TID_ERROR_TIPS_22'], true]);
  tap(form, 'back.root.quit');
  await playUntil(() => !isOpen('LandView'));
  tap(login, 'below.login');
  await view('LandView');
});

test('after a lost connection the reviewer need not type again, and nothing is sold', async () => {
  const { type, enter } = await reviewer('apple');
  await type('password', settings.devicePassword);
  await enter();
  const answers: unknown[] = [];
  zorvPlatform.login((...account) => answers.push(account));
  zorvPlatform.purchase('gems', '', 6, (...answer) => answers.push(answer));
  expect(answers).toEqual([
    [null, null, null, true],
    [false, 'gems'],
  ]);
});
