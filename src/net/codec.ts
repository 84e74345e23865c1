import { strFromU8, strToU8, unzlibSync, zlibSync } from 'fflate';
import { md5 } from 'js-md5';
import xxtea from 'xxtea-node';
import { fromBase64, toBase64 } from './base64';
import { parseJson, writeJson } from './json';
import { settings } from './settings';

// Frames of the game socket: Base64 of XXTEA of zlib of JSON. The game server speaks the same.

const cryptoKey = strToU8(md5(settings.socketKeySeed)).subarray(0, 16);

export function encodeFrame(message: object) {
  return toBase64(xxtea.encrypt(zlibSync(strToU8(writeJson(message))), cryptoKey));
}

/** Reads plain JSON too; null for anything else. */
export function decodeFrame(frame: string): unknown {
  try {
    return parseJson(decipher(frame) ?? frame);
  } catch {
    return null;
  }
}

function decipher(frame: string) {
  try {
    const bytes = fromBase64(frame);
    const plain = bytes && xxtea.decrypt(bytes, cryptoKey);
    return plain && strFromU8(unzlibSync(plain));
  } catch {
    return null;
  }
}
