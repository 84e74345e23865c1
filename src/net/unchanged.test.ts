import { expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { AdventureSystem } from '../adventure/AdventureSystem';
import { AssistSystem } from '../assist/AssistSystem';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { SlavesSystem } from '../mine/SlavesSystem';
import { Hatching } from '../pets/Hatching';
import { StoreSystem } from '../shop/StoreSystem';
import { NetProtocol } from './NetProtocol';

hush();

const EGG = 3201;

/** What is loaded, the call that loads it, what is done before, and what has to be known afterwards. */
test.each<[string, () => void, () => void, () => unknown]>([
  [
    'polishes, and the places of pets that help',
    () => AssistSystem.share().info(),
    () => [1, 2].map(() => AssistSystem.share().flush(1)),
    () => [AssistSystem.share().isFree(), AssistSystem.share().getById(1)],
  ],
  [
    'adventures, and how often one was changed',
    () => AdventureSystem.share().getAdvInfo(),
    () => AdventureSystem.share().advenFinish(1, 2),
    () => [AdventureSystem.share().getCostTime(), AdventureSystem.share().getAdvData(1)],
  ],
  [
    'opponents who were wanted anew',
    () => SlavesSystem.share().getSlavesInfo(() => SlavesSystem.share().deleteSlave(undefined)),
    () => SlavesSystem.share().refresh(() => {}),
    () => SlavesSystem.share().getRefreshTimes(),
  ],
  [
    'what was bought today',
    () => StoreSystem.share().netCountData(),
    () => NetProtocol.share().buyItemByGem(1),
    () => StoreSystem.share().getCountData(1, 0),
  ],
  [
    'the egg in the nest',
    () => Hatching.share().petBorInfo(),
    () => Hatching.share().beginPetBorn(EGG),
    () => Hatching.share().getHatchingPetID(),
  ],
])('data that the server leaves out stays as it was: %s', async (_, ask, act, known) => {
  const { server, id } = await newGame({ leavesOut: 'known' });
  server.change(id, ({ player }) => {
    Object.assign(player.user, { ca: 60, gm: 10_000, ht: 10_000 });
    player.items[EGG] = 1;
  });
  for (const step of [ask, act, ask]) {
    step();
    await play(0.2);
  }
  const before = known();
  expect([before].flat()).not.toContain(undefined);
  ask();
  await play(0.2);
  expect(known()).toEqual(before);
});
