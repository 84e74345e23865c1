import { strFromU8, strToU8, unzlibSync, zlibSync } from 'fflate';
import { md5 } from 'js-md5';
import xxtea from 'xxtea-node';
import { settings } from './settings';

// Frames of the game socket: Base64 of XXTEA of zlib of JSON. The game server speaks the same.

const keyOf = (seed: string) => strToU8(md5(seed)).subarray(0, 16);
const cryptoKey = keyOf(settings.socketKeySeed);

export function encodeFrame(message: object, key = cryptoKey) {
  const bytes = xxtea.encrypt(zlibSync(strToU8(JSON.stringify(message))), key);
  let text = '';
  for (let at = 0; at < bytes.length; at += CHUNK) text += String.fromCharCode(...bytes.subarray(at, at + CHUNK));
  return btoa(text);
}
/** As many arguments as every engine takes. */
const CHUNK = 8192;

/** Plain JSON is understood too; null for what is neither. */
export function decodeFrame(frame: string, key = cryptoKey): unknown {
  try {
    return JSON.parse(decipher(frame, key) ?? frame);
  } catch {
    return null;
  }
}

function decipher(frame: string, key: Uint8Array) {
  try {
    const bytes = Uint8Array.from(atob(frame), (sign) => sign.charCodeAt(0));
    const plain = xxtea.decrypt(bytes, key);
    return plain && strFromU8(unzlibSync(plain));
  } catch {
    return null;
  }
}
