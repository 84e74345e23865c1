/** The small functions that nearly every screen and service uses. */
export * from './zorv/device';
export * from './zorv/names';
export * from './zorv/nodes';
export * from './zorv/pictures';
export * from './zorv/random';
export * from './zorv/resources';
