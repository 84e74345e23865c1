import { settings } from './settings';

export interface Transfer {
  /** The address of what the player sees meanwhile. */
  picture: string;
  /** The mini program's id. */
  app: string;
  channel: string;
}

/** Where a link hands the player over to. Anybody can write such a link, so it leads to known places alone. */
export function transferOf(query: Readonly<Record<string, string>> = {}): Transfer | null {
  const { img = '', wxid = '', channel = '' } = query;
  if (!img.startsWith('https://') || !wxid || !settings.transferApps.split(',').includes(wxid)) return null;
  return { picture: img, app: wxid, channel: /^[\w-]+$/.test(channel) ? channel : '' };
}
