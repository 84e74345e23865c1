import { platformSettings } from '../settings';

export const settings = platformSettings({
  transferApps: 'ids of the mini programs that a link may hand players over to, with commas between them',
});
