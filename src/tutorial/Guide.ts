import type { PlainView } from '../core/views/ViewMan';
import { type Script, say, tap, waits } from './GuideStep';

interface Chapter {
  /** The tab to which its steps belong, from the third one on. */
  tab: PlainView;
  stepData: Script;
}

/** The chapters of the guide for new players. */
export const Guide: readonly Chapter[] = [
  // The first fight.
  {
    tab: 'ScrollMapView',
    stepData: [
      say('TID_GUIDE_DESC_1', 1, 0.5),
      tap('HomeView.back.menu.float.group.scroll', 'TID_GUIDE_DESC_SAY_1', 0, 1, waits),
      say('TID_GUIDE_DESC_2', 3, 1),
      tap('ScrollMapView.back.bottom.boss', 'TID_GUIDE_DESC_SAY_2', 0, 0.8),
      say('TID_GUIDE_DESC_25', 0, 1, { triggerValue: 'FightView', fightStop: true }),
      tap('FightWinView.back.root.l.quit', 'TID_GUIDE_DESC_SAY_3', 6, 0.5),
    ],
  },
  // Points for attributes and skills.
  {
    tab: 'PetsView',
    stepData: [
      say('TID_STEP_GUIDE_DESC_6_1', 1, 0),
      tap('HomeView.back.menu.float.group.home', 'TID_GUIDE_DESC_SAY_4', 0, 1),
      tap('PetsView.root.character', 'TID_GUIDE_DESC_SAY_5', 0, 0.5),
      tap('HeroView.back.root.props', 'TID_GUIDE_DESC_SAY_6', 4, 1.2, { view: 'HeroView' }),
      tap('PropView.back.root.listback.add1', 'TID_GUIDE_DESC_SAY_7', 0, 1.2, { view: 'PropView', ...waits }),
      tap('PropView.back.root.reset', 'TID_GUIDE_DESC_SAY_8', 6, 0.5, { view: 'PropView', ...waits }),
      say('TID_STEP_GUIDE_DESC_6_2', 7, 0),
      tap('PropView.back.root.skill', 'TID_GUIDE_DESC_SAY_9', 0, 0.5, { view: 'PropView' }),
      tap('SkillView.back.root.list.content.cell0.add', 'TID_GUIDE_DESC_SAY_10', 10, 0.5, {
        view: 'SkillView',
        ...waits,
      }),
      tap('SkillView.back.root.quit', 'TID_GUIDE_DESC_SAY_11', 10, 0),
    ],
  },
  // A fight with a skill.
  {
    tab: 'ScrollMapView',
    stepData: [
      say('TID_GUIDE_DESC_11', 1, 0.5),
      tap('HomeView.back.menu.float.group.scroll', 'TID_GUIDE_DESC_SAY_28', 0, 1),
      say('TID_GUIDE_DESC_12', 3, 1, { triggerValue: 'ScrollMapView' }),
      tap('ScrollMapView.back.bottom.next', 'TID_GUIDE_DESC_SAY_29', 5, 0.8, waits),
      say('TID_GUIDE_DESC_27', 5, 1, { triggerValue: 'ScrollMapView' }),
      tap('ScrollMapView.back.bottom.boss', 'TID_GUIDE_DESC_SAY_30', 0, 0.8),
      say('TID_GUIDE_DESC_28', 0, 1, { triggerValue: 'FightView', fightStop: true }),
      tap('FightView.back.op.skill1', 'TID_GUIDE_DESC_SAY_31', 0, 0.5, { fightStop: true }),
      tap('FightWinView.back.root.l.quit', 'TID_GUIDE_DESC_SAY_32', 9, 0.5),
    ],
  },
  // Pets.
  {
    tab: 'PetsView',
    stepData: [
      say('TID_GUIDE_DESC_3', 1, 0.5),
      tap('HomeView.back.menu.float.group.home', 'TID_GUIDE_DESC_SAY_69', 0, 1),
      say('TID_GUIDE_DESC_4', 4, 0.5, { triggerValue: 'PetsView' }),
      say('TID_GUIDE_DESC_5', 4, 0.5, { triggerValue: 'PetsView' }),
      tap('PetsView.bg.call', 'TID_GUIDE_DESC_SAY_13', 6, 0.5),
      say('TID_GUIDE_DESC_26', 6, 1, { triggerValue: 'PetsCallView' }),
      tap('PetsCallView.back.root.1', 'TID_GUIDE_DESC_SAY_14', 10, 0.5, { view: 'PetsCallView', ...waits }),
      tap('PetsCallRewardView.back.root.btnDone', 'TID_GUIDE_DESC_SAY_15', 10, 3),
      tap('PetsCallView.back.root.quit', 'TID_GUIDE_DESC_SAY_16', 10, 0.5),
      say('TID_GUIDE_DESC_6', 10, 0.5, { triggerValue: 'PetsView' }),
      tap('PetsView.root.character', 'TID_GUIDE_DESC_SAY_17', 12, 0.5),
      say('TID_GUIDE_DESC_7', 12, 0.5, { triggerValue: 'PetsView' }),
      tap('HeroView.back.root.petNode.flySelect', 'TID_GUIDE_DESC_SAY_18', 0, 0.8, { view: 'HeroView' }),
      tap('PetSetView.back.root.tablelist.content.0.btn', 'TID_GUIDE_DESC_SAY_18', 15, 1, waits),
      tap('PetSetView.back.root.quit', 'TID_GUIDE_DESC_SAY_19', 15, 0.5),
      say('TID_GUIDE_DESC_8', 0, 0.5),
      tap('HeroView.back.root.petNode.groundSelect', 'TID_GUIDE_DESC_SAY_20', 0, 0.8, { view: 'HeroView' }),
      tap('PetSetView.back.root.tablelist.content.0.btn', 'TID_GUIDE_DESC_SAY_21', 21, 1, waits),
      tap('PetSetView.back.root.quit', 'TID_GUIDE_DESC_SAY_22', 21, 0.5),
      tap('HeroView.back.root.quit', 'TID_GUIDE_DESC_SAY_23', 21, 0.5, { view: 'HeroView' }),
      say('TID_GUIDE_DESC_9', 21, 0.5),
      tap('PetsView.root.culture', 'TID_GUIDE_DESC_SAY_24', 23, 0.8),
      say('TID_GUIDE_DESC_10', 23, 0.5, { triggerValue: 'PetsCultureView' }),
      tap('PetsCultureView.back.root.toggleContainer.toggle3', 'TID_GUIDE_DESC_SAY_25', 0, 1.5, {
        view: 'PetsCultureView',
      }),
      tap('PetsCultureView.back.root.o3.scrollView.content.cell0.btnDone', 'TID_GUIDE_DESC_SAY_26', 26, 1, waits),
      tap('PetsCultureView.back.root.quit', 'TID_GUIDE_DESC_SAY_27', 26, 0.5),
    ],
  },
  // A fight together with a pet.
  {
    tab: 'ScrollMapView',
    stepData: [
      say('TID_GUIDE_DESC_29', 1, 0.5),
      tap('HomeView.back.menu.float.group.scroll', 'TID_GUIDE_DESC_SAY_64', 0, 1),
      say('TID_GUIDE_DESC_30', 3, 1, { triggerValue: 'ScrollMapView' }),
      tap('ScrollMapView.back.bottom.next', 'TID_GUIDE_DESC_SAY_65', 5, 0.8, waits),
      say('TID_GUIDE_DESC_31', 5, 1, { triggerValue: 'ScrollMapView' }),
      tap('ScrollMapView.back.bottom.boss', 'TID_GUIDE_DESC_SAY_66', 0, 0.8),
      say('TID_GUIDE_DESC_32', 0, 1, { triggerValue: 'FightView', fightStop: true }),
      tap('FightView.back.op.skill1', 'TID_GUIDE_DESC_SAY_67', 0, 0.5),
      tap('FightWinView.back.root.l.quit', 'TID_GUIDE_DESC_SAY_68', 9, 0.5),
    ],
  },
  // Adventures.
  {
    tab: 'AdventureView',
    stepData: [
      say('TID_GUIDE_DESC_13', 1, 0.5),
      tap('HomeView.back.menu.float.group.adventure', 'TID_GUIDE_DESC_SAY_33', 0, 1),
      say('TID_GUIDE_DESC_14', 3, 0.5, { triggerValue: 'AdventureView' }),
      tap('AdventureView.back.root.scrollview.view.content.list0.current.btn', 'TID_GUIDE_DESC_SAY_34', 0, 1),
      say('TID_GUIDE_DESC_15', 0, 0.5, { triggerValue: 'DispatchView' }),
      tap('DispatchView.back.root.scro.view.content.list0.btnSelect', 'TID_GUIDE_DESC_SAY_35', 0, 0.5),
      say('TID_GUIDE_DESC_16', 0, 0.5, { triggerValue: 'DispatchView' }),
      tap('DispatchView.back.root.btnDone', 'TID_GUIDE_DESC_SAY_36', 9, 0.6, waits),
      say('TID_GUIDE_DESC_17', 9, 1, { triggerValue: 'AdventureView' }),
      tap('AdventureView.back.root.scrollview.view.content.list0.current.btn', 'TID_GUIDE_DESC_SAY_37', 11, 0.6, waits),
      tap('AdventureRewardView.back.root.close', 'TID_GUIDE_DESC_SAY_38', 11, 1.5),
    ],
  },
  // Equipment.
  {
    tab: 'BackpackView',
    stepData: [
      say('TID_GUIDE_DESC_18', 1, 0),
      tap('HomeView.back.menu.float.group.backpack', 'TID_GUIDE_DESC_SAY_39', 0, 1),
      say('TID_GUIDE_DESC_22', 3, 0, { triggerValue: 'BackpackView' }),
      tap('BackpackView.back.root.scrollview.view.content.list0.item1', 'TID_GUIDE_DESC_SAY_40', 0, 0.6),
      tap('BackpackView.back.root.details.use', 'TID_GUIDE_DESC_SAY_41', 5, 0.6, waits),
      say('TID_GUIDE_DESC_23', 6, 0),
      tap('BackpackView.back.root.details.buttons.refining', 'TID_GUIDE_DESC_SAY_42', 0, 0.6, waits),
      say('TID_GUIDE_DESC_24', 0, 0, { triggerValue: 'EquipmentRefiningView' }),
      tap('EquipmentRefiningView.back.root.soha', 'TID_GUIDE_DESC_SAY_43', 0, 0.5, waits),
      tap('EquipmentRefiningView.back.root.start', 'TID_GUIDE_DESC_SAY_44', 12, 0.5, waits),
      say('TID_GUIDE_DESC_19', 12, 0),
      tap('EquipmentRefiningView.back.root.quit', 'TID_GUIDE_DESC_SAY_45', 12, 0.8),
    ],
  },
  // The end of the guide.
  {
    tab: 'ScrollMapView',
    stepData: [
      say('TID_GUIDE_DESC_20', 3, 0.5),
      tap('HomeView.back.menu.float.group.scroll', 'TID_GUIDE_DESC_SAY_46', 3, 1),
      say('TID_GUIDE_DESC_21', 9999, 0.5, { triggerValue: 'ScrollMapView' }),
    ],
  },
];
