import { config } from '../../gameserver/config';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Item } from '../core/tables/Item';
import { HOUR } from '../core/time';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import { UserSystem } from '../net/UserSystem';
import { PetMan } from '../pets/PetMan';
import { gained } from '../pets/rules';
import { LuckDraw } from './LuckDraw';
import type { PetsCallView } from './PetsCallView';
import { Way } from './rules';

/** The player has called before, and has some tickets. */
async function begin({ lft = host.now() + 1.5 * HOUR, tn = 1, tickets = 12 } = {}) {
  await new Promise((done) => Item.loadJSON(done));
  BasicConfig.share().sysncContent({ is: config });
  const session = { sk: '', sn: '', dd: {}, dt: 0 };
  UserSystem.share().updateHostUser({ ...session, na: '小石头', id: 6, ca: 12, gm: 860 });
  Object.assign(UserSystem.share().hostUser()!, { mItems: { 2010: tickets } });
  reply('luck_draw_info', { rs: 0, lft, tn, nm: 3 });
}

const one = LuckDraw.map(({ gid }) => gid);
/** Ten of them, some twice. */
const ten = [1, 81, 17, 1, 102, 81, 1, 29, 124, 81];

/** Lets a call bring these pets. */
const called = (way: Way, ids: readonly number[]) => async () => {
  await begin();
  PetMan.share().syncPets(ids.map((id) => gained(undefined, id)));
  const gs = ids.map((id) => ({ id, nm: 1, rtp: 1 }));
  reply('luck_draw_do', { rs: 0, way, gs, nm: 4, lft: host.now() + 8 * HOUR });
  return gs;
};
const revealed = (way: Way, ids: readonly number[]) => async () => {
  const pets = await called(way, ids)();
  ViewMan.share().pushView('PetsCallRewardView', { way, pets });
};
/** The gate as it opens. */
const calling = (way: Way, ids: readonly number[]) => async () => {
  await called(way, ids)();
  ViewMan.share().pushView('PetsCallView', undefined, (node) => {
    host.after(2900, () => node.getComponent<PetsCallView>('PetsCallView')?.summon(undefined as never, way));
  });
};

export const looks = {
  PetsCallView: async () => {
    await begin();
    ViewMan.share().pushView('PetsCallView');
  },
  'PetsCallView-free': async () => {
    await begin({ lft: 0, tn: 0, tickets: 0 });
    ViewMan.share().pushView('PetsCallView');
  },
  'PetsCallView-ten': calling(Way.Ten, ten),
  'PetsCallView-one': calling(Way.One, [one[0]!]),
  PetsCallRewardView: revealed(Way.Ten, ten),
  'PetsCallRewardView-one': revealed(Way.One, [22]),
  PetsPreview: () => ViewMan.share().pushView('PetsPreview'),
};
