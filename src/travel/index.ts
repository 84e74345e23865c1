import type { Room } from '../core/room';
import { travel as commands } from '../net/operations/travel';
import { Travel } from './Travel';

export const travel: Room = {
  components: {
    TravelDropPreviewView: () => import('./TravelDropPreviewView').then((module) => module.TravelDropPreviewView),
  },
  login: { news: [(done) => Travel.share().sysncByNet(done)] },
  commands,
  catchUp: () => Travel.share().sysncByNet(() => {}),
  tick: (now) => Travel.share().update(now),
};
