/** Filled in by Vite for the client; the tools read their environment. */
const given: Readonly<Record<string, string | undefined>> = import.meta.env ?? globalThis.process?.env ?? {};

export const settings = {
  /** The host on which updates are published, without a slash at the end. */
  updateAddress: given.VITE_UPDATE_ADDRESS ?? 'https://localhost:8092',
  /** For test servers: lets updates come without encryption. */
  plainHttp: given.VITE_UPDATE_PLAIN_HTTP === '1',
};
