import { buildResources } from './build';

process.exitCode = (await buildResources()).problems.length ? 1 : 0;
