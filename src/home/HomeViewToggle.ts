import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { bindNodeTouchEvent } from '../core/zorv';
import { Animation, Component } from '../engine';
import { ifUnlocked } from '../guide/ifUnlocked';
import { HomeToggleType } from './HomeToggleType';

/** One tab of the home screen. */
export class HomeViewToggle extends Component {
  toggleType: HomeToggleType = HomeToggleType.Square;
  private checked = false;

  get isChecked() {
    return this.checked;
  }
  set isChecked(checked: boolean) {
    this.checked = checked;
    this.getComponent(Animation)?.play(checked ? 'ToggleChecked' : 'ToggleUnchecked');
  }

  override onEnable() {
    bindNodeTouchEvent(this.node, (touch) => {
      touch.stopPropagation();
      this.onTouchUp();
    });
  }
  override onDisable() {
    this.node.offOwner(this.node);
  }

  /** Adventures wait for the player's level. */
  onTouchUp() {
    game.audio?.play('click');
    if (this.toggleType === HomeToggleType.Adventure) ifUnlocked('AdventureView', () => this.toggle());
    else this.toggle();
  }

  private toggle() {
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type: this.toggleType } });
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    HomeViewToggle: HomeViewToggle;
  }
}
