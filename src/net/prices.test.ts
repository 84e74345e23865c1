import { expect, test } from 'vitest';
import { comeHome, newClient } from '../account/test/client';
import { AssistSystem } from '../assist/AssistSystem';
import { ItemId } from '../core/tables/ItemId';
import { DungeonSystem } from '../dungeon/DungeonSystem';
import { play } from '../host/test/play';
import { SlavesSystem } from '../mine/SlavesSystem';
import { Calling } from '../petcall/Calling';
import { StoreSystem } from '../shop/StoreSystem';
import { ScrollMapMan } from '../stage/ScrollMapMan';
import { NetProtocol } from './NetProtocol';
import { UserSystem } from './UserSystem';

const net = () => NetProtocol.share();

test.each<[string, string, () => unknown, () => unknown, before: unknown, after: unknown]>([
  [
    'other opponents in the mine',
    'pvp_search',
    () => SlavesSystem.share().refresh(() => {}),
    () => SlavesSystem.share().getRefreshTimes(),
    0,
    1,
  ],
  ['a polish', 'pet_help_flush', () => AssistSystem.share().flush(1), () => AssistSystem.share().isFree(), true, false],
  [
    'a sweep',
    'dungeon_daily_finish',
    () => net().dailyStageFinish(101, 1, 1),
    () => DungeonSystem.share().getDailyModUp(1)?.free,
    2,
    1,
  ],
  [
    'a quick battle',
    'stage_pro_get',
    () => ScrollMapMan.share().requestQuickBattle(() => {}),
    () => UserSystem.share().hostUser()!.quickedTimes,
    0,
    1,
  ],
  ['a thing in the shop', 'buy_item', () => net().buyItemByGem(1), () => StoreSystem.share().getCountData(1, 0), 0, 1],
  ['a call of pets', 'luck_draw_do', () => net().petCall(0), () => Calling.share().isFree(), true, false],
])(
  'when the answer about %s is lost, its next price is known before its button works',
  async (_, command, act, price, before, after) => {
    const { server } = newClient();
    await comeHome();
    const [player] = server.players.all();
    server.change(player!.id, (act) => {
      act.give({ id: ItemId.Gem, nm: 1000 });
      Object.assign(act.player.user, { ca: 60, lv: 30, dd: { 1: 101 } });
    });
    await play(1);
    AssistSystem.share().flush(1);
    StoreSystem.share();
    DungeonSystem.share().getDailyFromServer();
    await play(1);
    const prices = [price()];
    server.faults.set(command, 'empty', 1);
    act();
    await play(0.1);
    net().whenSure(() => prices.push(price()));
    await play(1);
    expect(prices).toEqual([before, after]);
  },
);
