import { feature } from '../../gameserver/feature';

/** Pet travel. Nothing in the client sends a pet on its way, so there are no trips. */
export default feature({
  travel_info: () => ({ s: 2, st: 0, ed: 0, is: [], nm: 0 }),
  travel_begin: () => ({ s: 2, ed: 0, is: [], ms: [], nm: 0 }),
  travel_finish: () => undefined,
  mail_info: () => ({ is: [] }),
});
