import { feature } from '../feature';

/** The player's mails. */
export const mail = feature({
  message_info: () => ({ is: [] }),
});
