import { AssistSystem } from '../../assist/AssistSystem';
import { PetActions } from '../../companion/PetActions';
import { format, get } from '../../core/texts/LocalizeService';
import { burst, cheer } from '../../core/widgets/burst';
import { Utils } from '../../core/zorv/Utils';
import { type Animation, Component, type Label, type Node, type ProgressBar, type Skeleton } from '../../engine';
import type { PetRecord } from '../../net/records';
import { loadDisplay } from '../figure';
import { dataBy, powerByPet, valuesByPet } from '../PetBase';
import { LAST_PET_GRADE, PetGrade } from '../PetGrade';
import { LAST_PET_LEVEL, PetLv } from '../PetLv';
import { PetMan } from '../PetMan';
import { properties } from '../Pets';
import { showGrowth, showName, showStars } from '../showPet';
import { roll } from './roll';

const SCALE = 1.3;

const short = (value: number) => Utils.share().formatnumberthousands(value, true);
const powerText = (power: number) => format('PET_POWER', power);

/** What screens write behind a pet's name. */
export function gradeSuffix(gd: number) {
  const { glv = 0 } = PetGrade[gd] ?? {};
  return gd >= LAST_PET_GRADE ? 'MAX' : glv ? `+${glv}` : '';
}

/** The chosen pet, alive, and all that can be said of it. */
export class PetPanel extends Component {
  burst!: Node;
  /** Where the pet stands. */
  icon!: Node;
  lvUpSpine!: Animation;
  pet!: { gd: Node; name: Label; s: Node[]; tp: Label; lv: Label; p: ProgressBar; exp: Label; pow: Label };
  /** "v10" to "v17": the properties by their ids. */
  v!: Label[];

  private shown: { id: number; lv: number; power: number; values: number[] } | null = null;
  private figure: Skeleton | null = null;

  show(pet: PetRecord) {
    const { gd, name, s, tp, lv, p, exp, pow } = this.pet;
    const before = this.shown?.id === pet.id ? this.shown : null;
    const now = { id: pet.id, lv: pet.lv, power: powerByPet(pet), values: this.valuesOf(pet) };
    this.shown = now;
    const isLast = pet.lv >= LAST_PET_LEVEL;
    const need = PetLv[pet.lv]?.exp ?? 1;
    tp.text = get(`TID_PET_TPYE_${dataBy(pet.id)?.tp}`);
    showGrowth(gd, pet.id);
    showName(name, pet, gradeSuffix(pet.gd));
    showStars(s, pet.star);
    lv.text = isLast ? get('TID_PET_LV_MAX') : `${get('TID_LEVEL')}${pet.lv}`;
    exp.text = isLast ? 'MAX' : `${pet.exp}/${need}`;
    p.progress = isLast ? 1 : Number((pet.exp / need).toFixed(2));
    roll(pow, before?.power, now.power, powerText);
    for (const [index, label] of this.v.entries()) roll(label, before?.values[index], now.values[index]!, short);
    if (!before) this.fetch(pet.id);
    else if (before.lv !== pet.lv) this.lvUpSpine.play('combatEffectivenessUp');
  }

  /** The pet's values in the order of the labels. For a pet beside the hero the assist slots of its type are added. */
  private valuesOf(pet: PetRecord) {
    const values = valuesByPet(pet);
    const pets = PetMan.share();
    const isEquipped = [pets.groundPet(), pets.flyPet()].includes(pet.id);
    const added = isEquipped ? AssistSystem.share().add(dataBy(pet.id)!.tp) : null;
    return properties.map(({ id }) => Math.floor(values[id] + (added?.[id] ?? 0)));
  }

  private fetch(id: number) {
    this.icon.destroyAllChildren();
    this.figure = null;
    const isWanted = () => this.awake && this.shown?.id === id;
    loadDisplay(id, this.icon, SCALE, isWanted, (figure) => {
      this.figure = figure;
    });
  }

  /** The pet jumps for joy. */
  cheerUp() {
    cheer(this.icon);
    this.figure?.setAnimation(0, PetActions.win, false);
    this.figure?.addAnimation(0, PetActions.idle, true);
  }

  /** The pet was raised. */
  rejoice() {
    burst(this.burst);
    this.cheerUp();
  }
}
