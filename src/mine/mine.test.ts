import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { Fault } from '../../gameserver/Faults';
import { battle } from '../battle';
import { newPlayer, opened, touch } from '../battle/test/stage';
import { companion } from '../companion';
import { core } from '../core';
import type { AlertDialogView } from '../core/popups/AlertDialogView';
import { joinRooms } from '../core/room';
import { BasicConfig } from '../core/tables/BasicConfig';
import { provideLayouts } from '../core/test/layouts';
import { DAY } from '../core/time';
import { game } from '../core/views/game';
import { Overlays } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Label } from '../engine';
import { equipment } from '../equipment';
import { hero } from '../hero';
import { sayYes } from '../hero/test/screens';
import { HomeScene } from '../home/HomeScene';
import homeLayout from '../home/HostScene.layout';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { net } from '../net';
import { pushed } from '../net/pushes';
import { pets } from '../pets';
import { PetMan } from '../pets/PetMan';
import { stage } from '../stage';
import { mine } from './index';
import type { MineView } from './MineView';
import mineLayout from './MineView.layout';
import { mineOf, mineToday } from './pits.server';
import { DAILY, MINE_LEVEL, SHIFT } from './rules';
import captureLayout from './SlaveCaptureView.layout';
import { SlavesSystem } from './SlavesSystem';

const ORE = 2007;
const PET = 1;

beforeAll(() => {
  joinRooms([core, net, hero, equipment, battle, stage, pets, companion, mine]);
});
beforeEach(() => {
  hush();
});

type Change = Parameters<Awaited<ReturnType<typeof newPlayer>>['server']['change']>[1];

/** A player in his mine, after what has happened there. */
async function inMine(change: Change = () => {}, level = MINE_LEVEL) {
  const player = await newPlayer({ sth: 2000, blk: 2000, doe: 2000, crt: 2000 }, level);
  provideLayouts({ MineView: mineLayout, SlaveCaptureView: captureLayout, HostScene: homeLayout, RewardItemView: {} });
  const toasts: string[] = [];
  game.toast = { show: (key) => toasts.push(key), close() {} };
  BasicConfig.share().sysncContent({ is: { friend_produce_hour: [1] } });
  HomeScene.share().init(() => {});
  player.server.change(player.id, change);
  player.user.setContentBy(game.User_base.gem, player.player().user.gm);
  PetMan.share().query(() => {});
  ViewMan.share().pushView('MineView');
  await playUntil(() => opened('MineView'));
  await play(0.2);
  const node = (path: string) => seekNode(path, opened('MineView')!)!;
  return { ...player, toasts, node, shows: (path: string) => node(path).active };
}

const digs = (pos: number, left: number): Change => {
  return (act) => {
    const shift = { id: PET, isPet: true, name: '', end: act.now + left, goods: [{ id: ORE, nm: 7 }] };
    mineOf(act).shifts[pos] = shift;
  };
};

test('shifts end while the player looks on, one in a frame, and a tap brings in the ore of its pit', async () => {
  const { asked, shows, player } = await inMine((act) => {
    for (const pos of [1, 2]) digs(pos, 5000)(act);
  });
  expect([shows('back.role_1.says'), shows('back.role_1.loot'), shows('back.1')]).toEqual([true, false, false]);
  asked.length = 0;
  await playUntil(() => shows('back.role_1.loot'));
  expect(shows('back.role_2.loot')).toBe(false);
  await play();
  expect([shows('back.role_2.loot'), shows('back.role_1.says')]).toEqual([true, false]);
  expect(asked).toEqual([]);
  touch('MineView', 'back.role_1.loot.get');
  await play(0.5);
  expect(player().items[ORE]).toBe(7);
  expect([opened('RewardItemView') !== null, shows('back.1'), shows('back.role_2.loot')]).toEqual([true, true, true]);
});

test('what was dug while the mine stood open is in the cart soon after the shift', async () => {
  const { server, id, node, shows } = await inMine(digs(1, 5000));
  server.change(id, (act) => {
    mineOf(act).shifts[1]!.goods[0]!.nm = 60;
  });
  await playUntil(() => shows('back.role_1.loot'));
  await play(1);
  expect(node('back.role_1.loot.items.item1.number').getComponent(Label)?.text).toBe('x60');
});

test('goods that the server refuses to give stay in the pit', async () => {
  const { server, toasts, shows } = await inMine(digs(1, -1));
  server.faults.set('friend_slave_get_drop', { refuse: 72 });
  touch('MineView', 'back.role_1.loot.get');
  await play(0.5);
  expect([toasts, shows('back.role_1.loot')]).toEqual([['TID_SLAVE_GET_FAIL'], true]);
});

test('a digger who is called to dinner ends his shift early', async () => {
  const { toasts, shows } = await inMine(digs(1, SHIFT));
  touch('MineView', 'back.role_1.digger');
  await play(0.5);
  touch('MineView', 'back.role_1.menu.talk1');
  await play(0.5);
  sayYes();
  await play(0.5);
  expect(toasts).toEqual(['TID_INTERACT_RESULT_1_1']);
  expect([shows('back.role_1.loot'), shows('back.role_1.menu')]).toEqual([true, false]);
});

test('while it is open what the last talk has cost, no question says that the next one is free', async () => {
  const { server } = await inMine((act) => {
    digs(1, SHIFT)(act);
    digs(2, SHIFT)(act);
    mineToday(act).earlyEnds = DAILY.earlyEnds - 1;
  });
  const endEarly = async (pit: number) => {
    touch('MineView', `back.role_${pit}.digger`);
    await play(0.5);
    touch('MineView', `back.role_${pit}.menu.talk1`);
    await play(0.5);
  };
  server.faults.set('friend_slave_interact', 'drop', 1);
  await endEarly(1);
  sayYes();
  await play(1);
  await endEarly(2);
  expect(opened('AlertDialogView')).toBeNull();
  await play(16);
  touch('MineView', 'back.role_2.menu.talk1');
  await play(0.5);
  const question = opened('AlertDialogView')!.getComponent<AlertDialogView>('AlertDialogView')!;
  expect(question.root.text.text).toBe('TID_MOLEST_TIPS');
});

test('the last pit is closed until it has been bought', async () => {
  const { shows, player } = await inMine(({ player }) => {
    player.user.gm = 250;
  });
  expect([shows('back.3'), shows('back.role_3.lock')]).toEqual([false, true]);
  touch('MineView', 'back.role_3.lock.unlock');
  await play(0.5);
  sayYes();
  await play(0.5);
  expect([shows('back.3'), shows('back.role_3.lock'), player().user.gm]).toEqual([true, false, 50]);
});

test.each([
  [{ refuse: 53 }, 'TID_SLAVE_IN_CATCH'],
  [{ refuse: 54 }, 'TID_SLAVE_IN_BATTLE'],
  [{ status: 500 }, 'TID_ERROR_TIPS_4'],
] as const)('a duel that does not begin (%j) says why, and another one can', async (fault, told) => {
  const { server, toasts, asked } = await inMine();
  touch('MineView', 'back.2');
  await playUntil(() => opened('SlaveCaptureView'));
  await play(0.5);
  server.faults.set('pvp_begin', fault, 1);
  touch('SlaveCaptureView', 'back.root.players.guests.opponent1.fight');
  await playUntil(() => toasts.length);
  expect(toasts).toEqual([told]);
  // The same three are shown again without a new search.
  for (const tab of ['tag_2', 'tag_1']) {
    touch('SlaveCaptureView', `back.root.btngroup.${tab}`);
    await play(0.5);
  }
  expect(asked.filter((command) => command === 'pvp_search')).toHaveLength(1);
  // Two fingers at once begin one duel, and leave no busy sign behind.
  for (const one of [1, 2]) touch('SlaveCaptureView', `back.root.players.guests.opponent${one}.fight`);
  await playUntil(() => opened('FightView'));
  expect(Overlays.share()).toMatchObject({ holders: { size: 0 } });
});

test('too early in the mine the player hears its level for duels, pets and the last pit', async () => {
  const { toasts, player } = await inMine(({ player }) => {
    player.user.gm = 250;
  }, MINE_LEVEL - 1);
  touch('MineView', 'back.role_3.lock.unlock');
  await play(0.5);
  sayYes();
  await play(0.5);
  touch('MineView', 'back.1');
  await playUntil(() => opened('SlaveCaptureView'));
  await play(0.5);
  touch('SlaveCaptureView', 'back.root.players.guests.opponent1.fight');
  await play(0.5);
  touch('SlaveCaptureView', 'back.root.btngroup.tag_2');
  await play(0.5);
  touch('SlaveCaptureView', 'back.root.p.tablelist.content.0.btn');
  await play(0.5);
  expect([toasts, player().user.gm]).toEqual([Array(3).fill('TID_UNLOCK_MINE_FUNCTION_TIPS'), 250]);
});

test('other opponents are drawn five times free of charge, and then for gems', async () => {
  const { toasts } = await inMine((act) => {
    act.player.user.gm = 10;
    mineToday(act).draws = 3;
  });
  touch('MineView', 'back.1');
  await playUntil(() => opened('SlaveCaptureView'));
  await play(0.5);
  const refresh = async () => {
    touch('SlaveCaptureView', 'back.root.players.more.others');
    await play(0.5);
    return SlavesSystem.share().getRefreshTimes();
  };
  // A double tap is one.
  touch('SlaveCaptureView', 'back.root.players.more.others');
  await play(0.1);
  expect([await refresh(), await refresh(), await refresh()]).toEqual([4, 5, 5]);
  expect(toasts).toEqual(['TID_LACK_GEM']);
  const gems = seekNode('back.root.players.more.others.price.gems', opened('SlaveCaptureView')!)!;
  expect(gems.getComponent(Label)!.text).toBe('50');
});

test('opponents who were drawn are shown although the answer was lost, and the draw counts', async () => {
  const { server, player, toasts } = await inMine();
  touch('MineView', 'back.1');
  await playUntil(() => opened('SlaveCaptureView'));
  await play(0.5);
  server.faults.set('pvp_search', 'empty', 2);
  touch('SlaveCaptureView', 'back.root.players.more.others');
  await play(3);
  const texts = (path: string) =>
    seekNode(`back.root.players.${path}`, opened('SlaveCaptureView')!)!.getComponent(Label)!.text;
  const opponents = SlavesSystem.share().opponents();
  expect(opponents.map(({ suid }) => suid)).toEqual(mineToday({ player: player() }).opponents);
  expect([1, 2, 3].map((place) => texts(`guests.opponent${place}.name`))).toEqual(opponents.map(({ na }) => na));
  expect([SlavesSystem.share().getRefreshTimes(), toasts]).toEqual([1, []]);
});

test.each<[string, Fault, says: string[], isThere: boolean]>([
  ['a refusal', { refuse: 1 }, ['TID_SLAVE_PET_ERROR'], false],
  ['a request that was lost', { status: 500 }, ['TID_SLAVE_PET_ERROR'], false],
  ['an answer that was lost', 'empty', [], true],
])('a free pet is sent into the pit, and after %s the player can try again if it is not there', async (...row) => {
  const [, fault, says, isThere] = row;
  const { server, toasts, player, shows } = await inMine();
  touch('MineView', 'back.2');
  await playUntil(() => opened('SlaveCaptureView'));
  touch('SlaveCaptureView', 'back.root.btngroup.tag_2');
  await play(0.5);
  const send = async () => {
    touch('SlaveCaptureView', 'back.root.p.tablelist.content.0.btn');
    await play(1);
  };
  server.faults.set('pvp_pet_pit', fault, 1);
  await send();
  expect([toasts, opened('SlaveCaptureView') === null]).toEqual([says, isThere]);
  if (!isThere) await send();
  expect([opened('SlaveCaptureView'), shows('back.role_2.says'), player().hero!.ppid]).toEqual([null, true, [PET]]);
});

test('at midnight the open mine shows the shifts of the new day', async () => {
  const { server } = await inMine((act) => {
    mineToday(act).shifts = DAILY.shifts;
  });
  const left = () => opened('MineView')!.getComponent<MineView>('MineView')!.catchTimes.text;
  expect(left()).toBe('0');
  server.skip(DAY);
  pushed(17, {}, 0);
  await play(0.5);
  expect(left()).toBe(`${DAILY.shifts}`);
});

test('the login goes on when the mine does not answer', async () => {
  const { server } = await inMine();
  server.faults.set('friend_slave_info', { status: 500 });
  let heard: boolean | undefined;
  SlavesSystem.share().sysncContent((isDone) => {
    heard = isDone;
  });
  await playUntil(() => heard !== undefined);
  expect(heard).toBe(false);
});

test('after a night with the phone asleep the opponents of the new day are offered', async () => {
  const { host, player } = await inMine();
  net.enter!();
  const look = async () => {
    let offered: unknown;
    SlavesSystem.share().getSlavesInfo((opponents) => {
      offered = opponents.map(({ suid }) => suid);
    });
    await play(0.5);
    return offered;
  };
  await look();
  host.time += DAY;
  net.catchUp!();
  await play(1);
  expect(await look()).toEqual(mineToday({ player: player() }).opponents);
});
