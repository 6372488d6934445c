// The portal's service worker, reduced to what pages with the push library need.
const protocol = 'quillon-sw-box';
const version = '1.0.0';

/** In ms. How long to wait for a page that supports a push action. */
const PATIENCE = 500;

/** The latest configuration message of a page. */
let config;
let entries = [];
/** Callbacks for when a page supports an action, by response token. */
const waiting = new Map();

const log = (...data) => entries.push({ ts: Date.now(), from: `worker@${version}`, level: 'log', data });

const send = (client, type, email, fields) =>
  client.postMessage(JSON.stringify({ protocol, type, email, ...fields }));

const handlers = {
  config(message) {
    config = message;
    log('configured for', message.emails);
  },
  'request-info': ({ email }, page) => send(page, 'info', email, { version }),
  'request-log-entries': ({ email }, page) => send(page, 'log-entries', email, { entries }),
  'clear-logs'() {
    entries = [];
  },
  'push-action-response'({ responseToken, support }, page) {
    if (support) waiting.get(responseToken)?.(page);
  },
};

self.addEventListener('install', () => self.skipWaiting());
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));

self.addEventListener('message', ({ data, source }) => {
  const message = JSON.parse(data);
  if (message.protocol === protocol) handlers[message.type]?.(message, source);
});

/** The first page that supports an action, if any does. */
async function findPage(email, pushType, action) {
  const responseToken = String(Math.random());
  const pages = await self.clients.matchAll({ type: 'window', includeUncontrolled: true });
  const found = new Promise((resolve) => {
    waiting.set(responseToken, resolve);
    setTimeout(resolve, PATIENCE);
  });
  for (const page of pages) send(page, 'push-action-request', email, { pushType, action, responseToken });
  const page = await found;
  waiting.delete(responseToken);
  return page;
}

/** A push is {"email", "pushType", "action", "pushContext", "title"}; developer tools can send one. */
async function receivePush({
  email = config?.emails[0],
  pushType = 'mail',
  action = 'open',
  pushContext = {},
  title,
}) {
  log('push', pushType, action);
  const page = await findPage(email, pushType, action);
  if (page) send(page, 'push-action', email, { pushType, action, pushContext });
  else await self.registration.showNotification(title ?? 'A push without a page');
}

self.addEventListener('push', (event) => event.waitUntil(receivePush(event.data?.json() ?? {})));
