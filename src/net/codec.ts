import { strFromU8, strToU8, unzlibSync, zlibSync } from 'fflate';
import { md5 } from 'js-md5';
import xxtea from 'xxtea-node';
import { settings } from './settings';

// Frames of the game socket: Base64 of XXTEA of zlib of JSON. The game server speaks the same.

const cryptoKey = strToU8(md5(settings.socketKeySeed)).subarray(0, 16);

export function encodeFrame(message: object) {
  const bytes = xxtea.encrypt(zlibSync(strToU8(JSON.stringify(message))), cryptoKey);
  let text = '';
  for (let at = 0; at < bytes.length; at += CHUNK) text += String.fromCharCode(...bytes.subarray(at, at + CHUNK));
  return btoa(text);
}
/** As many arguments as every engine takes. */
const CHUNK = 8192;

/** Plain JSON is understood too; null for what is neither. */
export function decodeFrame(frame: string): unknown {
  try {
    return JSON.parse(decipher(frame) ?? frame);
  } catch {
    return null;
  }
}

function decipher(frame: string) {
  try {
    const bytes = Uint8Array.from(atob(frame), (sign) => sign.charCodeAt(0));
    const plain = xxtea.decrypt(bytes, cryptoKey);
    return plain && strFromU8(unzlibSync(plain));
  } catch {
    return null;
  }
}
