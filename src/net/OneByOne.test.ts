import { expect, test } from 'vitest';
import { LINE } from '../../gameserver/Faults';
import { comeHome, newClient } from '../account/test/client';
import { seekNode } from '../core/zorv';
import { play } from '../host/test/play';
import { NetProtocol } from './NetProtocol';
import { OneByOne } from './OneByOne';

test('without a line each tap on a button says so, and while no answer comes the busy sign shows', async () => {
  const { server, toasts } = newClient();
  await comeHome();
  await play(5);
  server.faults.set('*', { status: 500 });
  server.faults.set(LINE, 'drop');
  const button = new OneByOne();
  for (let taps = 1; taps <= 3; taps++) {
    button.ask(() => NetProtocol.share().petItem(1));
    await play(2);
    expect(toasts).toEqual(new Array(taps).fill('TID_NET_ERROR_DESC'));
  }
  server.faults.clear();
  server.faults.set('buy_pet_item', 'drop');
  await play(20);
  const isBusy = () => seekNode('PreloadView.NetPromptView')!.active;
  button.ask(() => NetProtocol.share().petItem(1));
  await play(1);
  expect(isBusy()).toBe(false);
  await play(1);
  expect(isBusy()).toBe(true);
});
