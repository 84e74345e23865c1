import type { Room } from '../core/room';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { UserSystem } from '../net/UserSystem';
import { Offers } from './Offers';
import { openGuide, Tutorial } from './Tutorial';

/** The chapter and the number of steps after which the story is told. */
const [STORY_CHAPTER, STORY_STEP] = [1, 1];

const isInGame = () => !!UserSystem.share().hostUser();

export const tutorial: Room = {
  components: {
    GuideView: () => import('./GuideView').then((module) => module.GuideView),
    Spotlight: () => import('./Spotlight').then((module) => module.Spotlight),
    StoryView: () => import('./StoryView').then((module) => module.StoryView),
  },
  guide: {
    state: () => {
      if (!isInGame()) return null;
      const { script, isPart } = Tutorial.share();
      if (script) return isPart ? 'shows' : 'leads';
      return Offers.share().isAsking() ? 'offers' : null;
    },
    deedDone: () => Tutorial.share().deedDone(),
  },
  tick: (now) => Offers.share().update(now),
  opened({ name }) {
    if (!isInGame() || !ViewMan.share().activedView('HomeView')) return;
    const guide = Tutorial.share();
    if (guide.script) openGuide();
    if (!guide.script || guide.isPart) return;
    if (name === 'FightWinView') guide.fightWon();
    const isStory = guide.chapter === STORY_CHAPTER && guide.finished === STORY_STEP;
    if (name === 'ScrollMapView' && isStory) {
      ViewMan.share().open({ view: 'StoryView', data: () => guide.deedDone(), layer: ZIndex.StoryzIndex });
    }
  },
};

declare module '../core/views/ViewMan' {
  interface Views {
    GuideView: undefined;
    /** The function is called at the end of the story. */
    StoryView: () => void;
  }
}
