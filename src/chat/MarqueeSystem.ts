import { service } from '../core/service';
import { fillPlaces, MARK } from '../core/texts/fillPlaces';
import { get } from '../core/texts/LocalizeService';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { seekNode } from '../core/zorv';
import { Align, asWritten, call, type Node, type RichText, runAction, sequence, tween } from '../engine';
import type { MarqueeRecord } from '../net/records';

/** What the second value of a template stands for. */
const NAMED: Readonly<Record<number, string>> = { 2: 'TID_STAGE_TYPE_', 3: 'TID_ITEM_' };

/** Announcements that can wait; beyond that the last ones are dropped. */
const MOST = 49;
/** Half the width of the banner's window. */
const HALF = 220;
/** Units of its own width in a second. */
const SPEED = 50;

/** From the screen's upper edge: below the home screen's bar, or right at the edge above an open popup. */
const TOP = 276;
const EDGE = 16;

/** What an announcement says. Names in it are no markup. */
export function contentOfMessage({ tp, ps, cn }: Pick<MarqueeRecord, 'tp' | 'ps' | 'cn'>) {
  const key = `TID_MARQUEE_CONTENT_${tp}`;
  const template = get(key);
  if (template === key) return cn;
  const values = ps.map((value, index) => {
    const family = index === 1 && NAMED[tp];
    return family ? get(`${family}${value}`) : asWritten(String(value));
  });
  return fillPlaces(template, MARK.announcement, values) || cn;
}

function keepClear(banner: Node) {
  const align = banner.getComponent(Align);
  const views = ViewMan.share();
  // A screen that fills the window hides the home screen.
  const isHome = views.activedView('HomeView')?.hidden === false;
  const hasPopup = views.layer()?.children.some(({ active, z }) => active && z >= ZIndex.Secondary);
  const top = isHome && hasPopup ? EDGE : TOP;
  if (!align || align.top === top) return;
  align.top = top;
  align.apply();
}

/** The server's announcements run through the banner at the top, one after the other. */
export class MarqueeSystem {
  static readonly share = service(() => new MarqueeSystem());

  private queue: MarqueeRecord[] = [];

  addMarquee(record?: MarqueeRecord) {
    if (!record) return;
    const isFirst = !this.queue.length;
    this.queue = [...this.queue, { ...record }].sort((a, b) => a.so - b.so).slice(0, MOST);
    if (isFirst) this.refresh();
  }

  /** Runs the first one once more, or goes on to the next. */
  refresh() {
    while (this.queue[0] && !(this.queue[0].co > 0)) this.queue.shift();
    const banner = seekNode('PreloadView.MarqueeNode');
    if (!banner) return;
    const [record] = this.queue;
    banner.active = !!record;
    if (record) {
      record.co--;
      this.run(banner, contentOfMessage(record));
    }
  }

  private run(banner: Node, words: string) {
    const text = seekNode('cut.richText', banner)!.getComponent<RichText>('RichText')!;
    const { node } = text;
    text.text = words;
    node.x = HALF;
    runAction(
      node,
      sequence(
        tween(node.width / SPEED, () => (progress) => {
          node.x = HALF - progress * (2 * HALF + node.width);
          keepClear(banner);
        }),
        call(() => this.refresh()),
      ),
    );
  }
}
