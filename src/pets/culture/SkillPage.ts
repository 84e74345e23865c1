/*
 * Lists the skills of the chosen pet and sends the request to raise one. Drawing fills the list,
 * and each row works out from the pet's record whether its skill is known, how far it has come and
 * what the next level costs. A tap on a row's button arrives in raise, which finds the skill by
 * the tag that the row was given when shown. The same skillObstacles answers for the red dot and
 * for the message about what is missing.
 */
import { EffectSystem } from '../../battle/EffectSystem';
import { PetSkills } from '../../companion/PetSkills';
import { FastEntryType } from '../../core/tables/Enum';
import { format, get } from '../../core/texts/LocalizeService';
import { game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import type { ListView } from '../../core/widgets/ListView';
import { awaitPicture, loadSpriteFrameAtlas } from '../../core/zorv';
import { Utils } from '../../core/zorv/Utils';
import { Component, type Label, type Node, type RichText, type TouchEvent } from '../../engine';
import { NetProtocol } from '../../net/NetProtocol';
import type { PetRecord } from '../../net/records';
import { dataBy } from '../PetBase';
import { PetGrade } from '../PetGrade';
import { PetMan } from '../PetMan';
import { lastLevelOf, PetSkillLv } from '../PetSkillLv';
import type { PetSkillUnlock } from '../Pets';
import { skillCost, skillLevel, skillObstacles } from '../rules';
import { PetPage, type RaiseButton, say } from './PetPage';
import { gradeSuffix } from './PetPanel';

/** A flash on what has been raised. */
const RAISED = 39;

/** The numbers that the texts name, with the value for skills without one. */
const NUMBERS = { odds: 100, mult: 0, add: 0, darution: 0 };

/** What a skill does at a level. */
const describe = (skill: number, level: number) =>
  Object.entries(NUMBERS).reduce(
    (words, [name, none]) =>
      words.replace(`<${name}>`, String(PetSkills.rows[skill]?.[name as keyof typeof NUMBERS]?.[level - 1] ?? none)),
    get(`PET_SKILL_${skill}_DESC`),
  );

/** A grade in words, as it stands behind a pet's name. */
const gradeText = (gd: number) => get('TID_PET_Q') + get(`TID_PET_GD_COLOR_${PetGrade[gd]?.grade}`) + gradeSuffix(gd);

/** One skill of a pet. */
export class SkillRow extends Component {
  icon!: { picture: Node; name: Label; desc: RichText; gold: Node; cost: Label; locked: { node: Node; lock: Label } };
  btnDone!: RaiseButton;

  show(pet: PetRecord, { id, grade }: PetSkillUnlock) {
    const { picture, name, desc, gold, cost, locked } = this.icon;
    // A skill that unlocks at grade 5 is locked for a pet with gd 4 and known from 5 on.
    const isKnown = pet.gd >= grade;
    const level = skillLevel(pet.sk, id);
    const isLast = level >= lastLevelOf(id);
    // Rows may be filled again with another skill, so the id travels on the node, where raise
    // reads it.
    this.node.tag = id;
    loadSpriteFrameAtlas('texture/PetSkill', String(id), awaitPicture(picture));
    picture.opacity = isKnown ? 255 : 130;
    name.text = `${get(`PET_SKILL_${id}`)}${isKnown ? (isLast ? 'MAX' : `LV.${level}`) : ''}`;
    // Levels count from 1 but the values in the table from 0, so level 3 reads entry 2. A skill
    // without such a value gets the default from NUMBERS, for example 100 for the odds.
    desc.text = isKnown ? describe(id, level) : get(`PET_SKILL_${id}_DESC_NONE`);
    gold.active = cost.node.active = isKnown && !isLast;
    // Written even while hidden, so skillCost has to cope with a locked skill and with one at its
    // last level.
    cost.text = Utils.share().formatnumberthousands(skillCost(pet, id));
    locked.node.active = !isKnown;
    locked.lock.text = format('TID_PET_SKILL_LOCK', gradeText(grade));
    this.btnDone.node.active = isKnown;
    const means = PetMan.share().means();
    // There is no red dot when the price would take all of the gold.
    this.btnDone.red.active = !skillObstacles(pet, means, id).length && means.gold > skillCost(pet, id);
  }
}

/** Practises what the pet can do. */
export class SkillPage extends PetPage {
  scrollView!: ListView;
  skill!: SkillRow;

  /**
   * The id of the pet that the list was built for; 0 before the first draw.
   */
  private kind = 0;

  /**
   * For the same pet the list is only refilled; another pet has other skills, so the list is built
   * anew. The row callback reads this.pet and not the argument, because a later refill runs the
   * old callback and would otherwise show the record from when the list was built.
   */
  protected draw(pet: PetRecord) {
    if (this.kind === pet.id) return this.scrollView.refill();
    this.kind = pet.id;
    this.scrollView.show(dataBy(pet.id)?.skills ?? [], this.skill, (row, skill) => {
      if (this.pet) row.show(this.pet, skill);
    });
  }

  raise({ currentTarget }: TouchEvent) {
    // The button must be a direct child of the row, or the tag read here would not be the skill's
    // id.
    const row = currentTarget.parent!;
    const skill = row.tag;
    this.ask(
      (pet) => skillObstacles(pet, PetMan.share().means(), skill).slice(0, 1),
      {
        last: say('PET_SKILL_MAX'),
        'pet level': () => {
          // The pet level named in the message comes from the table row of the skill's present
          // level, with 1 when there is no such row.
          const { plv = 1 } = PetSkillLv[skillLevel(this.pet?.sk, skill)] ?? {};
          game.toast?.show(format('PET_SKILL_LIMIT', plv));
        },
        gold: () => {
          game.toast?.show('TID_LACK_GOLD');
          ViewMan.share().pushView('FastEntryView', { id: FastEntryType.gold });
        },
      },
      ({ id }, answered) => NetProtocol.share().petSkillUp(id, skill, answered),
      () => EffectSystem.share().allocSfx(row.getComponent(SkillRow)!.icon.picture, { x: 0, y: 0 }, RAISED),
    );
  }
}
