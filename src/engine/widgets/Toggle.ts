import type { Node } from '../node';
import type { TouchEvent } from '../touch';
import { Button } from './Button';
import { callHandlers, type Handler } from './handler';
import type { ToggleGroup } from './ToggleGroup';

/** On or off; each tap changes it. */
export class Toggle extends Button {
  static override readonly copied = [...Button.copied, 'checked', 'checkMark', 'group', 'checks'];

  /** Called with the toggle after every change by the player or by `check`. */
  checks: Handler[] = [];
  private isChecked = false;
  private mark: Node | null = null;
  private ownGroup: ToggleGroup | null = null;

  /** Setting it calls no handler; in a group the others go out. */
  get checked() {
    return this.isChecked;
  }
  set checked(value: boolean) {
    this.isChecked = value;
    this.showMark();
    if (!value) return;
    for (const other of this.ownGroup?.toggles ?? []) if (other !== this && other.checked) other.checked = false;
  }

  /** Shown while checked. */
  get checkMark() {
    return this.mark;
  }
  set checkMark(node: Node | null) {
    this.mark = node;
    this.showMark();
  }

  get group() {
    return this.ownGroup;
  }
  set group(group: ToggleGroup | null) {
    this.leave();
    this.ownGroup = group;
    group?.toggles.push(this);
    // A checked toggle that joins unchecks the others.
    this.checked = this.isChecked;
  }

  /** As if the player had tapped it to check it. The handlers are called even when it was checked already. */
  check() {
    this.checked = true;
    callHandlers(this.checks, this);
  }

  protected override clicked(event: TouchEvent) {
    const stays = this.isChecked && this.ownGroup && !this.ownGroup.allowNone;
    if (!stays) {
      this.checked = !this.isChecked;
      callHandlers(this.checks, this);
    }
    super.clicked(event);
  }

  override end() {
    super.end();
    this.leave();
  }

  private showMark() {
    if (this.mark) this.mark.active = this.isChecked;
  }

  private leave() {
    const toggles = this.ownGroup?.toggles;
    const index = toggles?.indexOf(this) ?? -1;
    if (index >= 0) toggles!.splice(index, 1);
  }
}
