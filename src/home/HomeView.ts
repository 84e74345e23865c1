import { type GameEvent, game } from '../core/game';
import { NumberRolling } from '../core/NumberRolling';
import { ViewMan } from '../core/ViewMan';
import { bindNodeTouchEvent, loadURLAvatar, seekNode, setText } from '../core/zorv';
import { Component, type TouchEvent } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { neighbours } from './neighbours';

/** The frame of the game: who the player is and what the player has; fingers go through it to the wheel. */
export class HomeView extends Component {
  private readonly numbers = new Map<'gold' | 'gem', NumberRolling>();

  override onLoad() {
    for (const name of ['gold', 'gem'] as const) {
      const label = seekNode(`info.${name}.number`, this.node);
      this.numbers.set(name, new NumberRolling(label, name === 'gold'));
    }
    this.show(0);
    this.passTouches();
    ViewMan.share().registeGlobalEvent({
      type: game.evts.COMBAT_POWER_FLOAT,
      handler: ({ to, from }) => game.fade?.show(null, 'zhandouli', to, from),
    });
  }

  private passTouches() {
    const { node } = this;
    const wheel = () => neighbours.PageMan?.();
    bindNodeTouchEvent(
      node,
      (touch: TouchEvent) => wheel()?.onTouchEnd(node, touch),
      (touch) => wheel()?.onTouchBegin(node, touch),
      (touch) => wheel()?.onTouchMoved(node, touch),
      (touch) => wheel()?.onTouchCancel(node, touch),
    );
  }

  /** Numbers run up from what they showed, the first time from `from`. */
  private show(from?: number) {
    const user = UserSystem.share().hostUser();
    if (!user) return;
    const { User_base } = game;
    setText(this.node, 'info.name', user.contentBy(User_base.name));
    setText(this.node, 'info.level', `Lv.${user.contentBy(User_base.castle_level)}`);
    const head = seekNode('info.head.mask.head', this.node);
    if (head) loadURLAvatar(head, user.contentBy(User_base.avatar_url), 134, 134, user.contentBy(User_base.id));
    for (const [name, rolling] of this.numbers) rolling.start(user.contentBy(User_base[name]), from);
  }

  override update(dt: number) {
    for (const rolling of this.numbers.values()) rolling.update(dt);
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.USER_DIRTY) this.show();
    if (type === game.evts.EXIT_THE_GAME) ViewMan.share().popView(this.node);
  }

  openSettings() {
    ViewMan.share().pushView('SettingView');
  }
}

declare module '../core/ViewMan' {
  interface Views {
    HomeView: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    HomeView: HomeView;
  }
}
