/** The small functions that nearly every screen and service uses. */
export * from './bytes';
export * from './device';
export * from './load';
export * from './names';
export * from './nodes';
export * from './pictures';
export * from './random';
export * from './resources';
