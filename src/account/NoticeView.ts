import { AudioSystem } from '../core/device/AudioSystem';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { getTimeStamp } from '../core/texts/TimeFormat';
import { type ViewComponent, ViewMan } from '../core/views/ViewMan';
import { Component, type Label, type RichText, type ScrollView } from '../engine';
import type { NoticeRecord } from '../net/operations/account';

/** The bulletins, one after the other. */
export class NoticeView extends Component implements ViewComponent<readonly NoticeRecord[]> {
  titleLabel!: Label;
  time!: Label;
  text!: RichText;
  scroll!: ScrollView;
  private all: readonly NoticeRecord[] = [];
  /** Those that are still to be read. */
  private notices = this.all;

  setViewPreData(notices: readonly NoticeRecord[]) {
    this.all = notices;
    this.notices = notices;
  }

  override start() {
    this.show();
  }

  private show() {
    const [notice] = this.notices;
    if (!notice) return ViewMan.share().popView(this.node);
    this.titleLabel.text = notice.tl;
    this.time.text = getTimeStamp(notice.ct);
    this.text.text = notice.cn;
    this.scroll.scrollToTop();
  }

  /** To the next one. */
  quit() {
    this.notices = this.notices.slice(1);
    AudioSystem.share().play(this.notices.length ? 'fanye' : 'close_view');
    if (!this.notices.length)
      LocalDataSystem.share().notice({ gs: this.all, ver: Math.max(...this.all.map(({ ct }) => ct)) });
    this.show();
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    NoticeView: readonly NoticeRecord[];
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    NoticeView: NoticeView;
  }
}
