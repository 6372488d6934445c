import { readFile } from 'node:fs/promises';
import { escapeHtml, html, plain, refuse, script, style } from '../http/exchange';
import type { Route } from '../http/Route';

const read = (file: string): Promise<string> => readFile(new URL(`../host/${file}`, import.meta.url), 'utf8');

/** The host app: a page that shows the client in a frame and stands on the other side of its bridge. */
export const host: Route[] = [
  {
    server: 'host',
    method: 'GET',
    path: '/host/',
    answer: async (_exchange, { backend }) =>
      html((await read('index.html')).replace('%EMAIL%', escapeHtml(backend.userEmail))),
  },
  {
    server: 'host',
    method: 'GET',
    path: '/host/host.css',
    answer: async () => style(await read('host.css')),
  },
  {
    server: 'host',
    method: 'GET',
    path: /^\/host\/(\w+)(?:\.js)?$/,
    async answer(_exchange, _world, [name = '']) {
      const { transformWithOxc } = await import('vite');
      return script((await transformWithOxc(await read(`${name}.ts`), `${name}.ts`)).code);
    },
  },
  {
    server: 'host',
    method: 'POST',
    path: '/host/token',
    answer({ url: { searchParams } }, { tokens }) {
      const scheme = searchParams.get('scheme');
      if (scheme !== 'Bearer' && scheme !== 'KonvoToken') return refuse(400, 'no such token');
      return plain(tokens.issue(scheme, ['calls.api', 'quillon.api.contacts_smart', 'userinfo']));
    },
  },
];
