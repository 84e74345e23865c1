import { accountService } from '../core/service';
import { User_base } from '../core/tables/User_base';
import { host } from '../host/host';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';

type Times = Readonly<Record<string, number>>;

function read(item: string): Times {
  try {
    return { ...JSON.parse(host.storage.get(item) ?? '{}') };
  } catch {
    return {};
  }
}

/** When the player has last been on a screen. The device keeps it, for each account apart. */
export class Visits {
  static readonly share = accountService(() => new Visits());

  private item = '';
  private times: Times = {};

  note(view: string) {
    this.times = { ...this.own(), [view]: Network.time() };
    host.storage.set(this.item, JSON.stringify(this.times));
  }
  /** 0 for never. */
  last(view: string) {
    return this.own()[view] ?? 0;
  }

  /** The first screens ask before anybody has logged in. */
  private own() {
    const item = `visits${UserSystem.share().hostUser()?.contentBy(User_base.id) ?? 0}`;
    if (item !== this.item) Object.assign(this, { item, times: read(item) });
    return this.times;
  }
}
