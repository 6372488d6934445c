/*
 * Removes `dist` and builds both apps in turn; a module importing this waits for that.
 */
import { rm } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { build } from 'vite';

const root = fileURLToPath(new URL('..', import.meta.url));

// `force` tolerates a missing `dist`.
await rm(`${root}dist`, { recursive: true, force: true });
for (const app of ['calendar', 'map-screen']) {
  await build({ configFile: `${root}apps/${app}/vite.config.ts` });
}
