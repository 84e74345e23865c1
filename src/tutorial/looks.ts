import { seconds } from '../core/test/waits';
import { ViewMan } from '../core/views/ViewMan';
import { grown } from '../hero/looks';
import { looks as raid } from '../raid/looks';
import { type GuideStep, say, tap } from './GuideStep';
import { StoryView } from './StoryView';
import { Tutorial } from './Tutorial';

const leads = (step: GuideStep) => async () => {
  await grown();
  ViewMan.share().pushView('HeroView');
  Tutorial.share().begin([step]);
  await seconds(1);
};

/** The story after so many pages. */
const story = (pages: number) => async () => {
  await grown();
  ViewMan.share().pushView('StoryView', () => {});
  for (let page = 0; page < pages; page++) {
    await seconds(1.6);
    ViewMan.share().activedView('StoryView')?.getComponent(StoryView)?.continueAnim();
  }
};

export const looks = {
  GuideView: leads(say('TID_GUIDE_DESC_13', 0, 0, { triggerValue: 'HeroView' })),
  'GuideView-low': leads(tap('HeroView.back.root.props', 'TID_GUIDE_DESC_SAY_6', 0, 0)),
  'GuideView-high': leads(tap('HeroView.back.root.quit', 'TID_GUIDE_DESC_SAY_17', 0, 0)),
  'GuideView-shot': async () => {
    await raid.SlingshotFightView();
    const draw = tap('SlingshotFightView.shot.holder', 'TID_GUIDE_DESC_SAY_62', 0, 0, { isShot: true });
    Tutorial.share().begin([draw]);
  },
  StoryView: story(0),
  'StoryView-dragon': story(2),
  'StoryView-king': story(4),
  'StoryView-hero': story(5),
};
