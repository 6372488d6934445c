import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { html, script } from '../http/exchange';
import type { Route } from '../http/Route';
import { repository } from '../pages/Pages';
import { pageFiles, readPageFile } from './pageFiles';

/** Returns the path of the geospatial library. Must be the copy whose digest is built into the map screen. */
const geoLibrary = (): string =>
  createRequire(new URL('apps/map-screen/package.json', repository))
    .resolve('@turf/turf/package.json')
    .replace(/package\.json$/, 'turf.min.js');

/** The page of a simulated native app: shows a map, and receives the map screen's messages. */
export const map: Route[] = [
  {
    server: 'map',
    method: 'GET',
    path: '/map/',
    respond: async () => html(await readPageFile('map/index.html')),
  },
  {
    server: 'map',
    method: 'GET',
    path: '/map/turf.min.js',
    respond: async () => script(await readFile(geoLibrary())),
  },
  ...pageFiles('map'),
];
