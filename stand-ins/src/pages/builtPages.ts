import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { mapScript, type Pages, repository } from './Pages';

const types: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.woff2': 'font/woff2',
};

const folder = new URL('dist/calendar/', repository);

/** Returns the built file for a path, or undefined if it doesn't exist or is outside the build folder. */
function findFile(pathname: string): URL | undefined {
  const isMapScript = pathname === mapScript;
  const file = isMapScript
    ? new URL('dist/map-screen/map-controller.js', repository)
    : new URL(`.${pathname}`, folder);
  return (isMapScript || file.href.startsWith(folder.href)) && existsSync(file) ? file : undefined;
}

const compress = promisify(gzip);

/** Serves the client from the output of `npm run build`. */
export function builtPages(): Pages {
  const compressed = new Map<string, Promise<Buffer>>();
  /** Compresses each file only once, like a real web server. This reduces the transferred bytes to a third. */
  const readCompressed = (file: URL): Promise<Buffer> => {
    const known = compressed.get(file.href) ?? readFile(file).then((content) => compress(content));
    compressed.set(file.href, known);
    return known;
  };
  const page = new URL('index.html', folder);
  return {
    async readClientPage() {
      if (!existsSync(page)) throw new Error('The client is not built yet: run "npm run build" first.');
      return readFile(page, 'utf8');
    },
    async serve(request, response) {
      const { pathname } = new URL(request.url ?? '/', 'http://localhost');
      const type = types[extname(pathname)];
      const file = findFile(pathname);
      if (!type || !file) return false;
      // File names under /static contain a hash of the content.
      const isLasting = pathname.startsWith('/static/');
      const isCompressed =
        isLasting &&
        /\.(js|css)$/.test(pathname) &&
        /\bgzip\b/.test(String(request.headers['accept-encoding']));
      const content = await (isCompressed ? readCompressed(file) : readFile(file));
      response.writeHead(200, {
        'content-type': type,
        'cache-control': isLasting ? 'max-age=31536000, immutable' : 'no-cache',
        ...(isCompressed && { 'content-encoding': 'gzip' }),
      });
      response.end(content);
      return true;
    },
    close: async () => {},
  };
}
