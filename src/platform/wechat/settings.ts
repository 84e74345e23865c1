import { platformSettings } from '../settings';

export const settings = platformSettings({
  transferApps: 'ids of the mini programs that a link may hand players over to, with commas between them',
  kvoAuthAddress: 'the platform\'s host for logins, with a "/" at its end',
  kvoServiceAddress: 'its host for ads and ranks, with a "/" at its end',
  kvoShareAddress: 'where it counts shares',
  kvoPayTokenAddress: 'its host that makes tokens of orders, with a "/" at its end',
  payNotifyAddress: 'the service that turns orders into payments of WeChat, without a "/" at its end',
  payNotifyTestAddress: 'the same for payments without money',
  kvoMiniProgram: "the app id of the platform's own mini program",
  kvoAdKey: 'what requests for ads are signed with',
  kvoFrameOrigin: "the origin of the platform's page that frames the game in a browser, like https://example.com",
});
