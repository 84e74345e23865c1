import { Calculator } from '../battle/Calculator';
import { User_base } from '../core/tables/User_base';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { showItem } from '../core/widgets/showItem';
import { seekNode, setActive, setText } from '../core/zorv';
import { Animation, Button, Toggle, type TouchEvent } from '../engine';
import { LockSystem } from '../guide/LockSystem';
import { NetProtocol } from '../net/NetProtocol';
import { UserSystem } from '../net/UserSystem';
import { Charactar } from './Charactar';
import { HeroScreen } from './HeroScreen';
import { StatBoard } from './StatBoard';

const SLOTS = [1, 2, 3, 4, 5, 6];
/** What only the player's own hero has. */
const CONTROLS = [
  'hero',
  'props',
  'skill',
  'talent',
  'star',
  'showDress',
  'showDresstext',
  'petNode.groundSelect',
  'petNode.flySelect',
];

/** A hero with all that it wears and can: the player's own to be changed, any other to be looked at. */
export class HeroView extends HeroScreen {
  private stats: StatBoard | null = null;
  private isOwn = false;

  private get equipment() {
    return this.hero?.componentByName('EquComponent');
  }

  override onLoad() {
    super.onLoad();
    const { root, hero } = this;
    const isOwn = hero === Charactar.main;
    this.isOwn = isOwn;
    const user = UserSystem.share().hostUser();
    setText(root, 'star', user?.contentBy(User_base.name) ?? '');
    setText(root, 'lv', `${get('TID_LEVEL')}${hero?.propertyByName('lv') ?? 0}`);
    setText(root, 'level', format('TID_FRIEND_UPGRADE_2', user?.contentBy(User_base.castle_level) ?? 0));
    setText(root, 'labelCombotPower', String(hero?.propertyByName('combat_power') ?? 0));
    for (const control of CONTROLS) setActive(root, control, isOwn);
    const hat = seekNode('showDress', root)?.getComponent(Toggle);
    if (hat) hat.checked = !!this.equipment?.isHatVisible();
    for (const slot of SLOTS) this.fillSlot(slot);
    this.stats = new StatBoard(root, hero);
    setActive(root, 'petNode', LockSystem.share().checkOpenView('PetsCallView'));
  }

  override update(dt: number) {
    this.stats?.update(dt);
  }

  // What the hero wears

  private fillSlot(slot: number) {
    const { equipment } = this;
    const node = seekNode(`equ_${slot}`, this.root);
    if (!equipment || !node) return;
    const [item, grade, star] = equipment.displayInfoByIndex(slot - 1);
    showItem({ quality: node.child('quality')!, icon: node.child('icon')! }, { id: item });
    setText(node, 'lv', `Lv${grade}`);
    seekNode('lv_star', node)?.children.forEach((place, index) => {
      setActive(place, 'on', index < star);
    });
    const refined = UserSystem.share().hostUser()?.refinedItems[item];
    const level = equipment.mIsEquipRefined[slot - 1] ? Calculator.share().refiningLevel(item, refined) : 0;
    setText(node, 'refined', level ? `+${level}` : '');
    const isSuit = equipment.piecesWith(item) > 1;
    setActive(node, 'effect', isSuit);
    if (isSuit) node.getComponent(Animation)?.play('equipmentLight');
    const button = node.getComponent(Button);
    if (button) button.interactable = this.isOwn && !!item;
  }

  showItem(_: TouchEvent, slot: number) {
    const pos = seekNode(`equ_${slot}`, this.root);
    const item = this.equipment?.displayInfoByIndex(slot - 1)[0];
    if (pos && item) ViewMan.share().pushView('EquInfoView', { item, pos });
  }

  showHat({ checked }: Toggle) {
    const dress = this.whenDone(() => {
      const worn = this.figure?.componentByName('EquComponent');
      if (worn) this.equipment?.copyPropsTo(worn);
      for (const hero of [this.figure, Charactar.main]) hero?.componentByName('Avatar')?.updateDisplay();
      ViewMan.share().responseEvent({ type: game.evts.ROLE_UPDATE });
    });
    NetProtocol.share().showHat(checked, (_, reply) => dress(reply));
  }

  choosePet(_: TouchEvent, kind: number) {
    game.toast?.show(`TID_NO_PET_${kind}`);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    HeroView: HeroView;
  }
}
