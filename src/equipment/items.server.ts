import { amounts } from '../../gameserver/changes';
import { feature } from '../../gameserver/feature';

/** The bag. What the hero wears counts in it too, except for refined pieces. */
export default feature({
  goods_info: ({ player }) => ({
    is: amounts(player.items),
    ts: amounts(player.travelItems),
    ss: amounts(player.refined).map(({ id, nm }) => ({ id, ep: nm })),
  }),
});
