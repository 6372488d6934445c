/*
 * Runs the host's page around the client: it turns the page's URL into launch parameters and
 * switches, creates the `HostApp`, and opens the client at the path in the hash. `HostApp` holds
 * the state and calls `draw` after each change it reports, which rebuilds the bar and brings the
 * iframes in line with `hostApp.views`. The controls work the other way, sending host events or
 * setting switches that `HostApp` reads when a message arrives.
 */
import { hostEvents } from './events';
import { HostApp, type HostMessage } from './HostApp';
import { WebView } from './WebView';

const byId = (id: string) => document.getElementById(id)!;

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  fields: Partial<HTMLElementTagNameMap[Tag]>,
  ...children: (Node | string)[]
): HTMLElementTagNameMap[Tag] {
  const created = Object.assign(document.createElement(tag), fields);
  created.append(...children);
  return created;
}

const button = (text: string, onclick: () => void) => element('button', { type: 'button', onclick }, text);

/** Reads the client's launch parameters and the host's switches from this page's URL. */
function readLaunch() {
  const launch = new URLSearchParams(window.location.search);
  // Removes the parameter as well, because `HostApp` copies what is left in `launch` to the
  // client's address. `?silent=tokens,login` gives `['tokens', 'login']`.
  const take = (name: string): string[] => {
    const names = launch.get(name)?.split(',') ?? [];
    launch.delete(name);
    return names;
  };
  const silent = take('silent');
  const failing = take('failing');
  const missing = take('missing');
  const defaults = {
    source: 'superapp',
    theme: 'light',
    mp: 'android',
    email: document.body.dataset.email ?? '',
  };
  for (const [name, value] of Object.entries(defaults)) {
    if (!launch.has(name)) launch.set(name, value);
  }
  return { launch, silent, failing, missing };
}

const { launch, silent, failing, missing } = readLaunch();
/**
 * `HostApp` keeps this same `launch` object and changes it, for example when a theme is sent, so
 * views opened later get the new values.
 */
const hostApp = new HostApp(launch, draw);
Object.assign(window, { hostApp });

function drawBar(): void {
  const top = hostApp.views.at(-1);
  const bar = byId('bar');
  // Undefined for a page outside the client, which is kept as a URL string. The bar then offers
  // only a close button.
  const view = top instanceof WebView ? top : undefined;
  bar.className = view?.isLoading ? 'loading' : '';
  // Until the client reports a route, all of these are undefined, so the tabs and the route's
  // buttons stay hidden.
  const [, title, needCalendarToolbar, needBottomBar, showBackButton] = view?.route ?? [];
  byId('tabs').hidden = !needBottomBar;
  const date = new Date(view?.shownDate ?? Date.now());
  // A null title means that the date is shown. An empty title is kept.
  const shownTitle = title ?? date.toLocaleDateString('ru', { day: 'numeric', month: 'long' });
  bar.replaceChildren(
    ...(needCalendarToolbar ? [button('☰', () => hostApp.send('ToggleSidebar'))] : []),
    ...(showBackButton ? [button('‹', () => hostApp.send('BackPressed'))] : []),
    ...(view ? [] : [button('✕', () => hostApp.closeTop())]),
    element('strong', {}, view ? shownTitle : 'Портал'),
    ...(needCalendarToolbar
      ? [
          button('Список', () => hostApp.send('OpenAgendaView', Date.now())),
          button('День', () => hostApp.send('OpenDayView', Date.now())),
        ]
      : []),
  );
}

let isDrawingViews = false;

/** Never moves an iframe in the document, because that would reload it. */
function drawViews(): void {
  // Clients still send messages while their iframe is being removed, which calls this function again.
  if (isDrawingViews) return;
  isDrawingViews = true;
  const parent = byId('views');
  hostApp.views.forEach((view, index) => {
    const shown = parent.children[index];
    if (view instanceof WebView ? shown === view.frame : shown?.textContent === view) return;
    // From the first difference on, everything is removed and appended anew. With A and C in the
    // document and views A and B, A stays loaded, C goes and B is added.
    while (parent.children.length > index) parent.lastElementChild?.remove();
    parent.append(view instanceof WebView ? view.frame : element('p', {}, view));
  });
  // Closing the top view causes no difference above, so the surplus elements are removed here.
  while (parent.children.length > hostApp.views.length) parent.lastElementChild?.remove();
  isDrawingViews = false;
}

function draw(message?: HostMessage): void {
  drawBar();
  drawViews();
  byId('notice').textContent = hostApp.notice;
  if (!message) return;
  const { name, args, at } = message;
  // `JSON.stringify` returns undefined for an undefined argument, hence the `?.`. Long arguments
  // are cut to 300 characters.
  const texts = args.map((arg) => JSON.stringify(arg)?.slice(0, 300));
  const line = `${new Date(at).toLocaleTimeString('ru')} ${name} ${texts.join(', ')}`;
  byId('messages').prepend(element('li', { className: name === 'SendLog' ? 'log' : '' }, line));
}

/** Draws a checkbox for each switch, and turns on the `chosen` ones. */
function drawSwitches(id: string, switches: Record<string, boolean>, chosen: string[]): void {
  for (const name of Object.keys(switches)) {
    // Changes the object that `HostApp` itself reads, so a switch works without a reload. Names in
    // the URL that match no switch are ignored.
    switches[name] = chosen.includes(name);
    const box = element('input', { type: 'checkbox', checked: switches[name] });
    box.onchange = () => {
      switches[name] = box.checked;
    };
    byId(id).append(element('label', {}, box, ` ${name} `));
  }
}

function drawControls(): void {
  byId('calendar-tab').onclick = () => hostApp.send('TabPressed');
  byId('with-log').onchange = () => byId('messages').classList.toggle('with-log');

  for (const source of ['superapp', 'webview', 'konvo']) {
    for (const theme of ['light', 'dark']) {
      // A link with only a query replaces the current one and drops the hash, so the switches
      // return to off and the client starts at `/`.
      byId('launches').append(
        element('a', { href: `?source=${source}&theme=${theme}` }, `${source}, ${theme}`),
      );
    }
  }

  drawSwitches('silences', hostApp.silent, silent);
  drawSwitches('failures', hostApp.failing, failing);
  drawSwitches('gaps', hostApp.missing, missing);

  for (const [event, payloadOf] of Object.entries(hostEvents)) {
    // The example is computed once, when the form is drawn, so dates stay at the time the page was
    // loaded. Events without a payload get an empty field, which is sent as undefined.
    const input = element('input', { value: JSON.stringify(payloadOf()) ?? '' });
    input.setAttribute('aria-label', `${event} payload`);
    const form = element('form', {}, element('button', {}, event), input);
    form.onsubmit = (submit) => {
      submit.preventDefault();
      // The field holds JSON, so a theme needs its quotes: `"dark"`. Invalid JSON throws here and
      // nothing is sent.
      const payload = input.value ? JSON.parse(input.value) : undefined;
      if (event === 'SetTheme') byId('phone').className = payload;
      hostApp.send(event, payload);
    };
    byId('events').append(form);
  }
}

// Has to come before `open`, so that the switches from the URL already apply to the client's first
// messages and token.
drawControls();
byId('phone').className = launch.get('theme') ?? '';
// The hash is the client's path to open, such as "#/inbox".
await hostApp.open(window.location.hash.slice(1) || '/');
