/** What one distribution channel's build is like. */
export interface ChannelRow {
  /** The client's version, as the server is told. */
  version: string;
  /** Fixes the language; empty follows the device. */
  language: string;
  /** Offers rewarded videos. */
  ad: boolean;
  /** The class that speaks to the host's platform. */
  wrapper: WrapperName;
  /** The picture shown at the start, below "splashs/"; empty for none. */
  splash: string;
  /** A page with notices. */
  notice?: string;
}

export type WrapperName =
  'ThirdWrapper' | 'LocalWrapper' | 'NativeWrapper' | 'KvoWrapper' | 'OppoWrapper' | 'VivoWrapper' | 'JudgeWrapper';

const lists = {
  /** A build without a platform, for browsers. */
  dev: { version: '1.1.16', language: 'zh', ad: true, wrapper: 'ThirdWrapper', splash: 'morpa' },
  /** Local play and tests: payments, videos and shares are played, not real. */
  local: { version: '1.1.16', language: 'zh', ad: true, wrapper: 'LocalWrapper', splash: 'morpa' },
  /** The native app. */
  apptest: {
    ...{ version: '1.1.17', language: 'zh', ad: true, wrapper: 'NativeWrapper', splash: 'morpa' },
    notice: 'https://notice.example.com/qq',
  },
  /** The WeChat mini-game. */
  '11186': { version: '1.1.18', language: 'zh', ad: true, wrapper: 'KvoWrapper', splash: '' },
  /** The OPPO quick game. */
  '11824': { version: '1.1.16', language: 'zh', ad: true, wrapper: 'OppoWrapper', splash: '' },
  /** The VIVO quick game. */
  vivo: { version: '1.1.10', language: 'zh', ad: false, wrapper: 'VivoWrapper', splash: '' },
  /** For reviewers, who type in an account. */
  judge: { version: '1.1.10', language: 'zh', ad: false, wrapper: 'JudgeWrapper', splash: 'morpa' },
} satisfies Record<string, ChannelRow>;

export type ChannelKey = keyof typeof lists;

/** The channels that the client is built for, and the one of this build. */
export const Channel: { readonly channel: ChannelKey; readonly lists: Readonly<Record<ChannelKey, ChannelRow>> } = {
  channel: (import.meta.env?.VITE_CHANNEL as ChannelKey | undefined) || 'dev',
  lists,
};
