import { FightSystem } from '../battle/FightSystem';
import type { Room } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { UserSystem } from '../net/UserSystem';
import { Tutorial } from './Tutorial';

/** Where the player may be asked whether to be led through something new. */
const OFFERED_ON = ['MainTaskView', 'ScrollMapView'];
/** The chapter and the number of steps after which the story is told. */
const [STORY_CHAPTER, STORY_STEP] = [1, 1];

const isInGame = () => !!UserSystem.share().hostUser();

export const tutorial: Room = {
  components: {
    GuideView: () => import('./GuideView').then((module) => module.GuideView),
    StoryView: () => import('./StoryView').then((module) => module.StoryView),
  },
  guide: {
    state: () => (isInGame() ? Tutorial.share().state() : null),
    deedDone: () => Tutorial.share().deedDone(),
  },
  enter: () =>
    ViewMan.share().registeGlobalEvent({
      type: game.evts.STEP_GUIDE,
      handler: () => OFFERED_ON.filter((view) => ViewMan.share().activedView(view)).forEach(offer),
    }),
  opened({ name }) {
    if (!isInGame() || !ViewMan.share().activedView('HomeView')) return;
    offer(name);
    const guide = Tutorial.share();
    if (guide.state() !== 'leads') return;
    ViewMan.share().pushView('GuideView', undefined, undefined, ZIndex.GuidezIndex);
    if (guide.isActivePart()) return;
    if (name === 'FightWinView') guide.fightWon();
    const isStory = guide.chapter === STORY_CHAPTER && guide.finished === STORY_STEP;
    if (name === 'ScrollMapView' && isStory) {
      ViewMan.share().pushView('StoryView', () => guide.deedDone(), undefined, ZIndex.StoryzIndex);
    }
  },
};

function offer(view: string) {
  if (OFFERED_ON.includes(view) && !FightSystem.share().activeFight()) Tutorial.share().offerOn(view);
}

declare module '../core/views/ViewMan' {
  interface Views {
    GuideView: undefined;
    /** Hears of the story's end. */
    StoryView: () => void;
  }
}
