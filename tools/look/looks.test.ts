import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, expect, test, vi } from 'vitest';
import { joinRooms, resetRooms } from '../../src/core/room';
import { endServices } from '../../src/core/service';
import {
  type AssetType,
  assetsInMemory,
  assetsSettled,
  director,
  holdAsset,
  isComponent,
  Label,
  type Node,
  Skeleton,
  Sprite,
} from '../../src/engine';
import { useHost } from '../../src/host/host';
import { hush } from '../../src/host/test/hush';
import { replyTo } from '../../src/host/test/lookHost';
import { TestHost } from '../../src/host/test/TestHost';
import { rooms } from '../../src/rooms';
import { seen } from '../monkey/eyes';
import { looks, openLook } from './open';

const FRAME = 300;
const picture = createCanvas(1, 1);
let host: TestHost;

beforeEach(() => {
  vi.restoreAllMocks();
  hush();
  // To read the figures anew for each look would take the most time.
  for (const key of assetsInMemory()) holdAsset(...(key.split(':') as [AssetType, string]));
  director.run(null);
  resetRooms();
  endServices('game');
  host = new TestHost();
  // Looks change the hour.
  host.now = host.now.bind(host);
  host.resources.picture = async () => picture;
  host.answer = ({ address }) => {
    // Nobody visits the square: the visitors would take a quarter of the time.
    const reply = address.includes('rand_hero_info') ? { rs: 0, r: [] } : replyTo(address);
    return reply ? { status: 200, text: JSON.stringify(reply) } : null;
  };
  useHost(host);
  joinRooms(rooms);
});

async function pass(milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += FRAME) {
    host.advance(FRAME);
    director.step(FRAME / 1000);
    await new Promise(setImmediate);
    await host.settled();
    await assetsSettled();
  }
}

const hasContent = ({ components }: Node) =>
  components.some(
    (one) =>
      one instanceof Skeleton || (one instanceof Sprite && one.frame) || (one instanceof Label && one.text.length > 0),
  );

test.each(Object.keys(looks))('the look %s shows something', async (name) => {
  await openLook(name, undefined, pass);
  // Some looks are named after a screen, others only have a stage.
  const [screen = ''] = name.split('-');
  const root = isComponent(screen) ? screen : 'Canvas';
  const isThere = () => [...seen()].some((node) => node.name === root && [...seen(node)].some(hasContent));
  // What is made for a film can begin a little later.
  if (!isThere()) await pass(1000);
  expect([isThere(), vi.mocked(console.error).mock.calls]).toEqual([true, []]);
});
