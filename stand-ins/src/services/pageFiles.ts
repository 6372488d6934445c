import { readFile } from 'node:fs/promises';
import { script, style } from '../http/exchange';
import type { Route } from '../http/Route';

/** Reads a file of a stand-in that runs in the browser. */
export const readPageFile = (file: string): Promise<string> =>
  readFile(new URL(`../${file}`, import.meta.url), 'utf8');

/** Routes for the style sheet and the scripts of such a stand-in. Scripts are compiled on request. */
export const pageFiles = (name: 'host' | 'map'): Route[] => [
  {
    server: name,
    method: 'GET',
    path: `/${name}/${name}.css`,
    respond: async () => style(await readPageFile(`${name}/${name}.css`)),
  },
  {
    server: name,
    method: 'GET',
    path: new RegExp(`^/${name}/(\\w+)(?:\\.js)?$`),
    async respond(_exchange, _world, [file = '']) {
      const { transformWithOxc } = await import('vite');
      return script((await transformWithOxc(await readPageFile(`${name}/${file}.ts`), `${file}.ts`)).code);
    },
  },
];
