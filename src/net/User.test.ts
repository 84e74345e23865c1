import { beforeEach, expect, test, vi } from 'vitest';
import { follow } from '../core/changes';
import { Item, type ItemRow } from '../core/tables/Item';
import { User_base } from '../core/tables/User_base';
import { game } from '../core/views/game';
import { User } from './User';
import { UserSystem } from './UserSystem';
import { Vit } from './Vit';

const rows = Array.from({ length: 600 }, (_, i): [number, Partial<ItemRow>] => [i + 100, { pageType: 3, bag: 1 }]);
const show = vi.fn();

beforeEach(() => {
  Item.replace({ ...Object.fromEntries(rows), 700: { pageType: 3, bag: 12 }, 2003: { pageType: 3 } } as never);
  game.toast = { show, close() {} };
  show.mockClear();
});

const kinds = (count: number) => rows.slice(0, count).map(([id]) => ({ id, nm: 1 }));

test('an empty field reads as its default, and no key of a reply can change anything but the record', () => {
  const user = new User(JSON.parse('{"ms":0,"na":"","gd":5,"__proto__":{"ca":9}}'));
  const { server_will_maintain, name, gold, castle_level } = User_base;
  const read = [server_will_maintain, name, gold, castle_level].map((field) => user.contentBy<unknown>(field));
  expect(read).toEqual([-1, 'player', 5, 0]);
});

test('items that have come or grown are marked as new until they are looked at or gone; those of the first bag are not', () => {
  const user = new User({});
  user.sysncItems([{ id: 101, nm: 3 }]);
  expect(user.newItems()).toEqual({});
  user.sysncItems([101, 102, 700, 99].map((id) => ({ id, nm: 5 })));
  expect(Object.keys(user.newItems())).toEqual(['101', '102']);
  expect([user.newItemsByBadge(102), user.newItemsByBadge(102)]).toEqual([true, false]);
  user.sysncItems([{ id: 101, nm: 0 }]);
  expect([user.newItems(), user.mItems?.[101]]).toEqual([{}, 0]);
});

test.each<[string, (user: User) => unknown]>([
  ['fields', (user) => user.sysncContent({ gd: 5 })],
  ['the bag', (user) => user.sysncItems([{ id: 101, nm: 0 }])],
  ['things for the journey', (user) => user.sysncTravelItems([{ id: 101, nm: 1 }])],
  ['refined pieces', (user) => user.sysncRefinedItems([{ id: 7, ep: 40 }], [])],
  ['castles', (user) => Object.assign(user, { castlesInformation: [] })],
  ['quick battles', (user) => Object.assign(user, { quickedTimes: 1 })],
])('a component that follows the player is drawn anew after a change of %s', (_, change) => {
  const user = new User({});
  const draw = vi.fn();
  let look = () => {};
  follow({ schedule: (frame: () => void) => (look = frame) } as never, [User], draw);
  change(user);
  look();
  expect(draw).toHaveBeenCalledTimes(2);
});

test('refined pieces are changed first and lost afterwards', () => {
  const user = new User({});
  user.sysncRefinedItems([{ id: 7, ep: 40 }], [7]);
  expect(user.refinedItems).toEqual({});
});

test.each([
  ['stamina up to the maximum', [{ id: 5, nm: 10 }], 10, 0, null],
  ['more stamina', [{ id: 5, nm: 11 }], 10, 0, 'TID_VIT_HAS_MAX'],
  ['the last free place', kinds(500).slice(-1), 0, 498, null],
  ['two kinds for one place', kinds(500).slice(-2), 0, 498, 'TID_GOODS_HAS_MAX'],
  ['more of what is there', kinds(3), 0, 499, null],
  ['points of the hero', [{ id: 2003, nm: 5 }], 0, 499, null],
])('room for %s', (_, rewards, missing, owned, toast) => {
  const user = new User({ ht: Vit.share().getMaxByLevel(1) - missing });
  vi.spyOn(UserSystem.share(), 'hostUser').mockReturnValue(user);
  user.sysncItems(kinds(owned));
  user.sysncRefinedItems([{ id: 7, ep: 40 }], []);
  expect(user.bagState(rewards)).toBe(!toast);
  expect(show.mock.calls).toEqual(toast ? [[toast]] : []);
});

test('a level outside the table counts as the nearest', () => {
  const expOf = (ca: number) => new User({ ca }).maxExp();
  expect([expOf(0), expOf(500)]).toEqual([expOf(1), expOf(100)]);
});
