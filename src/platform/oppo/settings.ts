import { platformSettings } from '../settings';

export const settings = platformSettings({
  pltAppId: "the game's app id with OPPO",
  packageName: "the game's package name with OPPO",
  appId: "the game's app id with the Kvo platform",
  appkey: 'the key that signs payments for the Kvo platform',
  gamePage: "the game's page on the Kvo platform's site, with its query",
  authorizationHost: 'where the Kvo platform knows players and payments, https, without a "/" at its end',
  videoSign: "OPPO's id for the rewarded video at the sign-in and in the mine",
  videoStage: 'the same on the road',
  videoVit: 'the same for stamina',
  videoStore: 'the same in the shop',
  videoTravel: 'the same for trips',
  videoPet: 'the same for eggs',
});
