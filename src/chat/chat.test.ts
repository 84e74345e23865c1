import { expect, test, vi } from 'vitest';
import { allTexts } from '../../resources/texts/read';
import { enterGame, newClient, view } from '../account/test/client';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { resetRooms } from '../core/room';
import { i18n } from '../core/texts/i18n';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { asWritten, Label, Node, RichText, type ScrollView } from '../engine';
import { lettersCame } from '../engine/text/lettersCame';
import type { ChatLine } from '../friends/ChatLine';
import { host } from '../host/host';
import { play } from '../host/test/play';
import { Network } from '../net/Network';
import type { ChatContent, MarqueeRecord } from '../net/records';
import { Chat } from './Chat';
import type { ChatView } from './ChatView';
import layout from './ChatView.layout';
import { DanmakuChat } from './DanmakuChat';
import layerLayout from './DanmakuLayer.layout';
import { contentOfMessage, MarqueeSystem } from './MarqueeSystem';
import { Mode, TRUMPET } from './rules';

const texts = await allTexts();

const line = (sid: number, more: Partial<ChatContent> = {}): ChatContent => ({
  ...{ sid, snm: '阿福', lv: 1, vip: 0, hul: '', hd: 0, cn: `${sid}`, mtp: Mode.world, mon: 0 },
  ...more,
});

/** A player of that level with so many trumpets, whose chat is open. */
async function playChat(level: number, trumpets: number) {
  const client = newClient({ ChatView: layout, DanmakuLayer: layerLayout, ExchangeView: {} });
  const { id, user } = await enterGame();
  client.server.change(id, ({ player }) => {
    player.user.ca = level;
    player.items[TRUMPET] = trumpets;
  });
  await play(0.2);
  const open = async () => {
    ViewMan.share().pushView('ChatView');
    return view<ChatView>('ChatView');
  };
  const chat = await open();
  const says = async (words: string, mode: Mode = Mode.world) => {
    const screen = ViewMan.share().activedView('ChatView')!.getComponent<ChatView>('ChatView')!;
    screen.choose({ node: { tag: mode - 1 } } as never);
    screen.input.text = words;
    screen.say();
    await play(0.5);
  };
  return { ...client, id, user, chat, open, says };
}

const heard = () => Chat.share().lines.map(({ cn }) => cn);

test('plain lines ask for a level, louder ones for trumpets, all for a pause that outlasts the screen', async () => {
  const { says, toasts, user, chat, open } = await playChat(4, 7);
  await says('有人吗');
  expect([toasts.splice(0), heard()]).toEqual([['TID_CHAT_CASTILE_LIMIT'], []]);
  await says('飞一句', Mode.bullet);
  await says('再飞一句', Mode.bullet);
  await says('豪华的', Mode.luxury);
  expect([heard(), user.numByItem(TRUMPET)]).toEqual([['飞一句', '豪华的'], 1]);
  chat.close();
  await play(0.5);
  await open();
  await says('再飞一句', Mode.bullet);
  expect(heard()).toHaveLength(2);
  await play(5);
  await says('豪华的', Mode.luxury);
  expect([toasts.splice(0), ViewMan.share().activedView('ExchangeView')]).toEqual([
    ['TID_LACK_TRUMPET'],
    expect.anything(),
  ]);
  await says('再飞一句', Mode.bullet);
  expect([heard().at(-1), user.numByItem(TRUMPET)]).toEqual(['再飞一句', 0]);
});

test('the server checks by itself what may be said', async () => {
  await playChat(4, 0);
  const refusals: number[] = [];
  for (const [words, mode] of [
    ['有人吗', Mode.world],
    ['有人吗', Mode.bullet],
    ['', Mode.bullet],
  ] as const) {
    Chat.share().send(words, mode, (code) => refusals.push(code));
    await play(0.5);
  }
  expect([refusals, heard()]).toEqual([[15, 11, 45], []]);
});

test('a line that could not be sent stays in its box', async () => {
  const { says, toasts, chat } = await playChat(9, 0);
  Network.close();
  await says('听得见吗');
  expect([toasts, chat.input.text]).toEqual([['TID_NET_ERROR_DESC'], '听得见吗']);
});

test('lines count until they are seen, and blocked players stay silent for the next account too', async () => {
  const { chat } = await playChat(9, 0);
  const all = Chat.share();
  all.push(line(7));
  all.push(line(0));
  expect([heard(), all.countByNew()]).toEqual([['7'], 0]);
  chat.close();
  await play(0.5);
  all.push(line(8));
  all.addByBlacklist(7);
  all.push(line(7, { mtp: Mode.luxury }));
  expect([heard(), all.countByNew()]).toEqual([['7', '8'], 1]);
  resetRooms();
  expect([heard(), Chat.share().checkBlacklist(7)]).toEqual([[], true]);
});

test('lines do not overlap once their letters have loaded', async () => {
  const { chat } = await playChat(9, 0);
  const { prototype } = host.createCanvas(1, 1).getContext('2d')!.constructor;
  const measure = vi.spyOn(prototype, 'measureText').mockReturnValue({ width: 3 });
  const words = '这句话的字还没有来'.repeat(12);
  // Other tests in this process may have measured them before.
  lettersCame(words);
  for (const sid of [7, 8]) Chat.share().push(line(sid, { cn: words }));
  await play(0.5);
  const bubbles = () =>
    [0, 1].map((index) => chat.list.getItem(index)!.getComponent<ChatLine>('ChatLine')!.them.bubble);
  const heights = () => bubbles().map(({ height }) => Math.round(height));
  const [one = 0] = heights();
  measure.mockRestore();
  lettersCame(words);
  await play(0.5);
  expect(Math.min(...heights())).toBeGreaterThan(one + 50);
  const [upper, lower] = bubbles();
  expect(lower!.toWorld().y).toBeLessThan(upper!.toWorld().y - upper!.height);
});

const flying = () => {
  const layer = seekNode('Canvas.DanmakuLayer')?.children.filter(({ active }) => active) ?? [];
  return layer.map((node: Node) => seekNode('text', node)!.getComponent(Label)!.text);
};

test('an open chat shows its latest line, and each new one', async () => {
  const { server, chat, open } = await playChat(9, 0);
  chat.close();
  await play(0.5);
  for (let said = 0; said < 14; said++) server.pushToAll(4, line(900 + said));
  await play(0.5);
  const { list } = await open();
  const { scroll } = list as unknown as { scroll: ScrollView };
  await play(1);
  expect(scroll.offset.y).toBeCloseTo(scroll.maxOffset.y);
  server.pushToAll(4, line(950));
  await play(1);
  expect([scroll.maxOffset.y > 0, scroll.offset.y]).toEqual([true, scroll.maxOffset.y]);
});

test('ten lines of others fly at a time, the own one never waits, and all go when they are switched off', async () => {
  const { id } = await playChat(9, 0);
  for (let i = 1; i <= 12; i++) Chat.share().push(line(i, { mtp: Mode.bullet }));
  Chat.share().push(line(id, { mtp: Mode.luxury, cn: '我' }));
  await play(0.1);
  expect(flying()).toEqual([...Array.from({ length: 10 }, (_, i) => `${i + 1}`), '我']);
  await play(20);
  expect(flying().sort()).toEqual(['11', '12']);
  DanmakuChat.share().enable(false);
  Chat.share().push(line(3, { mtp: Mode.bullet }));
  await play(0.1);
  expect([flying(), LocalDataSystem.share().get('show_chat_danmaku')]).toEqual([[], 0]);
  DanmakuChat.share().enable(true);
  Chat.share().push(line(4, { mtp: Mode.bullet }));
  await play(0.1);
  expect(flying()).toEqual(['4']);
});

test('what is said while the phone sleeps does not fly all at once in the morning', async () => {
  const { host } = await playChat(9, 0);
  const say = async (...ids: number[]) => {
    for (const id of ids) Chat.share().push(line(id, { mtp: Mode.bullet }));
    await play(0.1);
    // The zone's own people talk too.
    return flying().filter((text) => /^\d+$/.test(text));
  };
  expect(await say(1)).toEqual(['1']);
  host.advance(10_000);
  expect(await say(2, 3, 4)).toEqual(['1']);
  expect(await say(5)).toEqual(['1', '5']);
});

test('in WeChat too lines fly until the player switches them off', async () => {
  const { host } = await playChat(9, 0);
  host.facts.platform = 'wechat';
  expect(LocalDataSystem.share().visibleDanmaku()).toBe(false);
  Chat.share().push(line(1, { mtp: Mode.bullet }));
  await play(0.1);
  expect([flying(), LocalDataSystem.share().visibleDanmaku()]).toEqual([['1'], true]);
  host.facts.platform = 'browser';
});

test.each([
  [0, -50, 80],
  [0.5, -300, 95],
  [0.9999, -500, 110],
])('rows and speeds of flying lines are drawn evenly: %d', async (chance, row, speed) => {
  const { id } = await playChat(9, 0);
  vi.spyOn(host, 'random').mockReturnValue(chance);
  // One flies already, which changes nothing for the next.
  for (const _ of [1, 2]) Chat.share().push(line(id, { mtp: Mode.bullet }));
  await play(0.1);
  const fly = () => seekNode('Canvas.DanmakuLayer')!.children.filter(({ active }) => active);
  const from = fly().map(({ x }) => x);
  await play(1);
  expect(fly().map(({ x, y }, index) => [y, Math.round(from[index]! - x)])).toEqual([
    [row, speed],
    [row, speed],
  ]);
});

test.each<[Partial<MarqueeRecord>, string]>([
  [{ tp: 2, ps: ['阿福', 1] }, '恭喜阿福打通了翠绿平原！'],
  [{ tp: 3, ps: ['{2}$&', 9001] }, '恭喜{2}$&获得了平原卡片！'],
  [{ tp: 2, ps: ['<b>阿福', 1] }, `恭喜${asWritten('<b>阿福')}打通了翠绿平原！`],
  [{ tp: 99, ps: ['阿福'], cn: '维护通知{1}' }, '维护通知{1}'],
])('the announcement %j says "%s"', (record, words) => {
  const languages = { zh: { ...texts, TID_ITEM_9001: '平原卡片' } };
  Object.assign(i18n, { languages, curLang: 'zh' });
  expect(contentOfMessage({ tp: 0, ps: [], cn: '', ...record }).replace(/<\/?color[^>]*>/g, '')).toBe(words);
});

test('announcements run as often as they ask for, the urgent ones first, and those beyond the fiftieth not at all', async () => {
  newClient();
  const banner = seekNode('PreloadView')!.addChild(new Node('MarqueeNode'));
  const text = banner.addChild(new Node('cut')).addChild(new Node('richText')).addComponent(RichText);
  const says = (cn: string, so: number, co: number) => MarqueeSystem.share().addMarquee({ tp: 99, ps: [], cn, so, co });
  says('先', 5, 1);
  says('急', 1, 2);
  for (let i = 0; i < 60; i++) says('无', 9, 0);
  says('末', 10, 1);
  says('尾', 8, 1);
  const seen: string[] = [];
  let x = -Infinity;
  for (let i = 0; i < 100 && banner.active; i++) {
    if (text.node.x > x) seen.push(text.text);
    x = text.node.x;
    await play(0.1);
  }
  expect(seen).toEqual(['先', '急', '急', '尾']);
});
