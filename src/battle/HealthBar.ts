import { Component, type Label, type ProgressBar } from '../engine';

/** Seconds for which lost health stays visible, and how much of the bar goes in a second after that. */
const STAYS = 0.35;
const GOES = 0.9;

/** How well a fighter or a pet is, in a bar and in numbers. What it loses can be seen for a moment. */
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
