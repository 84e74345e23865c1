import { beforeEach, expect, test } from 'vitest';
import { receivers } from './receivers';
import { SocketResponse } from './SocketResponse';

let heard: string[];
let chattingWith: number | null;

/** Writes down every call, whatever the service. */
const service = (name: string) =>
  new Proxy({} as never, {
    get: (_, call: string) =>
      call === 'chattingWith'
        ? () => chattingWith
        : (...values: unknown[]) => {
            heard.push(`${name}.${call} ${JSON.stringify(values)}`);
            return service(name);
          },
  });

beforeEach(() => {
  heard = [];
  chattingWith = null;
  for (const name of ['FriendSystem', 'SlavesSystem', 'NewServerSystem', 'StoreSystem', 'Achievement'] as const) {
    receivers[name] = () => service(name);
  }
  receivers.MainTaskSystem = () => service('MainTaskSystem');
  receivers.Chat = () => service('Chat');
});

const push = (m: number, fields: object = {}) => SocketResponse[m]?.(0, { m, n: 0, ...fields } as never);
const player = { fuid: 5, hd: 1, na: '小满', lv: 2, vip: 0, hul: '', ca: 3 };

test('a private line belongs to the friend whose chat is open, or else to its sender', () => {
  const line = { sid: 1, rid: 2, cn: '在吗', ct: 9 };
  push(6, line);
  chattingWith = 2;
  push(7, line);
  push(6, { ...line, cn: undefined });
  expect(heard).toEqual([
    'FriendSystem.pushChatContent [{"flag":1,"sid":1,"time":9,"cn":"在吗"}]',
    'FriendSystem.pushChatContent [{"flag":0,"sid":2,"time":9,"cn":"在吗"}]',
  ]);
});

test.each<[number, object, string[]]>([
  [10, { pos: 2, id: [{ id: 2007, nm: 5 }], gid: 1 }, ['SlavesSystem.dropBySlaves [2,[{"id":2007,"nm":5}],1]']],
  [12, player, ['FriendSystem.addAskFriend [5,1,"小满",2,0,"",3]']],
  [13, { ...player, fuid: 0 }, []],
  [14, player, ['FriendSystem.removeFriendById [5]', 'FriendSystem.removeFriendChatInfo [5]']],
  [22, { tp: 1, id: 1, sc: 1 }, []],
  [22, { tp: 4, id: 14, sc: 2 }, ['MainTaskSystem.updataMaintask [{"m":22,"n":0,"tp":4,"id":14,"sc":2}]']],
  [31, { tb: 1 }, ['StoreSystem.dataUpDate [1]']],
  [31, {}, []],
  [
    17,
    {},
    [
      'FriendSystem.clearFriendGiftVit []',
      'FriendSystem.clearFriendGiftPieces []',
      'FriendSystem.clearFriendGameHelp []',
      'NewServerSystem.dayUpdate []',
      'StoreSystem.clearCount []',
      'SlavesSystem.clearSlaves []',
    ],
  ],
])('push %i with %j', (m, fields, told) => {
  push(m, fields);
  expect(heard).toEqual(told);
});

test('a push whose feature is not there is left alone', () => {
  receivers.StoreSystem = undefined;
  push(31, { tb: 1 });
  push(2);
  expect(heard).toEqual([]);
});
