import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { fileURLToPath } from 'node:url';
import { build, createServer, type ViteDevServer } from 'vite';
import { mapScript, type Pages, repository, sideApps } from './Pages';

const pageOf = (app: string): URL => new URL(`${app}/index.html`, repository);

/** The addresses of the side pages that exist. */
export const sidePages = (): string[] =>
  Object.entries(sideApps).flatMap(([path, app]) => (existsSync(pageOf(app)) ? [path] : []));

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
  const started = new Map<string, Promise<ViteDevServer>>();

  const serveSideApp = async (
    base: string,
    app: string,
    request: IncomingMessage,
    response: ServerResponse,
  ) => {
    const start = started.get(base) ?? startVite(app, base, server, port);
    started.set(base, start);
    const vite = await start;
    if (request.url?.split('?')[0] !== base) return serveBy(vite, request, response);
    const page = await vite.transformIndexHtml('/index.html', await readFile(pageOf(app), 'utf8'));
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' });
    response.end(page);
    return true;
  };

  return {
    readClientPage: async () =>
      client.transformIndexHtml('/index.html', await readFile(pageOf('apps/calendar'), 'utf8')),
    async serve(request, response) {
      if (request.url === mapScript) {
        response.writeHead(200, { 'content-type': 'text/javascript; charset=utf-8' });
        response.end(await buildMapScript());
        return true;
      }
      for (const [base, app] of Object.entries(sideApps)) {
        if (request.url?.startsWith(base) && existsSync(pageOf(app))) {
          return serveSideApp(base, app, request, response);
        }
      }
      return serveBy(client, request, response);
    },
    async close() {
      const servers = [client, ...(await Promise.all(started.values()))];
      await Promise.all(servers.map((vite) => vite.close()));
    },
  };
}
