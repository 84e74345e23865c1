import { host } from '../host/host';

/** Filled in by Vite for the client; the game server reads its environment. */
export const given: Readonly<Record<string, string | undefined>> = import.meta.env ?? globalThis.process?.env ?? {};

/** Settings of the build. The defaults here are for local play; a real build sets its own in its environment. */
export const settings = {
  /** The account host: zones, notices, payment orders. Ends in "/". By default it is the host of the page. */
  get originAddress() {
    return given.VITE_ORIGIN_ADDRESS ?? new URL('/', host.pageAddress()).href;
  },
  /** Payments and players count as real ones, not as tests. */
  isLive: given.VITE_LIVE === '1',
  /** The platform's customer service, without a slash at the end. */
  serviceAddress: given.VITE_SERVICE_ADDRESS,
  /** The line about rights and publisher on the first screen. */
  rights: given.VITE_RIGHTS,
  /** The line with the numbers of the approvals on the first screen. */
  approvals: given.VITE_APPROVALS,
  /** Six digits, the same for every player who logs in by device. */
  devicePassword: given.VITE_DEVICE_PASSWORD ?? '100000',
  /** The common beginning of this build's product names at the payment platform. */
  productPrefix: given.VITE_PRODUCT_PREFIX,
  /** 32 hexadecimal digits that the socket's cipher key is made from. */
  socketKeySeed: given.VITE_SOCKET_KEY_SEED ?? '00112233445566778899aabbccddeeff',
};

/** A request without an answer has failed after so many milliseconds. */
export const REQUEST_TIMEOUT = 15_000;
