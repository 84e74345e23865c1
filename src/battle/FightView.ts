import { AudioSystem } from '../core/device/AudioSystem';
import { isNewcomer } from '../core/room';
import { iconBySkill } from '../core/tables/DataCenter';
import { FIGHT_SOUNDS, type SoundName } from '../core/tables/SoundTable';
import { get } from '../core/texts/LocalizeService';
import { getFormatMS } from '../core/texts/TimeFormat';
import { type GameEvent, game } from '../core/views/game';
import type { ViewComponent } from '../core/views/ViewComponent';
import { ViewMan } from '../core/views/ViewMan';
import { awaitPicture, loadSpriteFrameAtlas, loadURLAvatar } from '../core/zorv';
import { Animation, Button, Component, type Label, Node, type RichText, Sprite } from '../engine';
import type { Charactar } from '../hero/Charactar';
import type { AttackerDisplay } from './AttackerDisplay';
import type { Buff } from './Buff';
import { BuffRow, type Sign } from './BuffRow';
import type { Fight } from './Fight';
import { FightAutoSystem } from './FightAutoSystem';
import { FightSystem } from './FightSystem';
import type { FightPet, FightResultData, FightViewListener, ResultScreen } from './FightViewListener';
import { HealthBar } from './HealthBar';
import { SkillButton, type SkillParts } from './SkillButton';
import { stat } from './stat';

const SKILLS = [1, 2, 3, 4, 5] as const;
const SIDES = [1, 2] as const;
const HEAD = 116;

/** The distance between the signs of two opponents. */
const PIP = 46;
/** The pictures for opponents that are still to come, fighting or beaten, and the mark of the last one. */
const Pip = { Waiting: '1249', Fighting: '1250', Beaten: '1251', Boss: '1253' } as const;

interface Head {
  icon: { icon: Node };
}
/** One side of the top. */
interface Side {
  info: { node: Node; head: Head; name: Label; buff: Node };
  pet: { node: Node; head: Head };
}

/** The opacity of a button that cannot be used yet. */
const PALE = 140;

/** Seconds between two flashes of the skills while the player has not used any. */
const INVITATION = 1.6;

/** The battle screen. It shows the running fight, and lets the player choose the hero's skills. */
export class FightView extends Component implements FightViewListener, ViewComponent {
  readonly delaysMoments = true;
  info!: { tile: Label; time: Label; mon: Node };
  info1!: Side;
  info2!: Side;
  skill!: SkillParts[];
  auto!: { node: Node; un: Node; ing: Node; label: Node };
  pause!: Node;
  /** The description of a skill. */
  desc!: { node: Node; icon: Node; name: Label; desc: RichText };
  template!: Sign;

  private fight!: Fight;
  private readonly rows = new Map<number, BuffRow>();
  private readonly skills = new Map<number, SkillButton>();
  private pips: Node[] = [];
  /** Whether the player has chosen a skill in this fight. */
  private mSkillsUsed = false;

  /** The parts of a side; 1 is the player's. */
  private side(side: number) {
    return side === 1 ? this.info1 : this.info2;
  }

  override start() {
    const fight = FightSystem.share().activeFight();
    if (!fight) return;
    this.fight = fight;
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_NONE });
    AudioSystem.share().playMusic('stageFight');
    AudioSystem.share().loadAudio(...FIGHT_SOUNDS);
    for (const side of SIDES) this.rows.set(side, new BuffRow(this.side(side).info.buff, this.template));
    this.pause.active = fight.canPaused();
    if (!fight.canPaused()) this.auto.node.x = 0;
    this.info.tile.text = fight.title();
    this.makePips();
    for (const id of SKILLS) this.openSkill(id);
    fight.start();
    fight.viewListener(this);
    this.notifyAuto();
    this.schedule(() => this.invite(), INVITATION);
  }

  onPauseClick() {
    this.fight.pause();
    ViewMan.share().pushView('FightPauseView');
  }

  override onDisable() {
    this.fight?.viewListener(null);
  }

  responseEvent({ type }: GameEvent) {
    if (!this.fight?.canPaused()) return;
    if (type === game.evts.NET_DISCONNECT) this.fight.pause();
    if (type === game.evts.NET_RECONNECT_OK) this.fight.resume();
  }

  // Skills

  private get hero() {
    return this.fight.mainFighter();
  }

  private openSkill(id: number) {
    const button = new SkillButton(this.skill[id - 1]!);
    const learned = () => (this.hero.componentByName('SkillComponent')?.pointById(id) ?? 0) > 0;
    const use = () => {
      if (!learned()) return game.toast?.show('TID_UNLOCK_NEED_HERO_LEVLE');
      this.mSkillsUsed = true;
      this.hero.componentByName('Wrestle')?.useSkill(id, true);
    };
    button.lock(!learned());
    button.bind(
      use,
      () => (isNewcomer() ? use() : this.describe(id)),
      () => this.describe(),
    );
    this.skills.set(id, button);
  }

  /** Lets the skills flash, as long as the player has not used any. */
  private invite() {
    if (this.mSkillsUsed || this.auto.ing.active) return;
    for (const button of this.skills.values()) button.invite();
  }

  /** Shows the description of a skill, or hides it without an `id`. */
  private describe(id?: number) {
    const { node, icon, name, desc } = this.desc;
    node.active = !!id;
    if (!id) return;
    loadSpriteFrameAtlas('texture/icon', iconBySkill(id), awaitPicture(icon));
    name.text = get(`TID_SKILL_${id}`);
    desc.text = get(`TID_SKILL_DESC_${id}_0`);
  }

  /** Shows whether the hero chooses by itself. New players cannot turn that on, as they learn to choose skills. */
  private notifyAuto() {
    const system = FightAutoSystem.share();
    const auto = isNewcomer() ? 0 : system.get();
    system.set(auto);
    this.auto.node.getComponent(Button)!.interactable = !isNewcomer();
    this.auto.node.opacity = isNewcomer() ? PALE : 255;
    this.auto.un.active = !auto;
    this.auto.ing.active = this.auto.label.active = !!auto;
  }
  onAutoClick() {
    const system = FightAutoSystem.share();
    system.set(system.get() ? 0 : 1);
    this.notifyAuto();
  }

  notifyPrepareUseSkill(skill: number) {
    this.skills.get(skill)?.choose();
  }
  notifyUseSkill(skill: number, rounds: number) {
    this.skills.get(skill)?.cool(rounds);
  }
  notifySkillCoolTime(skill: number, rounds?: number, total?: number) {
    const button = this.skills.get(skill);
    if (rounds) button?.cool(rounds, total);
    else button?.ready();
  }
  notifyClearSkillCoolTimes() {
    this.getComponent(Animation)?.play('animation0');
  }

  // The fighters

  loadAttackerDisplay(fight: Fight) {
    for (const side of SIDES) {
      this.showAttacker(side, fight.displayByAttacker(side - 1));
      const pet = fight.displayByGroundPet(side - 1);
      if (pet) loadSpriteFrameAtlas('texture/Pet', String(pet), awaitPicture(this.side(side).pet.head.icon.icon));
    }
  }

  /** Shows a fighter. Names are written by players, so they are never taken for text keys. */
  private showAttacker(side: number, { name, picture, userId, atlas }: AttackerDisplay) {
    const { info } = this.side(side);
    info.name.text = name;
    const { icon } = info.head.icon;
    if (userId || !atlas) return loadURLAvatar(icon, picture, HEAD, HEAD, userId);
    icon.scaleX = -1;
    loadSpriteFrameAtlas(atlas, picture, awaitPicture(icon));
  }

  notifyHealtByFight(_fight: Fight, fighter: Charactar) {
    const { info } = this.side(stat(fighter, 'fight_index'));
    info.node.getComponent(HealthBar)!.show(stat(fighter, 'cur_healt'), stat(fighter, 'healt'));
  }

  notifyPet(pet: FightPet | null, side: number) {
    this.side(side).pet.node.active = !!pet;
    if (pet) this.notifyPetHealth(pet);
  }
  notifyPetHealth(pet: FightPet) {
    const owner = pet.ownerBy();
    if (!owner) return;
    const panel = this.side(stat(owner, 'fight_index')).pet;
    panel.node.getComponent(HealthBar)!.show(pet.health(), pet.maxHealth());
  }

  // The signs of the opponents

  private makePips() {
    const total = this.fight.multiple();
    if (total < 2) return;
    const add = (index: number, picture: string) => {
      const pip = this.info.mon.addChild(new Node());
      pip.addComponent(Sprite, { ownSize: true });
      pip.x = PIP * (index - (total - 1) / 2);
      showPip(pip, picture);
      return pip;
    };
    this.pips = Array.from({ length: total }, (_, index) => add(index, index ? Pip.Waiting : Pip.Fighting));
    add(total - 1, Pip.Boss);
  }

  notifyNewRound(fight: Fight, _total: number, index: number) {
    const [now, before] = [this.pips[index], this.pips[index - 1]];
    if (now) showPip(now, Pip.Fighting);
    if (before) showPip(before, Pip.Beaten);
    this.showAttacker(2, fight.displayByAttacker(1));
  }

  notifyFightTime(_fight: Fight, left: number) {
    this.info.time.text = getFormatMS(left);
  }

  // Buffs

  notifyBuffStart(buff: Buff) {
    this.rows.get(buff.indexByDisplay())?.add(buff);
  }
  notifyBuffStop(buff: Buff | null, side = 0) {
    if (buff) this.rows.get(buff.indexByDisplay())?.remove(buff.name());
    else this.rows.get(side)?.clear();
  }
  notifyBuffTime(buff: Buff) {
    this.rows.get(buff.indexByDisplay())?.show(buff);
  }
  notifyBuffCount(buff: Buff) {
    this.rows.get(buff.indexByDisplay())?.show(buff);
  }
  insertPetBuffs(skills: readonly { id: number; uid: number }[], side: number) {
    for (const { id, uid } of skills) this.rows.get(side)?.addSkill(id, uid);
  }
  removePetBuffs(uids: readonly number[], side: number) {
    for (const uid of uids) this.rows.get(side)?.removeSkill(uid);
  }

  // The end

  notifyFightWin(_fight: Fight, data: FightResultData, view: ResultScreen = 'FightWinView', sound?: SoundName) {
    this.leave(view, data, sound);
  }
  notifyFightFail(
    _fight: Fight,
    sound: SoundName | undefined,
    view: ResultScreen = 'FightLoseView',
    data: FightResultData,
  ) {
    this.leave(view, data, sound);
  }
  notifyFightTimeout(fight: Fight, view: ResultScreen = 'FightLoseView', data: FightResultData) {
    this.notifyFightTime(fight, 0);
    this.leave(view, data);
  }

  private leave(view: ResultScreen, data: FightResultData, sound?: SoundName) {
    ViewMan.share().translateView(view, data);
    AudioSystem.share().fadeMusic();
    if (sound) AudioSystem.share().play(sound);
  }
}

function showPip(pip: Node, picture: string) {
  loadSpriteFrameAtlas('texture/texture2', picture, awaitPicture(pip));
}

declare module '../core/views/ViewMan' {
  interface Views {
    FightView: undefined;
  }
}
