import { AudioSystem } from '../core/device/AudioSystem';
import { getTimeStamp } from '../core/texts/TimeFormat';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { Label, RichText, ScrollView } from '../engine';
import type { NoticeRecord } from '../net/operations/account';

/** The notices, one after the other. */
export class NoticeView extends Screen<readonly NoticeRecord[]> {
  heading!: Label;
  time!: Label;
  label!: RichText;
  scrollView!: ScrollView;
  /** The notice that is shown, and those after it. */
  private notices: readonly NoticeRecord[] = [];

  override start() {
    this.notices = this.data;
    this.show();
  }

  private show() {
    const [notice] = this.notices;
    if (!notice) return ViewMan.share().popView(this.node);
    this.heading.text = notice.tl;
    this.time.text = getTimeStamp(notice.ct);
    this.label.text = notice.cn;
    this.scrollView.scrollToTop();
  }

  /** Goes on to the next notice, or closes after the last. */
  quit() {
    this.notices = this.notices.slice(1);
    AudioSystem.share().play(this.notices.length ? 'fanye' : 'close_view');
    this.show();
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    NoticeView: readonly NoticeRecord[];
  }
}
