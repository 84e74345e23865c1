import { platformSettings } from '../settings';

export const settings = platformSettings({
  pltAppId: "the game's app id with VIVO",
  packageName: "the game's package name with VIVO",
  appId: "the game's app id with the Kvo platform",
  appkey: 'the key that signs payments for the Kvo platform',
  gamePage: "the game's page on the Kvo platform's site, with its query",
  authorizationHost: 'where the Kvo platform knows players, https, without a "/" at its end',
  orderService:
    'what signs payments for VIVO, https, with its path. It has to check their prices: they come from the phone',
});
