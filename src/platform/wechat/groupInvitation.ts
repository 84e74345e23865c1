import { BasicConfig } from '../../core/tables/BasicConfig';
import { ViewMan } from '../../core/views/ViewMan';
import { playerLevel } from '../../net/UserSystem';

/** The server's settings: from which level on players are invited, and into which group. */
function invitation() {
  const config = BasicConfig.share();
  const [level = '', group = ''] = (config.contentBy(config.getData().sdm_prams) ?? '').split('|');
  return { level, group, text: config.contentBy(config.getData().sdm_text) ?? '' };
}

export function isInvited() {
  const { level, group } = invitation();
  return !!level && !!group && playerLevel() > 0 && playerLevel() >= Number(level);
}

/** Shows the players' group, if there is one. */
export function invite() {
  const { group, text } = invitation();
  if (group) ViewMan.share().pushView('InviteQQView', { qq: group, text });
}
