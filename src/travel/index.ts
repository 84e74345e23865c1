import type { Room } from '../core/room';
import { Travel } from './Travel';

export const travel: Room = {
  components: {
    TravelDropPreviewView: () => import('./TravelDropPreviewView').then((module) => module.TravelDropPreviewView),
  },
  login: { news: [(done) => Travel.share().sysncByNet(done)] },
  tick: (now) => Travel.share().update(now),
};
