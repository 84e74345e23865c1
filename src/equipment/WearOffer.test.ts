/*
 * Plays the moment when two pieces for the same slot arrive, one within the hero's limits and one
 * beyond them. It checks what the reward popup offers, then puts the first piece on and looks at
 * both the server's record and the popup.
 */
import { expect, test } from 'vitest';
import { tap } from '../account/test/client';
import type { RewardItemView } from '../core/popups/RewardItemView';
import layout from '../core/popups/RewardItemView.layout';
import { Item } from '../core/tables/Item';
import { provideLayouts } from '../core/test/layouts';
import { ViewMan } from '../core/views/ViewMan';
import { playHero } from '../hero/test/screens';
import { play, playUntil } from '../host/test/play';

test('a better piece can be put on where it is received; who is too weak for one is not offered it', async () => {
  const { player, user } = await playHero({ sth: 50 });
  Item.loadJSON();
  await play(0.1);
  const items = [5007, 5015].map((id) => ({ id, nm: 1 }));
  // The server needs the items in order to let the hero wear them, the client in order to offer
  // them, so both get them.
  for (const { id, nm } of items) player().items[id] = nm;
  user.sysncItems(items);
  provideLayouts({ RewardItemView: layout });
  ViewMan.share().pushView('RewardItemView', { items });
  await playUntil(() => ViewMan.share().activedView('RewardItemView'), 5);
  await play(0.5);
  const view = ViewMan.share().activedView('RewardItemView')!.getComponent<RewardItemView>('RewardItemView')!;
  const offered = () => view.root.items.icon_.map(({ offer }) => [offer.child('put')!.live, offer.child('done')!.live]);
  // With sth at 50 the hero can wear 5007 but not 5015. Neither shows as done, since neither is
  // worn yet.
  expect(offered().slice(0, 2)).toEqual([
    [true, false],
    [false, false],
  ]);
  tap(view, 'back.root.scrollView.view.items.icon_1.offer.put');
  await play(0.5);
  expect(player().hero!.mei).toBe(5007);
  expect(offered()[0]).toEqual([false, true]);
});
