import { host } from '../../host/host';
import { service } from '../service';
import { names } from '../tables/names';
import { readStored, store } from './stored';

/** What the device remembers for all its players. */
export interface Settings {
  userLanguage: string;
  /** 0 to 1. */
  music_volume: number;
  sound_volume: number;
  /** 1 or 0: visiting players, their pets, and chat that flies over the screen. */
  show_players: number;
  show_pets: number;
  show_chat_danmaku: number;
  /** Where the slider stands, 0 to 1. */
  ui_scale_progress: number;
  /** 1 while fights are fought without the player. */
  fight_auto: number;
  /** When a friend was last asked for help. */
  [checkHelpTime: `checkHelpTime${string}`]: number;
}

const KEYS = {
  ...names('userLanguage', 'checkHelpTime', 'music_volume', 'sound_volume', 'show_players', 'show_pets'),
  ...names('show_chat_danmaku', 'ui_scale_progress', 'fight_auto'),
};

interface Activity {
  cn?: string;
  ver?: number;
}
interface Notice {
  gs?: unknown;
  ver?: number;
}

/** Keeps the device's settings, the last zone and the last bulletins from one run to the next. */
export class LocalDataSystem {
  static readonly share = service(() => new LocalDataSystem());

  private readonly settings = readStored<Partial<Settings>>('setting.ptd');
  /** By language. */
  private readonly activities = readStored<Record<string, Activity>>('activity.ptd');
  private readonly notices = readStored<Record<string, Notice>>('notice.ptd');
  private lastServer = readStored<{ id?: number }>('last_server');

  getLocalDataType() {
    return KEYS;
  }

  get<K extends keyof Settings>(key: K): Settings[K] | undefined {
    return this.settings[key];
  }

  save<K extends keyof Settings>(key: K, value: Settings[K]) {
    Object.assign(this.settings, { [key]: value });
    store('setting.ptd', this.settings);
  }

  visibleVisitor() {
    return this.shows('show_players');
  }
  visiblePet() {
    return this.shows('show_pets');
  }
  visibleDanmaku() {
    return this.shows('show_chat_danmaku');
  }

  /** Off in the WeChat mini game until the player wants it. */
  private shows(key: 'show_players' | 'show_pets' | 'show_chat_danmaku') {
    return (this.get(key) ?? (host.facts.platform === 'wechat' ? 0 : 1)) === 1;
  }

  lastServerID() {
    return this.lastServer.id;
  }
  saveLastServerID(id: number) {
    this.lastServer = { id };
    store('last_server', this.lastServer);
  }

  /** When the friend was last asked for help; a time other than 0 is kept first. */
  gameHelpTime(friend?: number | string, time = 0) {
    if (!friend) return undefined;
    if (time) this.save(`checkHelpTime${friend}`, time);
    return this.get(`checkHelpTime${friend}`);
  }

  // The last bulletins, by language

  language() {
    return this.get('userLanguage') || 'en';
  }

  activityVersion() {
    return this.activities[this.language()]?.ver ?? 0;
  }
  /** The bulletin's text, after the new one was taken over. `saveActivity` keeps it for the next run. */
  activityShow(bulletin?: Activity) {
    this.activities[this.language()] ??= {};
    const kept = this.activities[this.language()] as Activity;
    if (bulletin?.cn) Object.assign(kept, { cn: bulletin.cn, ver: bulletin.ver });
    return kept.cn;
  }
  saveActivity() {
    store('activity.ptd', this.activities);
  }

  noticeVersion() {
    return this.notices[this.language()]?.ver ?? 0;
  }
  /** Keeps a notice that is newer than the last one. */
  notice(notice?: Notice): Notice {
    if (notice?.ver) {
      if (notice.ver > this.noticeVersion()) this.notices[this.language()] = { gs: notice.gs, ver: notice.ver };
      store('notice.ptd', this.notices);
    }
    return this.notices[this.language()] ?? {};
  }
}
