import type { Room } from '../core/room';
import { game } from '../core/views/game';
import { LockSystem } from '../locks/LockSystem';
import { raid as commands } from '../net/operations/raid';
import { startRaid } from './enterRaid';
import { SligshotSystem } from './SligshotSystem';

/** Raids open together with the mine. */
const setOut = () =>
  void LockSystem.share().checkOpenView('MineView', (isOpen, text) => {
    if (isOpen) startRaid();
    else game.toast?.show(text);
  });

export const raid: Room = {
  components: {
    SlingshotFightView: () => import('./SlingshotFightView').then((module) => module.SlingshotFightView),
    Slingshot: () => import('./Slingshot').then((module) => module.Slingshot),
    RaidCastle: () => import('./RaidCastle').then((module) => module.RaidCastle),
    ShotPanelView: () => import('./ShotPanelView').then((module) => module.ShotPanelView),
    SligshotOverView: () => import('./SligshotOverView').then((module) => module.SligshotOverView),
  },
  entrances: [{ view: 'SlingshotFightView', at: [], press: setOut }],
  login: { player: [(done) => SligshotSystem.share().restore(() => done())] },
  commands,
  catchUp: () => SligshotSystem.share().askAnew(),
  resumes: () => (SligshotSystem.share().id ? 'SlingshotFightView' : null),
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** `enter('SlingshotFightView')` begins a raid, or goes on with the open one. */
    SlingshotFightView: undefined;
    SligshotOverView: undefined;
  }
}
