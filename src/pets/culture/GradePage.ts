import { format, get } from '../../core/texts/LocalizeService';
import { game } from '../../core/views/game';
import { cheer } from '../../core/widgets/burst';
import type { Animation, Label } from '../../engine';
import { NetProtocol } from '../../net/NetProtocol';
import type { PetRecord } from '../../net/records';
import { nameByPet, valuesByGradeProperty } from '../PetBase';
import { LAST_PET_GRADE, PetGrade } from '../PetGrade';
import { PetMan } from '../PetMan';
import { gradeObstacles } from '../rules';
import { type PetHead, showHead } from '../showPet';
import { PetPage, type RaiseButton, say } from './PetPage';

/** Raises the pet's grade for a copy of it, so that each of its levels adds more. */
export class GradePage extends PetPage {
  /** The eight values in display order. */
  before!: { v: Label[] };
  after!: { v: Label[] };
  tenBe!: { pet: PetHead; name: Label; num: Label };
  castle!: Label;
  btnDone!: RaiseButton;
  qualitySpine!: Animation;

  protected draw(pet: PetRecord) {
    const { pet: head, name, num } = this.tenBe;
    const means = PetMan.share().means();
    const isLast = pet.gd >= LAST_PET_GRADE;
    const now = valuesByGradeProperty(pet.id, pet.gd);
    const next = valuesByGradeProperty(pet.id, pet.gd + 1);
    for (const [index, value] of now.entries()) {
      this.before.v[index]!.text = value.toFixed(2);
      this.after.v[index]!.text = isLast ? '----' : next[index]!.toFixed(2);
    }
    showHead(head, pet);
    name.text = get(nameByPet(pet.id));
    num.text = `${pet.nm}/1`;
    const level = PetGrade[pet.gd]?.ca ?? 0;
    this.castle.node.active = !isLast && means.level < level;
    this.castle.text = format('TID_PET_GD_CASTLE', level);
    this.btnDone.red.active = !gradeObstacles(pet, means).length;
  }

  raise() {
    this.ask(
      (pet) => gradeObstacles(pet, PetMan.share().means()),
      {
        last: say('TID_PET_PET_MAX'),
        copies: say('TID_PET_PET_LESS'),
        level: say('TID_PET_GD_CASTLE_LESS'),
      },
      ({ id }, answered) => NetProtocol.share().petUpGrade(id, answered),
      () => {
        game.toast?.show('TID_PET_UP_DONE');
        this.qualitySpine.play('upPin');
        for (const label of this.before.v) cheer(label.node);
      },
    );
  }
}
