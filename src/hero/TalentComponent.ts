import { LearningComponent } from './LearningComponent';
import { Talent } from './Talent';

declare module './CharactarComponent' {
  interface CharactarComponents {
    TalentComponent: TalentComponent;
  }
}

/** A hero's talents, which work by chance in fights. */
export class TalentComponent extends LearningComponent {
  protected override readonly keys = ['t', 'ts'] as const;
  protected override readonly table = Talent;
}
