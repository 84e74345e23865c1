/**
 * The language of all builds of the client. The oldest phones that the game supports have Chromium 83, since their web
 * view was never updated. Fields are set by simple assignments, since defining each of them is slow there.
 */
export const LANGUAGE = { target: 'es2020', assumptions: { setPublicClassFields: true } };

/**
 * The newest language that WeChat accepts, and that the first packing tools of OPPO and VIVO can read. The engines of
 * mini-games on Android also have no tables of languages, and so neither `Intl` nor `\p{…}` in regular expressions.
 */
export const MINI_GAME_LANGUAGE = { ...LANGUAGE, target: 'es2017' };

/** Functions that came after 2017. The first engines of quick games lack them in addition to those below. */
export const YOUNGER_FOR_MINI_GAMES: Readonly<Record<string, string>> = {
  Object: 'fromEntries',
  Promise: 'allSettled',
  'Array.prototype': 'flat flatMap',
  'String.prototype': 'matchAll trimEnd trimStart',
};

/**
 * Functions that today's browsers have and Chromium 83 lacks, by their owner. `src/host/language.ts` adds those that the
 * game needs, `check.ts` finds uses of the others in the built client, and the browser tests hide them. Those that
 * libraries use only when they exist are not listed.
 */
export const YOUNGER: Readonly<Record<string, string>> = {
  window: 'AggregateError FinalizationRegistry Iterator WeakRef reportError structuredClone',
  Object: 'groupBy hasOwn',
  Promise: 'any try withResolvers',
  RegExp: 'escape',
  Map: 'groupBy',
  Array: 'fromAsync',
  'Array.prototype': 'at findLast findLastIndex toReversed toSorted toSpliced with',
  'Uint8Array.prototype.__proto__': 'at findLast findLastIndex toReversed toSorted with',
  'Uint8Array.prototype': 'toBase64 toHex',
  'Iterator.prototype': 'drop every filter find flatMap forEach map reduce some take toArray',
  'String.prototype': 'at isWellFormed replaceAll toWellFormed',
  'Set.prototype': 'difference intersection isDisjointFrom isSubsetOf isSupersetOf symmetricDifference union',
  'Map.prototype': 'getOrInsert getOrInsertComputed',
  AbortSignal: 'abort any timeout',
  Response: 'json',
  URL: 'canParse parse',
  'Response.prototype': 'bytes',
  'Crypto.prototype': 'randomUUID',
  'Element.prototype': 'checkVisibility getAnimations getHTML moveBefore replaceChildren',
  'CanvasRenderingContext2D.prototype': 'createConicGradient reset roundRect',
};

/** The same for styles. `gap` is only missing in flex boxes. */
export const YOUNGER_STYLES =
  'accentColor appearance aspectRatio gap inset insetBlock insetInline rotate scale textWrap translate';
