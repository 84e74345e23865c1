import { beforeEach, expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import type { TestHost } from '../host/test/TestHost';
import { Travel, TravelState } from './Travel';

let host: TestHost;
/** The commands that were sent. */
let sent: string[];
/** What the server says to each. */
let replies: Record<string, object | null>;

beforeEach(async () => {
  hush();
  ({ host } = await newGame());
  sent = [];
  replies = {};
  const { answer } = host;
  host.answer = (request) => {
    const command = /lobby\/(\w+)/.exec(request.address)?.[1] ?? '';
    if (!/travel|mail_info/.test(command)) return answer(request);
    sent.push(command);
    const reply = command in replies ? replies[command] : { rs: 0 };
    return reply ? { status: 200, text: JSON.stringify(reply) } : null;
  };
});

/** Lets the server tell of a trip. */
async function hear(trip: object) {
  replies.travel_info = { rs: 0, ...trip };
  const travel = Travel.share();
  let done = false;
  travel.sysncByNet(() => {
    done = true;
  });
  await play(0.1);
  expect(done).toBe(true);
  sent = [];
  return travel;
}
async function tick(now: number) {
  Travel.share().update(now);
  Travel.share().update(now);
  await play(0.1);
  return sent.splice(0);
}

test('a trip begins once its time has passed, ends when its time has come, and leaves letters', async () => {
  const travel = await hear({ s: TravelState.ready, st: 1000, is: [{ st: 5 }, { st: 3 }] });
  replies.travel_begin = { rs: 0, s: TravelState.start, ed: 2000, is: [{ st: 4 }], ms: [{ id: 1 }] };
  expect([await tick(1000), await tick(1001), await tick(1999)]).toEqual([[], ['travel_begin'], []]);
  expect(travel.mEvents.map(({ st }) => st)).toEqual([3, 4, 5]);
  replies.travel_finish = { rs: 1 };
  replies.mail_info = { rs: 0, is: [{ id: 1 }, { id: 2 }] };
  expect([await tick(2000), await tick(2001)]).toEqual([['travel_finish', 'mail_info'], []]);
  expect(travel.mMail.mMails).toHaveLength(2);
});

test.each([{ rs: 1 }, { rs: 0 }])(
  'a trip does not begin with %j, and is asked for again some time later',
  async (word) => {
    await hear({ s: TravelState.ready, st: 1000 });
    replies.travel_begin = word;
    expect([await tick(1001), await tick(1050)]).toEqual([['travel_begin'], []]);
    await play(5);
    expect(await tick(1100)).toEqual(['travel_begin']);
  },
);

test.each([{ rs: 1 }, null, { rs: 0, st: 1000 }])(
  'after the answer %j there is no trip, and the login goes on',
  async (word) => {
    replies.travel_info = word;
    let done = false;
    Travel.share().sysncByNet(() => {
      done = true;
    });
    await play(30);
    expect(done).toBe(true);
    sent = [];
    expect(await tick(2000)).toEqual([]);
  },
);
