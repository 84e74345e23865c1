import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { service } from '../core/service';
import { FightSystem } from './FightSystem';

/** Whether the player's hero chooses its skills by itself: 1 or 0. */
export class FightAutoSystem {
  static readonly share = service(() => new FightAutoSystem());

  private mFightAuto = LocalDataSystem.share().get('fight_auto') ?? 0;

  get() {
    return this.mFightAuto;
  }

  /** Changes it for the running fight and for all later ones. */
  set(auto: number) {
    if (auto !== this.mFightAuto) LocalDataSystem.share().save('fight_auto', auto);
    this.mFightAuto = auto;
    const hero = FightSystem.share().activeFight()?.mainFighter();
    hero?.componentByName('Wrestle')?.setAutoCastSkill(!!auto, true);
  }
}
