import type { TestProject } from 'vitest/node';
import { buildResources } from '../tools/resources/build';
import { buildClient, type Client } from '../tools/serve';

declare module 'vitest' {
  interface ProvidedContext {
    client: Client;
  }
}

/** One build of the client for all browser tests, with the resources as they are now. */
export default async function setup({ provide }: TestProject) {
  await buildResources();
  provide('client', await buildClient());
}
