/*
 * Serves what surrounds the calendar. The scripts that the page loads from outside are read from
 * the page folder, and links that leave the calendar end on one placeholder page, which shows the
 * address that was requested.
 */
import { readFile } from 'node:fs/promises';
import { escapeHtml, html, script } from '../http/exchange';
import type { Route } from '../http/Route';

const createScriptRoute = (path: string, file: string): Route => ({
  server: 'static',
  method: 'GET',
  path,
  // Reads the file on each request, so an edited script is served without a restart.
  respond: async () => script(await readFile(new URL(`../page/${file}`, import.meta.url))),
});

/** The portal around the client: the page's external scripts, and the pages outside the calendar that it links to. */
export const portal: Route[] = [
  createScriptRoute('/constants.js', 'constants.js'),
  createScriptRoute('/static-host/core-logger.js', 'core-logger.js'),
  createScriptRoute('/static-host/debug-console.js', 'debug-console.js'),
  createScriptRoute('/page-counter/counter.js', 'counter.js'),
  {
    server: 'portal',
    method: 'GET',
    path: /^\/(?:portal|web|old-touch|ecosystem|help|landing)\//,
    // The address is arbitrary text from the request, so it is escaped before it goes into the
    // HTML.
    respond: ({ url }) =>
      html(`<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Outside the calendar</title><body style="font: 17px sans-serif; padding: 16px">
<h1>Outside the calendar</h1><p>The client has led here:</p><code>${escapeHtml(url.pathname + url.search)}</code>
<p><a href="/">Back to the calendar</a>`),
  },
];
