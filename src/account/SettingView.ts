import { DanmakuChat } from '../chat/DanmakuChat';
import { follow } from '../core/changes';
import { AudioSystem } from '../core/device/AudioSystem';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { loadURLAvatar } from '../core/zorv';
import type { Button, Label, Node, Slider, Toggle } from '../engine';
import { CharactarSystem } from '../hero/CharactarSystem';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { logout } from './logout';

/** Sounds, what is shown, and the player's account. */
export class SettingView extends Popup {
  nickname!: Label;
  id!: Label;
  head!: Node;
  music!: Toggle;
  sound!: Toggle;
  players!: Toggle;
  pets!: Toggle;
  barrage!: Toggle;
  scale!: { control: Slider };
  logout!: Button;

  override onLoad() {
    const settings = LocalDataSystem.share();
    const audio = AudioSystem.share();
    this.music.checked = audio.volumeByMusic() > 0;
    this.sound.checked = audio.volumeBySound() > 0;
    this.players.checked = settings.visibleVisitor();
    this.pets.checked = settings.visiblePet();
    this.barrage.checked = settings.visibleDanmaku();
    this.scale.control.progress = settings.get('ui_scale_progress') ?? 0;
    follow(this, [User], () => this.showPlayer());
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
    DanmakuChat.share().enable(checked);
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

  onQuitClick() {
    this.close();
    LocalDataSystem.share().save('ui_scale_progress', this.scale.control.progress);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    SettingView: undefined;
  }
}
