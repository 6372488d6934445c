import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';
import { type Pages, repository } from './Pages';

const types: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.woff2': 'font/woff2',
};

/** The client as `npm run build` has left it. */
export function builtPages(): Pages {
  const folder = new URL('dist/calendar/', repository);
  const page = new URL('index.html', folder);
  return {
    async readClientPage() {
      if (!existsSync(page)) throw new Error('The client is not built yet: run "npm run build" first.');
      return readFile(page, 'utf8');
    },
    async serve(request, response) {
      const { pathname } = new URL(request.url ?? '/', 'http://localhost');
      const type = types[extname(pathname)];
      const file = new URL(`.${pathname}`, folder);
      if (!type || !file.href.startsWith(folder.href) || !existsSync(file)) return false;
      // Names under /static hold a hash of their content.
      const caching = pathname.startsWith('/static/') ? 'max-age=31536000, immutable' : 'no-cache';
      response.writeHead(200, { 'content-type': type, 'cache-control': caching });
      response.end(await readFile(file));
      return true;
    },
    close: async () => {},
  };
}
