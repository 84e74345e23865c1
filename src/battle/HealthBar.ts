import { Component, type Label, type ProgressBar } from '../engine';

/** Seconds for which lost health stays visible, and the share of the bar that then disappears in a second. */
const STAYS = 0.35;
const GOES = 0.9;

/** The health of a fighter or a pet, as a bar and in numbers. Lost health stays visible for a moment. */
export class HealthBar extends Component {
  bar!: ProgressBar;
  lost!: ProgressBar;
  healt!: Label;
  private stays = 0;

  show(health: number, most: number) {
    const share = Math.min(1, Math.max(0, health / most));
    const { bar, lost } = this;
    if (share < bar.progress) this.stays = STAYS;
    bar.progress = share;
    lost.progress = Math.max(share, lost.progress);
    this.healt.text = `${health}/${most}`;
  }

  override update(dt: number) {
    this.stays -= dt;
    const { bar, lost } = this;
    if (this.stays <= 0 && lost.progress > bar.progress) {
      lost.progress = Math.max(bar.progress, lost.progress - GOES * dt);
    }
  }
}
