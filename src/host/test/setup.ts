// Node.js before 21 has no `navigator`, and the renderer asks for one when it is loaded.
globalThis.navigator ??= { userAgent: 'node' } as Navigator;
