import { VideoAdError, VideoAdScene } from '../../core/app/VideoAd';
import { host } from '../../host/host';
import { RewardedVideos } from '../RewardedVideos';
import { settings } from './settings';

/** The ad unit of each place that offers videos. */
const units = (): Readonly<Record<number, string>> => ({
  [VideoAdScene.SIGN]: settings.videoSign,
  [VideoAdScene.STAGE]: settings.videoStage,
  [VideoAdScene.VIT]: settings.videoStamina,
  [VideoAdScene.STORE]: settings.videoShop,
  [VideoAdScene.TRAVEL]: settings.videoTravel,
  [VideoAdScene.PET]: settings.videoPet,
});

export const hasVideos = () => Object.values(units()).some((unit) => unit);

/** The text for errors without a reason of their own. */
const FAILED = 9999;

function create(scene: number) {
  const adUnitId = units()[scene];
  return (adUnitId && host.wechat?.createRewardedVideoAd({ adUnitId, multiton: true })) || null;
}
export const newVideos = () => new RewardedVideos(create, VideoAdError, FAILED);
