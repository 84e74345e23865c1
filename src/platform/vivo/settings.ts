import { platformSettings } from '../settings';

/** The settings of this platform's builds. */
export const meanings = {
  pltAppId: "the game's app id with VIVO",
  packageName: "the game's package name with VIVO",
  appId: "the game's app id with the Kvo platform",
  appkey: 'what payments are signed with; without it nothing is sold',
  gamePage: "the address of the game's page on the platform's site",
  kvoAuthAddress: 'the platform\'s host for logins, https, with a "/" at its end',
  orderAddress:
    'the service that signs orders for VIVO, https. It has to check their prices, which come from the phone',
};
export const settings = platformSettings(meanings);
