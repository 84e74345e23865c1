import { amounts } from '../changes';
import { feature } from '../feature';

/** The bag. What the hero wears counts in it too, except for refined pieces. */
export const items = feature({
  goods_info: ({ player }) => ({
    is: amounts(player.items),
    ts: amounts(player.travelItems),
    ss: amounts(player.refined).map(({ id, nm }) => ({ id, ep: nm })),
  }),
});
