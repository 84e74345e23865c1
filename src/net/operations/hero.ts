import type { Id } from '../../core/tables/Id';
import { busy, command, endsBusy, question } from '../operation';
import { type ATTRIBUTES, heroRecord, otherUserHero } from '../records';
import { none, reply, statusAndReply } from '../shapes';

export type AttributePoints = Partial<Record<(typeof ATTRIBUTES)[number], number>>;

export const hero = {
  /** The player's hero, or that of the given user. */
  infoByHero: question('hero_info', statusAndReply(heroRecord), undefined, (i?: Id) => (i ? { i } : null)),
  /** Visitors for the home scene. */
  infoByHeroes: question('rand_hero_info', statusAndReply({ r: [heroRecord] })),
  otherUser: question('get_base_and_hero', statusAndReply(otherUserHero), (i: Id) => ({ i })),
  showHat: command('hero_fashion', statusAndReply(), (show: boolean) => ({ hs: show ? 1 : 0 })),
  assignByPorperty: busy(command('hero_assign_prop', reply(), (pr: AttributePoints) => ({ op: 0, pr }))),
  resetPorperty: endsBusy(command('hero_assign_prop', reply(), () => ({ op: 1 }))),
  assignBySkill: busy(command('hero_assign_skill_talent', reply(), (id: number, va: number) => ({ tp: 1, id, va }))),
  assignByTalent: busy(command('hero_assign_skill_talent', reply(), (id: number, va: number) => ({ tp: 2, id, va }))),
  resetSkill: busy(command('hero_reset_skill_or_talent', reply(), () => ({ tp: 1 }))),
  resetTalent: busy(command('hero_reset_skill_or_talent', reply(), () => ({ tp: 2 }))),
  uploadHeroPower: command('up_hero_fight', none, (ft: number) => ({ ft })),
};
