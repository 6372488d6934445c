import { readFile } from 'node:fs/promises';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { fileURLToPath } from 'node:url';
import { build, createServer, type ViteDevServer } from 'vite';
import { kitPath, mapScript, type Pages, repository } from './Pages';

/** Returns an app's page, transformed by Vite. */
const readPage = async (vite: ViteDevServer, app: string): Promise<string> =>
  vite.transformIndexHtml('/index.html', await readFile(new URL(`${app}/index.html`, repository), 'utf8'));

function startVite(app: string, base: string, server: Server, port: number): Promise<ViteDevServer> {
  const root = fileURLToPath(new URL(app, repository));
  return createServer({
    root,
    base,
    appType: 'custom',
    server: { middlewareMode: true, hmr: { server } },
    // One cache per server, because servers with a shared cache delete each other's files.
    cacheDir: fileURLToPath(new URL(`node_modules/.vite/${port}/${app}`, repository)),
  });
}

/** Builds the map script on each request, because a page can't load a classic script from source. */
async function buildMapScript(): Promise<string> {
  const root = fileURLToPath(new URL('apps/map-screen', repository));
  const results = await build({ root, logLevel: 'warn', build: { write: false, minify: false } });
  const [script] = [results].flat().flatMap((result) => ('output' in result ? result.output : []));
  if (script?.type !== 'chunk') throw new Error('The map screen was not built');
  return script.code;
}

/** Lets Vite handle a request. Resolves with false if it didn't, in which case nothing has been sent yet. */
const serveBy = (vite: ViteDevServer, request: IncomingMessage, response: ServerResponse): Promise<boolean> =>
  new Promise((resolve, reject) => {
    response.once('close', () => resolve(true));
    vite.middlewares(request, response, (error: unknown) => (error ? reject(error) : resolve(false)));
  });

/** Serves everything from source. Changes are visible immediately. */
export async function developmentPages(server: Server, port: number): Promise<Pages> {
  const client = await startVite('apps/calendar', '/', server, port);
  let kit: Promise<ViteDevServer> | undefined;

  const serveKit = async (request: IncomingMessage, response: ServerResponse): Promise<boolean> => {
    kit ??= startVite('apps/kit', kitPath, server, port);
    const vite = await kit;
    if (request.url?.split('?')[0] !== kitPath) return serveBy(vite, request, response);
    const page = await readPage(vite, 'apps/kit');
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' });
    response.end(page);
    return true;
  };

  return {
    readClientPage: () => readPage(client, 'apps/calendar'),
    async serve(request, response) {
      if (request.url === mapScript) {
        response.writeHead(200, { 'content-type': 'text/javascript; charset=utf-8' });
        response.end(await buildMapScript());
        return true;
      }
      return request.url?.startsWith(kitPath)
        ? serveKit(request, response)
        : serveBy(client, request, response);
    },
    async close() {
      await Promise.all([client.close(), kit?.then((vite) => vite.close())]);
    },
  };
}
