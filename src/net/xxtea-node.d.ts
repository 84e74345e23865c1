declare module 'xxtea-node' {
  export function encrypt(data: Uint8Array, key: Uint8Array): Uint8Array;
  /** Null when the data was not made with this key. */
  export function decrypt(data: Uint8Array, key: Uint8Array): Uint8Array | null;
}
