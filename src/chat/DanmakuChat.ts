import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { accountService } from '../core/service';
import { ViewMan } from '../core/views/ViewMan';
import { loadPrefab } from '../core/zorv';
import { instantiate } from '../engine';
import type { ChatContent } from '../net/records';
import type { DanmakuLayer } from './DanmakuLayer';

/** Above the scene, and below all screens. */
const Z = 950;

/** Louder lines fly over the sky, unless the player does not want them. */
export class DanmakuChat {
  static readonly share = accountService(
    () => new DanmakuChat(),
    (chat) => chat.destroy(),
  );

  private layer: DanmakuLayer | null = null;
  /** Lines that came while the layer was loading. */
  private early: ChatContent[] = [];

  push(line: ChatContent) {
    if (!this.isEnable()) return;
    if (this.layer?.valid) return this.layer.push(line);
    this.early.push(line);
    if (this.early.length === 1) this.load(this.early);
  }

  private load(early: readonly ChatContent[]) {
    loadPrefab('widget/DanmakuLayer', 3, (prefab) => {
      // Otherwise the player has switched the lines off meanwhile.
      if (this.early !== early) return;
      this.early = [];
      const node = prefab && ViewMan.share().layer()?.addChild(instantiate(prefab), Z);
      this.layer = node?.getComponent<DanmakuLayer>('DanmakuLayer') ?? null;
      for (const line of early) this.layer?.push(line);
    });
  }

  /** Switches the flying lines on or off. Those in the sky go at once. */
  enable(flag: boolean) {
    LocalDataSystem.share().save('show_chat_danmaku', flag ? 1 : 0);
    if (!flag) this.destroy();
  }
  /** On every platform lines fly until the player switches them off. */
  isEnable() {
    const settings = LocalDataSystem.share();
    if (settings.get('show_chat_danmaku') === undefined) settings.save('show_chat_danmaku', 1);
    return settings.visibleDanmaku();
  }

  destroy() {
    this.early = [];
    this.layer?.node.destroy();
    this.layer = null;
  }
}
