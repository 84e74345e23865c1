/** The first of these words in a picture's name tells its atlas. */
const ATLASES: readonly (readonly [words: RegExp, atlas: string])[] = [
  [/item/, 'texture/item'],
  [/property_|skill|talent|message_|achieve_|castle_|store_gem_|^lock_/, 'texture/icon'],
  [/exch_/, 'texture/exchange'],
];

/** The atlas that holds a picture which code and layouts name without a path. */
export const atlasOf = (picture: string) => ATLASES.find(([words]) => words.test(picture))?.[1] ?? 'texture/texture2';
