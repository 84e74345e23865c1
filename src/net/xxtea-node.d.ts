declare module 'xxtea-node' {
  const xxtea: {
    encrypt(data: Uint8Array, key: Uint8Array): Uint8Array;
    /** Null when the data was not made with this key. */
    decrypt(data: Uint8Array, key: Uint8Array): Uint8Array | null;
  };
  export default xxtea;
}
