import '../../src/host/test/setup';
import { items } from '../../resources/data/items';
import { Item } from '../../src/core/tables/Item';
import { decodeFrame, encodeFrame } from '../../src/net/codec';
import { Network } from '../../src/net/Network';
import { UserSystem } from '../../src/net/UserSystem';

const MESSAGES = 20_000;
const SYNCS = 500;
const KINDS = 500;

/** A chat line there and back. */
const line = { m: 4, n: 0, sid: 10_001, snm: '小满', lv: 12, vip: 0, hul: '', hd: 3, cn: '有人一起去矿洞吗？', mtp: 1 };
const encoding = performance.now();
const frames = Array.from({ length: MESSAGES }, () => encodeFrame(line));
const decoding = performance.now();
for (const frame of frames) decodeFrame(frame);
const decoded = performance.now();

/** Every item of a full bag changes, and the rest of the player with it. */
Item.replace(Object.fromEntries(items.map((row) => [row.id, row])));
UserSystem.share().updateHostUser({ id: 1, ca: 10, sk: '', sn: '', dd: {}, dt: 0 });
const reply = (count: number) => ({
  rs: 0,
  su: { gd: count, gm: count, ht: count, dm: count },
  sg: items.slice(0, KINDS).map(({ id }) => ({ id, nm: count })),
  stgs: [{ id: 6001, nm: count }],
  sss: [{ id: 5001, ep: count }],
  gt: count,
});
const replies = Array.from({ length: SYNCS }, (_, i) => reply(i + 1));
const syncing = performance.now();
for (const one of replies) Network.sysner()(200, one);
const synced = performance.now();

const perSecond = (ms: number) => Math.round((1000 * MESSAGES) / ms);
console.log(
  `socket: ${perSecond(decoding - encoding)} messages encoded and ${perSecond(decoded - decoding)} decoded per second`,
);
console.log(`reply sync: ${((synced - syncing) / SYNCS).toFixed(3)} ms with ${KINDS} bag items`);
