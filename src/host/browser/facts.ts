import type { HostFacts } from '../host';

/** In order: many browsers also name those that they descend from. */
const BROWSERS = [
  ['wechat', /MicroMessenger\/([\d.]+)/],
  ['edge', /Edge?\/([\d.]+)/],
  ['firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['safari', /Version\/([\d.]+).*Safari/],
] as const;

export function readFacts({ userAgent, language, maxTouchPoints }: Navigator): HostFacts {
  const [browserType, version] = BROWSERS.find(([, pattern]) => pattern.test(userAgent)) ?? ['unknown', /$^/];
  // A tablet of that maker calls itself a desktop computer, but for its touch screen.
  const ios = /iPhone|iPad|iPod/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1);
  return {
    native: false,
    platform: 'browser',
    os: ios ? 'ios' : /Android/.test(userAgent) ? 'android' : 'other',
    language: language.split('-')[0]?.toLowerCase() ?? '',
    browserType,
    browserVersion: version.exec(userAgent)?.[1] ?? '',
  };
}
