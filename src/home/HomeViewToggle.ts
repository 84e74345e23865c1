import { game } from '../core/views/game';
import { bindNodeTouchEvent } from '../core/zorv';
import { Animation, Component } from '../engine';
import { enterTab } from './enter';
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

  onTouchUp() {
    game.audio?.play('click');
    enterTab(this.toggleType);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    HomeViewToggle: HomeViewToggle;
  }
}
