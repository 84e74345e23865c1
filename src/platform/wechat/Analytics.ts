import { host } from '../../host/host';
import { REQUEST_TIMEOUT } from '../../net/settings';

type Data = Readonly<Record<string, unknown>>;

/** Sends what players do to the statistics. Without an address nothing is sent. */
export class Analytics {
  private player: string | null = null;

  constructor(
    private readonly project: string,
    private readonly address: string,
  ) {}

  identify(player: string | null) {
    this.player = player;
  }
  track(name: string, data: Data = {}) {
    this.send({ type: 'track', name, data });
  }
  /** `once`: keeps values that are known already. */
  setUser(data: Data, once = false) {
    this.send({ type: once ? 'user_set_once' : 'user_set', data });
  }

  private send(event: Data) {
    const { project, player, address } = this;
    if (!address) return;
    const body = JSON.stringify({ project, player, time: host.now(), ...event });
    const headers = { 'content-type': 'application/json' };
    host.http({ method: 'POST', address, headers, body, timeout: REQUEST_TIMEOUT }, () => {});
  }
}
