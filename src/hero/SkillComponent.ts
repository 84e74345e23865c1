import { Skill } from '../battle/Skill';
import type { HeroRecord } from '../net/records';
import { LearningComponent } from './LearningComponent';

declare module './CharactarComponent' {
  interface CharactarComponents {
    SkillComponent: SkillComponent;
  }
}

const LAST_LEVEL = Skill[0]!.maxlv;

/** A hero's skills in fights: five to learn, and the plain blow and shot that everyone has. */
export class SkillComponent extends LearningComponent {
  protected override readonly keys = ['s', 'ss'] as const;
  protected override readonly table = Skill;
  protected override readonly inborn = [
    { id: 6, va: 1 },
    { id: 7, va: 1 },
  ];

  protected override begin(record: Partial<HeroRecord>) {
    super.begin({ ...record, ss: record.ss?.map(({ id, va }) => ({ id, va: Math.min(va, LAST_LEVEL) })) ?? [] });
  }
}
