import { readFile } from 'node:fs/promises';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { fileURLToPath } from 'node:url';
import { build, createServer, type ViteDevServer } from 'vite';
import { kitPath, mapScript, type Pages, repository } from './Pages';

/** An app's page as its scripts expect it. */
const readPage = async (vite: ViteDevServer, app: string): Promise<string> =>
  vite.transformIndexHtml('/index.html', await readFile(new URL(`${app}/index.html`, repository), 'utf8'));

function startVite(app: string, base: string, server: Server, port: number): Promise<ViteDevServer> {
  const root = fileURLToPath(new URL(app, repository));
  return createServer({
    root,
    base,
    appType: 'custom',
    server: { middlewareMode: true, hmr: { server } },
    // Two servers with one cache would take each other's files away.
    cacheDir: fileURLToPath(new URL(`node_modules/.vite/${port}/${app}`, repository)),
  });
}

/** A classic script has no source form that a page could load: each request gets it built anew. */
async function buildMapScript(): Promise<string> {
  const root = fileURLToPath(new URL('apps/map-screen', repository));
  const results = await build({ root, logLevel: 'warn', build: { write: false, minify: false } });
  const [script] = [results].flat().flatMap((result) => ('output' in result ? result.output : []));
  if (script?.type !== 'chunk') throw new Error('The map screen was not built');
  return script.code;
}

/** Whether Vite has an answer; when not, nothing is sent yet. */
const serveBy = (vite: ViteDevServer, request: IncomingMessage, response: ServerResponse): Promise<boolean> =>
  new Promise((resolve, reject) => {
    response.once('close', () => resolve(true));
    vite.middlewares(request, response, (error: unknown) => (error ? reject(error) : resolve(false)));
  });

/** Everything from source, with changes shown at once. */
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
