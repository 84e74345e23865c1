import { browserHost } from '../../src/host/browser';

const host = browserHost();
export type TestedHost = typeof host;
Object.assign(window, { host });
