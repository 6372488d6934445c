import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { jsonError } from '../http/exchange';
import type { Route } from '../http/Route';

const weights = { Light: 300, Regular: 400, Medium: 500, DemiBold: 600, Bold: 700 };

const readFont = (alphabet: string, weight: number): Promise<Buffer> =>
  readFile(
    fileURLToPath(import.meta.resolve(`@fontsource/inter/files/inter-${alphabet}-${weight}-normal.woff2`)),
  );

const headers = { 'content-type': 'font/woff2', 'cache-control': 'max-age=86400' };

/**
 * The font has one file per alphabet and weight, but the page only links one per weight. The page's own links get the
 * Latin letters. These font faces, which the stand-ins add to the page, provide the Cyrillic ones.
 */
export const cyrillicFaces = Object.values(weights)
  .map(
    (weight) => `@font-face { font-family: QuillonSans; font-weight: ${weight}; font-display: fallback;
src: url(/static/fonts/cyrillic/${weight}.woff2); unicode-range: U+0301, U+0400-045F, U+0490-0491, U+04B0-04B1, U+2116 }`,
  )
  .join('\n');

export const fonts: Route[] = [
  {
    server: 'static',
    method: 'GET',
    path: /^\/static\/fonts\/QuillonSans\/TTF\/QuillonSans(\w+)\.ttf$/,
    async respond(_exchange, _world, [name = '']) {
      const weight = weights[name as keyof typeof weights];
      return weight ? { headers, body: await readFont('latin', weight) } : jsonError(404, 'no such font');
    },
  },
  {
    server: 'static',
    method: 'GET',
    path: /^\/static\/fonts\/cyrillic\/([3-7]00)\.woff2$/,
    respond: async (_exchange, _world, [weight]) => ({
      headers,
      body: await readFont('cyrillic', Number(weight)),
    }),
  },
];
