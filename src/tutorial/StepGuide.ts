import { type Script, say, tap, waits } from './GuideStep';

/** A button that is always there on the square, and nowhere else. */
const SQUARE = 'HomeView.back.right.float.welfare';

/** The optional guides to features, and the places where they are offered, by the `guide` of the features' locks. */
export const StepGuide: Readonly<Record<number, { at: string; stepData: Script }>> = {
  // The mine.
  1: {
    at: SQUARE,
    stepData: [
      say('TID_STEP_GUIDE_DESC_1_1', 0, 0.5, { triggerValue: 'MineView', view: 'MineView' }),
      tap('MineView.back.1', 'TID_GUIDE_DESC_SAY_47', 0, 0.5),
      tap('SlaveCaptureView.back.root.btngroup.tag_2', 'TID_GUIDE_DESC_SAY_48', 0, 0.5),
      tap('SlaveCaptureView.back.root.p.tablelist.content.0.btn', 'TID_GUIDE_DESC_SAY_49', 0, 0.5, waits),
      say('TID_STEP_GUIDE_DESC_1_2', 0, 0.5),
      tap('MineView.back.210', 'TID_GUIDE_DESC_SAY_61', 0, 0.5),
      tap('SlingshotFightView.shot.holder', 'TID_GUIDE_DESC_SAY_62', 0, 0.5, { isShot: true }),
      tap('SligshotOverView.back.4.b.sure', 'TID_GUIDE_DESC_SAY_63', 0, 1.3),
    ],
  },
  // The arena.
  2: {
    at: SQUARE,
    stepData: [
      say('TID_STEP_GUIDE_DESC_2_1', 0, 0.5, { triggerValue: 'SportsView', view: 'SportsView' }),
      tap('SportsView.back.btnMatch', 'TID_GUIDE_DESC_SAY_50', 0, 0.5),
      tap('SportsChallengeView.back.root.page1.challenge2', 'TID_GUIDE_DESC_SAY_51', 0, 0.5),
      say('TID_STEP_GUIDE_DESC_2_2', 0, 0.5, { triggerValue: 'FightFriendWinView' }),
    ],
  },
  // Castles on the map.
  3: {
    at: 'ScrollMapView.back.bottom.map',
    stepData: [
      say('TID_STEP_GUIDE_DESC_3_1', 0, 0.5, { triggerValue: 'ScrollMapView', view: 'ScrollMapView' }),
      tap('ScrollMapView.back.bottom.map', 'TID_GUIDE_DESC_SAY_52', 0, 0.5),
      tap(
        'MapView.back.pageView.content.chapter1.Map1.scrollView.content.page0.castle_1',
        'TID_GUIDE_DESC_SAY_53',
        0,
        2.5,
      ),
      tap('MapView.Unlock.upgrade', 'TID_GUIDE_DESC_SAY_54', 0, 0.5, waits),
      say('TID_STEP_GUIDE_DESC_3_2', 0, 0.5),
    ],
  },
  // The forge.
  4: {
    at: SQUARE,
    stepData: [
      say('TID_STEP_GUIDE_DESC_4_1', 0, 0.5, { triggerValue: 'ForgeView', view: 'ForgeView' }),
      tap('ForgeView.back.root.button2', 'TID_GUIDE_DESC_SAY_57', 0, 0.5),
      tap('RewardItemView.back.root.get', 'TID_GUIDE_DESC_SAY_58', 0, 0.5),
      say('TID_STEP_GUIDE_DESC_4_2', 0, 0.5),
    ],
  },
  // Strengthening equipment slots.
  5: {
    at: SQUARE,
    stepData: [
      say('TID_STEP_GUIDE_DESC_5_1', 0, 0.5, { triggerValue: 'EquView', view: 'EquView' }),
      tap('EquView.back.root.listback.touch_1.scale.add', 'TID_GUIDE_DESC_SAY_59', 0, 0.5, waits),
      say('TID_STEP_GUIDE_DESC_5_2', 0, 0.5),
      tap('EquView.back.root.quit', 'TID_GUIDE_DESC_SAY_60', 0, 0.5),
    ],
  },
};
