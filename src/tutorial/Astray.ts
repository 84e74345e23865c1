import { FightSystem } from '../battle/FightSystem';
import { type GuideStep, hint } from './GuideStep';
import { crossInFront } from './spot';
import { Tutorial } from './Tutorial';
import { type IsThere, wayOn } from './way';

/** Who has gone another way is shown the way back after so many seconds. */
const ASTRAY = 2.5;
/** What was offered ends when it can't go on for so long. */
const GONE = 6;
/** Who stays on a screen of his own choice is shown how to leave it. */
const LOST = 15;
/** So many ways back, and the guide gives in. */
const DETOURS = 4;

/** For a player who is elsewhere than the guide wants him: what leads him back, and when she lets him go. */
export class Astray {
  /** Seconds since the pending step could be shown, or he did something by himself. */
  private missing = 0;
  private detours = 0;
  private exit: GuideStep | null = null;

  begin() {
    this.missing = this.detours = 0;
  }
  rest() {
    this.missing = 0;
  }
  /** He has tapped what was shown to him. */
  follows(sign: GuideStep) {
    this.missing = 0;
    if (Tutorial.share().script?.includes(sign)) this.detours++;
  }

  /** Nothing for a while: the screen may be on its way. */
  wayBack(seconds: number, isThere: IsThere) {
    const tutorial = Tutorial.share();
    this.missing += seconds;
    if (this.missing < ASTRAY) return null;
    const at = wayOn(tutorial.script!, tutorial.finished, isThere);
    const leadsOn = at !== null && at > tutorial.finished;
    // A fight leads on by itself.
    if (!leadsOn && FightSystem.share().activeFight()) return null;
    if (!leadsOn && tutorial.isPart) return this.giveUp();
    if (at === null) return this.missing < LOST ? null : this.wayOut();
    if (leadsOn || this.detours >= DETOURS) {
      tutorial.finish(Math.max(at, tutorial.finished + 1));
      return null;
    }
    return tutorial.script![at]!;
  }

  /** Whoever has lost or left what he was shown of his own will has seen it. */
  private giveUp() {
    if (this.missing >= GONE) Tutorial.share().rest();
    return null;
  }

  /** Nothing leads on from here, but home does. */
  private wayOut() {
    const cross = crossInFront();
    if (!cross || FightSystem.share().activeFight()) return null;
    if (this.exit?.maskWidget !== cross) this.exit = hint(cross, '', 0, 0);
    return this.exit;
  }
}
