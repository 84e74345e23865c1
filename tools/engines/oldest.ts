/**
 * Phones whose web view was never renewed have Chromium 83, and what runs there runs on every phone that the game is made
 * for. All builds of the client are written in this language. Fields are set as a constructor would set them: to define
 * each one costs such a phone dearly.
 */
export const LANGUAGE = { target: 'es2020', assumptions: { setPublicClassFields: true } };

/**
 * What today's browsers know and Chromium 83 does not, by whose it is. `src/host/language.ts` adds what the game needs of
 * it; `check.ts` finds what is still missing in the built client, and the browser tests hide it from the game. Left out is
 * what the libraries ask for and can do without.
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

/** The same for styles. In a flex box `gap` is younger too. */
export const YOUNGER_STYLES =
  'accentColor appearance aspectRatio gap inset insetBlock insetInline rotate scale textWrap translate';
