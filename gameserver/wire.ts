import { md5 } from 'js-md5';
import type { HttpRequest } from '../src/host/host';
import { Code, refuse } from './codes';

export type Fields = Readonly<Record<string, unknown>>;

/** A request as the client meant it. */
export interface Asked {
  /** The command, or the path of a simple request. */
  name: string;
  version: number;
  message: Fields;
  session: string | null;
  /** The request's mark. A repeated request has the same one; older clients send none. */
  mark: string | undefined;
  /** This server as the client reaches it, without a slash at the end. */
  origin: string;
}

/** Commands are "lobby/name/version" with a signed form, simple requests a longer path with a query. */
export function readAddress(address: string) {
  const { origin, pathname, searchParams } = new URL(address);
  const path = pathname.replace(/^\/(lobby\/)?/, '');
  const [, name, version] = /^(\w+)\/(\d+)$/.exec(path) ?? [];
  return { origin, name: name ?? path, version: Number(version ?? 0), query: Object.fromEntries(searchParams) };
}

export function readRequest({ address, headers, body = '' }: HttpRequest): Asked {
  const { query, ...asked } = readAddress(address);
  if (!asked.version) return { ...asked, message: query, session: query.sn ?? null, mark: query.mark };
  if (headers?.sign !== md5(body)) refuse(Code.unreadable);
  const fields = new Map(body.split('&').map((pair) => [pair.slice(0, pair.indexOf('=')), pair]));
  const field = (name: string) => fields.get(name)?.slice(name.length + 1);
  return { ...asked, message: parse(field('msg')), session: field('sn') ?? null, mark: headers.mark };
}

/** What is no object has no fields. */
function parse(text = '{}'): Fields {
  try {
    return Object(JSON.parse(text));
  } catch {
    return refuse(Code.unreadable);
  }
}
