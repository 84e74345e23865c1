import { host } from '../host/host';

/** Filled in by Vite for the client; the game server reads its environment. */
export const given: Readonly<Record<string, string | undefined>> = import.meta.env ?? globalThis.process?.env ?? {};

/** Settings of the build. What stands here is for local play; a real game gives its own and keeps them out of the code. */
export const settings = {
  /** The account host: zones, notices, payment orders. Ends in "/". Without a setting it is where the page comes from. */
  get originAddress() {
    return given.VITE_ORIGIN_ADDRESS ?? new URL('/', host.pageAddress()).href;
  },
  /** Payments and players count as real ones, not as tests. */
  isLive: given.VITE_LIVE === '1',
  /** The platform's customer service, without a slash at the end. */
  serviceAddress: given.VITE_SERVICE_ADDRESS,
  /** Who holds the rights and who publishes, as the first screen says it. */
  rights: given.VITE_RIGHTS,
  /** The numbers under which the game may be published, as one line too. */
  approvals: given.VITE_APPROVALS,
  /** Six digits, the same for every player who logs in by device. */
  devicePassword: given.VITE_DEVICE_PASSWORD ?? '100000',
  /** What the payment platform knows this build's products by, before their own endings. */
  productPrefix: given.VITE_PRODUCT_PREFIX,
  /** 32 hexadecimal digits that the socket's cipher key is made from. */
  socketKeySeed: given.VITE_SOCKET_KEY_SEED ?? '00112233445566778899aabbccddeeff',
};

/** A request without an answer has failed after so many milliseconds. */
export const REQUEST_TIMEOUT = 15_000;
