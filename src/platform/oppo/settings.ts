import { platformSettings } from '../settings';
import { videoSettings } from '../videoUnits';

/** The settings of this platform's builds. */
export const meanings = {
  pltAppId: "the game's app id with OPPO",
  packageName: "the game's package name with OPPO",
  appId: "the game's app id with the Kvo platform",
  appkey: 'what payments are signed with; without it nothing is sold',
  gamePage: "the address of the game's page on the platform's site",
  kvoAuthAddress: 'the platform\'s host for logins and payments, https, with a "/" at its end',
  ...videoSettings,
};
export const settings = platformSettings(meanings);
