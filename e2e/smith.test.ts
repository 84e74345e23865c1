import { expect, test } from 'vitest';
import { Make } from '../src/equipment/Make';
import { useGame } from './game';

const game = useGame();
const BAG = 'BackpackView.back.root';
const FIRST = `${BAG}.scrollview.view.content.list0.item1`;

const someone = () => [...game.server.players.all()][0]!;

test('a find is worn, strengthened and refined, and a better one forged after a drawing that was bought', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');

  await game.later(player, ({ user, hero, items }) => {
    Object.assign(user, { ca: 20, gd: 100_000 });
    hero!.sth = 300;
    Object.assign(items, { 5007: 1, 5001: 2, 3703: 2000, 8101: 1000 });
  });
  await player.enters();

  const power = () => someone().hero!.ft;
  async function makesStronger(act: () => Promise<unknown>) {
    const before = power();
    await act();
    await expect.poll(power).toBeGreaterThan(before);
  }

  await player.taps('HomeView.back.menu.float.group.backpack');
  await player.taps(FIRST);
  await makesStronger(() => player.taps(`${BAG}.details.use`));
  expect(someone().hero!.mei).toBe(5007);

  await player.taps(`${BAG}.details.buttons.intensify`);
  await makesStronger(() => player.taps('EquView.back.root.listback.touch_1.scale.add'));
  expect(someone()).toMatchObject({ hero: { me: 1 }, items: { 3703: 1700 } });
  await player.taps('EquView.back.root.quit');

  await player.taps(`${BAG}.details.buttons.refining`);
  await player.taps('一键放入');
  await player.waits(0.5);
  await makesStronger(() => player.taps('EquipmentRefiningView.back.root.start'));
  expect(someone().hero).toMatchObject({ mei: 5007, ds: [1, 0, 0, 0, 0, 0] });
  await player.taps('EquipmentRefiningView.back.root.quit');
  await player.taps(`${BAG}.quit`);

  // Places on the wheel cannot be tapped by name, since the wheel itself takes the touches: the smith, then his anvil.
  await player.reads('广场');
  for (const [x, y] of [
    [120, 620],
    [240, 505],
  ] as const) {
    await player.waits(1.5);
    await player.page.touchscreen.tap(x, y);
  }
  await player.taps('ForgeView.back.root.button2');
  await player.taps('旅行商店');
  await player.taps('20000');
  await player.reads('已拥有:1件');
  await player.taps('TravelShopView.back.root.quit');
  await player.taps('ForgeView.back.root.button2');
  await player.taps('领取');
  const made = Make.get(7101)!.gid.filter((id) => someone().items[id]);
  expect([made.length, someone().items[7101], someone().items[8101]]).toEqual([1, 0, 0]);
}, 300_000);
