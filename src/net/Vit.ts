import { service } from '../core/service';
import { levelRow } from '../core/tables/Level';
import { game } from '../core/views/game';
import { hostUser } from './User';

/** The player's stamina. Only the server changes it. */
export class Vit {
  static readonly share = service(() => new Vit());

  get() {
    return hostUser()?.contentBy(game.User_base.vit) ?? 0;
  }
  max() {
    return this.getMaxByLevel(hostUser()?.contentBy(game.User_base.castle_level) ?? 1);
  }
  getMaxByLevel(level: number) {
    return levelRow(level).maxVit;
  }
  checkVitMax() {
    return this.get() >= this.max();
  }
}
