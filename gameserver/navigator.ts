// Node.js before 21 has no `navigator`, and what the server shares with the client asks for one when it is loaded.
globalThis.navigator ??= { userAgent: 'node' } as Navigator;
