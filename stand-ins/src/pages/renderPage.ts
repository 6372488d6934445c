import { randomUUID } from 'node:crypto';
import { type Exchange, html, type RouteResponse } from '../http/exchange';
import { cyrillicFaces } from '../services/fonts';
import { createFirstVisitCookies } from '../services/session';

/** Host apps inject their bridge into a web view before the page's first script. In an iframe, this script does it. */
const bridgeScript = 'if (parent.hostApp) window.CalendarJsBridge = parent.hostApp.connect(window);';

/** Returns the client's page like a web server would: with processed includes and, if built, a security policy. */
export function renderPage(page: string, exchange: Exchange, isBuilt: boolean): RouteResponse {
  const requestId = randomUUID();
  const isFramed = exchange.headers['sec-fetch-dest'] === 'iframe';
  const body = page
    .replaceAll("<!--#echo var='request_id' -->", requestId)
    .replace('<head>', isFramed ? `<head><script nonce="${requestId}">${bridgeScript}</script>` : '<head>')
    .replace('</head>', `<style>${cyrillicFaces}</style></head>`);
  const policy = `script-src 'nonce-${requestId}' 'strict-dynamic'; object-src 'none'; base-uri 'none'`;
  return html(body, {
    headers: {
      'set-cookie': createFirstVisitCookies(exchange),
      'cache-control': 'no-store',
      ...(isBuilt && { 'content-security-policy': policy }),
    },
  });
}
