import { VideoAdError } from '../../core/app/VideoAd';
import { host } from '../../host/host';
import { RewardedVideos } from '../RewardedVideos';
import { videoUnits } from '../videoUnits';
import { settings } from './settings';

/** The text for errors without a reason of their own. */
const FAILED = 9999;

function create(scene: number) {
  const adUnitId = videoUnits(settings)[scene];
  return (adUnitId && host.wechat?.createRewardedVideoAd({ adUnitId, multiton: true })) || null;
}
export const newVideos = () => new RewardedVideos(create, VideoAdError, FAILED);
