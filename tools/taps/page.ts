import '../../src/host/test/setup';
import { existsSync, readdirSync } from 'node:fs';
import { setImmediate } from 'node:timers/promises';
import { start } from '../../src/core/app/Main';
import { SceneSession } from '../../src/core/app/SceneSession';
import { resetRooms } from '../../src/core/room';
import { endServices } from '../../src/core/service';
import { BlockInput, director, Node, nodeAt, touchEnd, touchStart, type Vec } from '../../src/engine';
import { useHost } from '../../src/host/host';
import { replyTo } from '../../src/host/test/lookHost';
import { nameOf, owners, places } from '../monkey/eyes';
import { Phone } from '../monkey/Phone';
import { openScreens } from '../monkey/Play';
import { startClient } from '../monkey/startClient';
import type { Asked, Tapped } from './tapAll';

// The game in a process of its own, which opens looks and taps their buttons; `tapAll` says which.

const FRAME = 1 / 60;
/** Seconds in which a look opens, and for which a finger lies on the screen. */
const OPENS = 3;
const TOUCH = 0.05;
/** Seconds for which a player goes on without looking, and after which he has seen what is new. */
const BLIND = 0.8;
const SEES = 0.2;
/** The milliseconds until the server answers, and the seconds at which a player taps who can't wait. */
const HASTE = [
  { latency: 50, taps: [0, 0.12, 0.25, 0.4] },
  { latency: 50, taps: [0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.9] },
  { latency: 700, taps: [0, 0.35, 0.75, 0.9, 1.05, 1.2] },
];

const looks: Record<string, () => unknown> = {};
for (const room of readdirSync('src')) {
  if (existsSync(`src/${room}/looks.ts`)) Object.assign(looks, (await import(`../../src/${room}/looks.ts`)).looks);
}

let phone: Phone;
function takePhone() {
  phone = new Phone();
  // Looks change the hour.
  phone.now = phone.now.bind(phone);
  phone.latency = 50;
  phone.answer = ({ address }) => ({ status: 200, text: JSON.stringify(replyTo(address) ?? { rs: 0 }) });
  useHost(phone);
  SceneSession.share().go = () => {};
}
takePhone();
await startClient();

/** What has been pressed, with its tag: lists fill the same node for one thing after another. */
const pressed = new Map<Node, number>();
const { emit } = Node.prototype;
Node.prototype.emit = function (type, event, capture) {
  const hears = owners(this).some((owner) => !(owner instanceof BlockInput));
  if (type === 'touchend' && !capture && hears) pressed.set(this, this.tag);
  emit.call(this, type, event, capture);
};

/** Where the player taps, what lies there, and for how many seconds it has. */
const spot = { at: { x: 0, y: 0 }, node: null as Node | null, tag: 0, seconds: 0 };

async function run(seconds: number, frame = FRAME) {
  for (let left = seconds; left > 1e-6; left -= frame) {
    phone.advance(frame * 1000);
    phone.attempt(() => director.step(frame));
    await setImmediate();
    await phone.settled();
    const node = nodeAt(spot.at);
    const tag = node?.tag ?? 0;
    spot.seconds = node === spot.node && tag === spot.tag ? spot.seconds + frame : 0;
    Object.assign(spot, { node, tag });
  }
}

async function open(look: string) {
  // The next look would wait for a file that never comes. The game can go on asking for ever.
  for (let tries = 0; phone.underWay && tries < 100; tries++) await run(FRAME);
  SceneSession.share().closeWorld();
  resetRooms();
  endServices('game');
  phone.stopTimers();
  takePhone();
  director.run(null);
  await start();
  while (!director.scene) await run(FRAME);
  void Promise.resolve(looks[look]!()).catch(() => {});
  await run(OPENS, 1 / 20);
}

function buttons() {
  const screen = openScreens().at(-1)?.name;
  const found = places().filter(({ kind }) => kind === 'button' || kind === 'toggle');
  return new Map(found.reverse().map(({ name, at }) => [`${screen}: ${name}`, at]));
}

/** Taps a place again and again; returns what was pressed there before the player can have seen it. */
async function tap(at: Vec, { latency, taps }: (typeof HASTE)[number]) {
  phone.latency = latency;
  spot.at = at;
  let now = 0;
  let first: ReadonlyMap<Node, number> = new Map();
  for (const time of taps) {
    await run(time - now);
    pressed.clear();
    phone.attempt(() => touchStart(1, at));
    const { seconds } = spot;
    await run(TOUCH);
    phone.attempt(() => touchEnd(1, at));
    now = time + TOUCH;
    if (!time) first = new Map(pressed);
    const other = [...pressed].find(([node, tag]) => first.get(node) !== tag)?.[0];
    if (other && (time <= BLIND || seconds < SEES))
      return `${nameOf(other)} after ${time} s, with answers after ${latency} ms`;
  }
  return null;
}

process.on('message', async ({ look, known }: Asked) => {
  const wrong: string[] = [];
  await open(look);
  const fresh = [...buttons().keys()].filter((button) => !known.includes(button));
  for (const button of fresh) {
    for (const haste of HASTE) {
      await open(look);
      const at = buttons().get(button);
      const other = at && (await tap(at, haste));
      if (other) wrong.push(`${look}  ${button}: ${other}`);
    }
  }
  process.send!({ buttons: fresh, wrong } satisfies Tapped);
});
process.on('disconnect', () => process.exit());
process.send!({ looks: Object.keys(looks), buttons: [], wrong: [] } satisfies Tapped);
