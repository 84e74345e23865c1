import { AudioSystem } from '../core/device/AudioSystem';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { closeView } from '../core/views/closeView';
import { type GameEvent, game } from '../core/views/game';
import { type ViewComponent, ViewMan } from '../core/views/ViewMan';
import { loadURLAvatar } from '../core/zorv';
import { type Button, Component, type Label, type Node, type Slider, type Toggle } from '../engine';
import { CharactarSystem } from '../hero/CharactarSystem';
import { UserSystem } from '../net/UserSystem';
import { logout } from './logout';

/** Sounds, what is shown, and the player's account. */
export class SettingView extends Component implements ViewComponent {
  nickname!: Label;
  id!: Label;
  head!: Node;
  music!: Toggle;
  sound!: Toggle;
  playerSetting!: Toggle;
  petSetting!: Toggle;
  barrageSetting!: Toggle;
  slider!: Slider;
  logout!: Button;

  override onLoad() {
    const settings = LocalDataSystem.share();
    const audio = AudioSystem.share();
    this.music.checked = audio.volumeByMusic() > 0;
    this.sound.checked = audio.volumeBySound() > 0;
    this.playerSetting.checked = settings.visibleVisitor();
    this.petSetting.checked = settings.visiblePet();
    this.barrageSetting.checked = settings.visibleDanmaku();
    this.slider.progress = settings.get('ui_scale_progress') ?? 0;
    this.showPlayer();
  }

  private showPlayer() {
    const user = UserSystem.share().hostUser();
    if (!user) return;
    const { name, code, avatar_url, id } = game.User_base;
    this.nickname.text = user.contentBy(name);
    this.id.text = `UID: ${user.contentBy(code)}`;
    const { width, height } = this.head;
    loadURLAvatar(this.head, user.contentBy(avatar_url), width, height, user.contentBy(id));
  }

  // Switches

  onMusicClick({ checked }: Toggle) {
    AudioSystem.share().setVolumeByMusic(checked ? 1 : 0);
  }
  onSoundClick({ checked }: Toggle) {
    AudioSystem.share().setVolumeBySound(checked ? 1 : 0);
  }

  onPlayerSettingClick({ checked }: Toggle) {
    LocalDataSystem.share().save('show_players', checked ? 1 : 0);
    if (checked) CharactarSystem.share().loadVisitors();
    else CharactarSystem.share().removeVisitors();
  }
  onPetSettingClick({ checked }: Toggle) {
    LocalDataSystem.share().save('show_pets', checked ? 1 : 0);
    CharactarSystem.share().showPetsByVisitors(checked);
  }
  onBarrageSettingClick({ checked }: Toggle) {
    LocalDataSystem.share().save('show_chat_danmaku', checked ? 1 : 0);
  }

  onScaleSlide({ progress }: Slider) {
    ViewMan.share().responseEvent({ type: game.evts.UI_SCALE, data: progress });
  }

  // The account

  onModifyNameClick() {
    ViewMan.share().pushView('RenameView');
  }
  onModifyAvatarClick() {
    ViewMan.share().pushView('AvatarHeadView');
  }
  onLogoutClick() {
    this.logout.interactable = false;
    logout();
  }

  responseEvent({ type }: GameEvent) {
    const { USER_DIRTY, CHARS_PROPS_DIRTY, STEP_GUIDE_CLOSE_VIEW } = game.evts;
    if (type === USER_DIRTY || type === CHARS_PROPS_DIRTY) this.showPlayer();
    else if (type === STEP_GUIDE_CLOSE_VIEW) this.close();
  }

  onQuitClick() {
    this.close();
    LocalDataSystem.share().save('ui_scale_progress', this.slider.progress);
  }
  private close() {
    closeView(this);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    SettingView: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    SettingView: SettingView;
  }
}
