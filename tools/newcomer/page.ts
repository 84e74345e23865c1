import { setImmediate } from 'node:timers/promises';
import '../../src/host/test/setup';
import { onTestHost } from '../../gameserver/onTestHost';
import { logout } from '../../src/account/logout';
import { FightSystem } from '../../src/battle/FightSystem';
import { ViewMan } from '../../src/core/views/ViewMan';
import { director, type Node, touchEnd, touchStart, type Vec } from '../../src/engine';
import { useHost } from '../../src/host/host';
import { Tutorial } from '../../src/tutorial/Tutorial';
import { places } from '../monkey/eyes';
import { Phone } from '../monkey/Phone';
import { screenNames } from '../monkey/Play';
import { startClient } from '../monkey/startClient';
import type { Led, Trouble } from './trouble';

// A newcomer who does nothing but what the guide shows him, on a phone in a process of its own.

const FRAME = 1 / 30;
/** Seconds without a sign of the guide. */
const LOST = 60;

const trouble = process.argv[2] as Trouble;
const phone = new Phone();
useHost(phone);
const server = onTestHost(phone, () => phone.trueTime(), true);
const failures: string[] = [];
phone.onThrow = (error) => failures.push(String((error as Error).stack));
Object.assign(console, { log() {}, warn() {}, error() {} });

async function run(seconds: number) {
  for (let left = seconds; left > 0; left -= FRAME) {
    phone.advance(FRAME * 1000);
    phone.attempt(() => director.step(FRAME));
    await setImmediate();
    await phone.settled();
  }
}
async function tap(at: Vec) {
  phone.attempt(() => touchStart(1, at));
  await run(0.06);
  phone.attempt(() => touchEnd(1, at));
}
const seen = (view: string, path = '') => {
  const node = ViewMan.share().activedView(view)?.at(path);
  return node?.live ? node : null;
};
const middle = (node: Node) =>
  node.toWorld({ x: node.width * (0.5 - node.anchorX), y: node.height * (0.5 - node.anchorY) });

/** Waits for what he wants to tap. */
async function find<T>(look: () => T | null | undefined, what: string): Promise<T> {
  for (let tries = 0; tries < 100; tries++) {
    const found = look();
    await run(0.2);
    if (found) return found;
  }
  throw new Error(`"${what}" is not on ${screenNames()}`);
}
const tapWords = async (words: string) =>
  tap((await find(() => places().find((one) => one.words.includes(words)), words)).at);
const tapNode = async (view: string, path: string) => tap(middle(await find(() => seen(view, path), path)));

async function makeHero() {
  await tapNode('NoticeView', 'back.root.quit');
  await tapWords('开始游戏');
  await tapNode('SelectRoleView', 'background.bg.editbox');
  phone.type('小满');
  await tapWords('确定');
}

const steps = new Set<string>();
const defeats = new Set<number>();

/** The first fight of each chapter is lost. */
async function loseFight({ chapter }: Tutorial) {
  const hero = FightSystem.share().activeFight()?.mFighters[0];
  if (hero && seen('FightView') && !defeats.has(chapter)) hero.setProperty('cur_healt', 1);
  if (!seen('FightLoseView')) return;
  defeats.add(chapter);
  await run(1);
  await tap({ x: director.width / 2, y: director.height - 60 });
}

async function meetTrouble() {
  if (trouble === 'refused') server.faults.set('*', { refuse: 1 }, 1);
  if (trouble === 'lost') server.faults.set('*', 'drop', 1);
  if (trouble !== 'interrupted') return false;
  logout();
  await run(1);
  await tapWords('开始游戏');
  return true;
}

/** Goes where the guide leads, until it rests. */
async function follow() {
  for (let lost = 0; lost < LOST; lost += 0.25) {
    await run(0.25);
    const guide = Tutorial.share();
    if (!guide.script) return;
    if (trouble === 'refused') await loseFight(guide);
    const sign = seen('GuideView', 'talk') ?? seen('GuideView', 'ring');
    if (!sign) continue;
    lost = 0;
    const step = `${guide.chapter}.${guide.finished + 1}`;
    const isNew = !steps.has(step);
    steps.add(step);
    if (!isNew || !(await meetTrouble())) await tap(middle(sign));
  }
  failures.push(`nothing leads on from step ${[...steps].at(-1)}, on ${screenNames()}`);
}

director.resize({ width: 1080, height: 1920, pixels: 0.5 });
await startClient();
await makeHero();
await follow();
// The last answers are still on their way.
await run(20);
const { sp } = [...server.players.all()][0]!.user;
const led: Led = { sp, steps: steps.size, defeats: defeats.size, failures };
process.send!(led, () => process.exit());
