/*
 * Turns HTTP requests into calls on the world's FileCloud and their results into JSON. API routes
 * are built by operation, which checks the token, passes on the path and translates errors;
 * thumbnails and public pages need no token. The files and the licence flag live in the world, so
 * what one route changes, the next request sees.
 */
import { CloudError } from '../FileCloud';
import { escapeHtml, html, json, jsonError, type RouteResponse } from '../http/exchange';
import type { Route } from '../http/Route';
import type { World } from '../World';
import { hueOf, tile } from './pictures';

const api = '/cloud-api/api/v1';

/** Creates a route of the API, which requires a token. `path` is the path in the cloud, such as "/folder/file". */
const operation = (
  method: Route['method'],
  address: string,
  run: (world: World, path: string, size: number) => unknown,
): Route => ({
  server: 'cloud',
  method,
  path: new RegExp(`^${api}${address}$`),
  isUpload: method === 'PUT',
  // An address without a group, such as /user/info, leaves the path empty. The callback then gets
  // "/", as it does when the root folder is listed.
  respond({ headers, size }, world, [path = '']): RouteResponse {
    // The 403 is part of the body, and no HTTP status is passed for it.
    if (!world.tokens.allowsHeader(headers.authorization)) return json({ status: 403, body: 'token' });
    try {
      return json(run(world, `/${path}`, size));
    } catch (error) {
      // Only the cloud's own errors become answers with their code, such as CONDITION/NAMETOOLONG.
      // Anything else is rethrown, so that a programming error doesn't look like a refusal.
      if (error instanceof CloudError) return jsonError(error.status, error.message);
      throw error;
    }
  },
});

const page = (title: string, text: string): RouteResponse =>
  html(`<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title><body style="font: 17px sans-serif; padding: 16px">
<h1>${escapeHtml(title)}</h1><p>${escapeHtml(text)}`);

/** The file cloud: its API, its thumbnails, and its public pages. */
export const cloud: Route[] = [
  operation('GET', '/private/list/(.*)', ({ cloud }, path) => cloud.list(path)),
  operation('POST', '/private/mkdir/(.+)', ({ cloud }, path) => cloud.createFolder(path)),
  operation('PUT', '/private/create/(.+)', ({ cloud }, path, size) => cloud.createFile(path, size)),
  operation('POST', '/private/share/(.+)', ({ cloud }, path) => cloud.publish(path)),
  operation('POST', '/private/delete/(.+)', ({ cloud }, path) => cloud.remove(path)),
  operation('GET', '/user/info', ({ cloud, backend, origin }) => ({
    email: backend.userEmail,
    agreed_la: cloud.hasLicense,
    upload_url: `${origin}${api}/private/create`,
    upload_limit: cloud.freeSpace,
  })),
  operation('POST', '/user/agree-la', ({ cloud }) => {
    // Until this is set, creating folders and files fails with CONDITION/BLOCKED.
    cloud.hasLicense = true;
    return {};
  }),
  {
    server: 'cloud',
    method: 'GET',
    path: /^\/cloud-thumbs\/thumb\/xw12\/(.+)$/,
    // The label is what follows the last dot: "docs/film.mp4" shows "mp4". The hue comes from the
    // whole path, so a file keeps its colour until it is moved or renamed.
    respond: (_exchange, { cloud }, [path = '']) =>
      cloud.has(`/${path}`)
        ? tile(path.split('.').at(-1) ?? '', hueOf(path))
        : jsonError(404, 'no such file'),
  },
  {
    server: 'cloud',
    method: 'GET',
    path: '/cloud/LA',
    respond: () => page('Licence agreement', 'Whoever accepts it gets a storage of 8 GB.'),
  },
  {
    server: 'cloud',
    method: 'GET',
    path: /^\/cloud\/public\//,
    // Looks the file up by the whole path of the request, which URL keeps percent-encoded.
    respond({ url }, { cloud }) {
      const file = cloud.findPublished(url.pathname);
      if (!file) return jsonError(404, 'nothing is published here');
      return page(file.name, `A file of ${file.size} bytes. Its content is not kept here.`);
    },
  },
];
