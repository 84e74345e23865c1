import { Stages } from '../stage/Stages';
import type { FightResultData } from './FightViewListener';
import { WinView } from './WinView';

/** A stage is won. */
export class FightWinView extends WinView {
  /** The server's answer says which one. */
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
