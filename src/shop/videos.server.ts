import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { config } from '../../gameserver/config';
import { feature } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { levelRow } from '../core/tables/Level';
import { shortenHatch } from '../pets/server';

interface Gift {
  /** Its index in `activity_video_param`: how many a day, and the minutes between two. */
  settings: number;
  items(act: Act): ItemAmount[];
}

/** What the player gets for a video to its end, by kind. */
const gifts: Readonly<Record<number, Gift>> = {
  4: { settings: 3, items: ({ player }) => [{ id: ItemId.Stamina, nm: levelRow(player.user.ca).maxVit / 5 }] },
  5: { settings: 4, items: () => [{ id: ItemId.Gem, nm: 10 }] },
};

/** The kind that shortens the time of an egg. */
const EGG = 7;

const watched = perPlayer('watched', (): Record<number, { day: number; nm: number; lt: number }> => ({}));

/** How often a kind was seen today, and when it was last seen, even before today. */
function seen(act: Act, kind: number) {
  const { day, nm, lt } = watched(act)[kind] ?? { day: 0, nm: 0, lt: 0 };
  return { nm: day === act.player.day ? nm : 0, lt };
}

export default feature({
  'activity/vd/info': (act) => seen(act, act.whole('tp')),
  'activity/vd/do'(act) {
    const kind = act.whole('tp');
    const { nm, lt } = seen(act, kind);
    const gift = gifts[kind];
    if (gift) {
      const [limit = 0, minutes = 0] = config.activity_video_param[gift.settings] ?? [];
      if (nm >= limit || act.now < lt + minutes * 60_000) refuse(Code.failed);
    }
    if (kind === EGG) shortenHatch(act);
    watched(act)[kind] = { day: act.player.day, nm: nm + 1, lt: act.now };
    const rw = gift?.items(act) ?? [];
    act.give(...rw);
    return { ...seen(act, kind), rw };
  },
});
