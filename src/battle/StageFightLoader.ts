import { WorldScene } from '../core/app/WorldScene';
import { LoaderBase, step } from '../core/loading/LoaderBase';
import { Utils } from '../core/zorv/Utils';
import { type AssetType, loadedAsset } from '../engine';
import { Charactars } from '../hero/Charactars';
import { FightSystem } from './FightSystem';
import type { StageFight } from './StageFight';

const SCREENS = ['StageScene', 'FightView', 'FightLoseView'];

/** Loads everything for a fight against monsters, and opens the battle screen. */
export class StageFightLoader extends LoaderBase {
  private fight() {
    return FightSystem.share().activeFight() as StageFight;
  }

  tasksBy() {
    return [
      step((done) => this.loadSources(done), 60),
      step((done) => {
        const fight = this.fight();
        const ready = fight.loadScene();
        if (ready) WorldScene.share().activeScene(fight);
        done(ready);
      }),
      step((done) => {
        this.fight().createHero();
        done();
      }),
    ];
  }

  /** Loads the figures of the monsters. The fight cannot begin without them. */
  private loadSources(done: (ok: boolean) => void) {
    const spines = this.fight()
      .monsters()
      .map((id) => `spines/${Charactars[id]?.spine}`);
    const source = (type: AssetType) => (url: string) => ({ url, type, all: true });
    this.mLoadingSources = [
      ...[...SCREENS, this.fight().winView].map((name) => `widget/${name}`).map(source('prefab')),
      ...spines.map(source('skeleton')),
    ];
    Utils.share().loaderHelper(this.mLoadingSources, () => done(spines.every((path) => loadedAsset('skeleton', path))));
  }

  /** Ends the fight when the player stops waiting for it. */
  override leave() {
    FightSystem.share().killFight();
  }

  override loadFinish() {
    this.openView = 'FightView';
    super.loadFinish();
  }
}
