import { Stages } from '../stage/Stages';
import type { FightResultData } from './FightViewListener';
import { WinView } from './WinView';

/** The result screen of a won stage. */
export class FightWinView extends WinView {
  /** The stage is the one that the server's answer names. */
  protected prize() {
    const { su } = (this.data.rewards ?? {}) as { su?: { lv?: number } };
    return Stages[(su?.lv ?? 0) - 1];
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightWinView: FightResultData;
  }
}
