import { buildResources } from './build';

process.exitCode = (await buildResources()) ? 1 : 0;
