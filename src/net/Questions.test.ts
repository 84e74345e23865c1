import { expect, test } from 'vitest';
import { comeHome, hideCounts, listen, newClient } from '../account/test/client';
import { ItemId } from '../core/tables/ItemId';
import { play } from '../host/test/play';
import { NetProtocol } from './NetProtocol';

const net = () => NetProtocol.share();

test('a refused question is asked again, and a deed beside it or because of its answer is not', async () => {
  const { host, server } = newClient();
  await comeHome();
  await play(30);
  server.faults.set('sign/info', { refuse: 1 }, 2);
  server.faults.set('buy_pet_item', { refuse: 1 });
  const asked = listen(host);
  net().read(() => {
    net().signInfo((reply) => reply.rs || net().petItem(1));
    net().petItem(2);
  });
  await play(60);
  const count = (command: string) => asked.filter((name) => name === command).length;
  expect([count('sign/info'), count('buy_pet_item')]).toEqual([3, 2]);
});

test.each([
  ['the client asks by itself', true, 1],
  ['is asked otherwise', false, 0],
])('with a server that counts no changes, what %s is as new as the last deed: %s', async (_, isOwn, bought) => {
  const { host, server } = newClient();
  hideCounts(host);
  const { id } = await comeHome();
  server.change(id, (act) => act.give({ id: ItemId.Gem, nm: 1000 }));
  await play(5);
  let last = -1;
  const ask = () =>
    net().itemCount((_, reply) => {
      last = reply?.cs?.length ?? 0;
    });
  server.faults.set('buy_item_count', { delay: 1000 }, 1);
  if (isOwn) net().read(ask);
  else ask();
  await play(0.1);
  net().buyItemByGem(1);
  await play(3);
  expect(last).toBe(bought);
});
