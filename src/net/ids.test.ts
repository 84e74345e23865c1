import { expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { FriendSystem } from '../friends/FriendSystem';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { MessageSystem } from '../mail/MessageSystem';
import { SligshotSystem } from '../raid/SligshotSystem';
import { parseJson, writeJson } from './json';
import { NetProtocol } from './NetProtocol';

hush();

const net = NetProtocol.share();

/** What is asked for, and what is sent with the id that the answer has brought. */
const DEEDS: [string, () => void, () => void, (id: string) => string][] = [
  [
    'a shot',
    () => SligshotSystem.share().search(null, () => {}),
    () => SligshotSystem.share().attack(0, () => {}),
    (id) => `{"wid":${id},`,
  ],
  [
    'the end of a duel in the mine',
    () => net.requestSlaveWrestle(1, 1, 1, (reply) => net.finishCastleFight(reply!.wid!, true)),
    () => {},
    (id) => `{"wid":${id},`,
  ],
  [
    'the end of a duel in the arena',
    () => net.requestSportsWrestle((reply) => net.requestFinishSportsWrestle(reply!.wid!, true), { uid: 1, ra: 1 }),
    () => {},
    (id) => `{"wid":${id},`,
  ],
  [
    "a mail's gift",
    () => MessageSystem.share().open(),
    () => MessageSystem.share().rewardByGet(MessageSystem.share().messages[0]!.id, () => {}),
    (id) => `{"id":${id}}`,
  ],
  [
    'a present',
    () => FriendSystem.share().openFriends(),
    () => FriendSystem.share().sendVitToFriend(FriendSystem.share().friends()[0]!.fuid),
    (id) => `{"uids":[${id}]}`,
  ],
];
const IDS = ['7', '"7"', '"f3a9-1"', '1234567890123456789', '"1234567890123456789"'];

test.each(DEEDS)('%s is told of with the id as it came', async (_, ask, act, sent) => {
  const { host } = await newGame();
  for (const id of IDS) {
    const bodies: string[] = [];
    host.answer = ({ body = '' }) => {
      bodies.push(body);
      return { status: 200, text: `{"rs":0,"wid":${id},"pp":[1,2],"is":[{"id":${id},"fuid":${id}}]}` };
    };
    SligshotSystem.share().finish(false, () => {});
    ask();
    await play(0.1);
    act();
    await play(0.1);
    expect(bodies.at(-1)).toContain(`msg=${sent(id)}`);
  }
});

test('long numbers keep all their digits, and texts that look like them stay texts', () => {
  const text =
    '{"a":[-1234567890123456789,12],"b":"\\":1234567890123456789,","c":0.1234567890123456,"12345678901234567":2}';
  expect(writeJson(parseJson(text))).toBe(text);
  expect(() => parseJson('{"a":1234567890123456789')).toThrow();
});
