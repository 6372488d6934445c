/** `npm run bench`: measures what users wait for on a slow phone, in a Chromium with a quarter of the CPU speed. */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import { type CDPSession, chromium, type Page, type Request } from 'playwright';
import { startStandIns } from '../stand-ins/src/index';
import './build';
import { findChromium } from './chromium.mjs';
import { openWithoutInspector } from './openWithoutInspector';

const RUNS = 5;
const SLOWDOWN = 4;
const PHONE = { viewport: { width: 375, height: 812 }, hasTouch: true, isMobile: true, locale: 'ru-RU' };
/** Delay of event responses, so that their work doesn't count as part of a start from the cache or a swipe. In ms. */
const RESPONSE_DELAY = 900;
/** How long a page stays open after its first event, so that the response is cached and the cache saved. In ms. */
const SETTLE_TIME = RESPONSE_DELAY + 2500;
/** Network latency of a phone. In ms. */
const LATENCY = 150;
/** A GIF with one pixel, whose bytes can be sent as text. */
const PICTURE = 'GIF89a\x01\0\x01\0\0\0\0,\0\0\0\0\x01\0\x01\0\0\x02\x02D\x01\0;';

const server = await startStandIns({ mode: 'built', port: 0 });

const median = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function steer(request: 'answer' | 'reset', body: object): Promise<void> {
  const { ok, status } = await fetch(`${server.origin}/__stand-ins/${request}`, {
    method: 'POST',
    body: JSON.stringify(body),
  });
  if (!ok) throw new Error(`The stand-ins responded to "${request}" with status ${status}.`);
}

async function useWorld(set: 'default' | 'busy'): Promise<void> {
  await steer('reset', { set });
  await steer('answer', { operation: 'FetchEvents', delay: RESPONSE_DELAY, times: 1_000_000 });
}

/** Runs in the page. Marks when its first event is in the DOM, and when the frame with it has been painted. */
const markFirstRow = () => {
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector('[data-test-id^="zebra-"], [data-test-id^="agenda-fullday-event-"]')) return;
    observer.disconnect();
    performance.mark('row-made');
    requestAnimationFrame(() => setTimeout(() => performance.mark('row-seen')));
  }).observe(document, { childList: true, subtree: true });
};

interface Phone {
  page: Page;
  devtools: CDPSession;
}

/**
 * Runs a visit in its own browser process, as in a host app. Chromium only reuses compiled code in this case, and only
 * with a profile on disk: it saves the code on the second visit and uses it from the third one on.
 */
async function visit<T>(profile: string, measure: (phone: Phone) => Promise<T>): Promise<T> {
  const context = await chromium.launchPersistentContext(profile, {
    ...PHONE,
    executablePath: findChromium(),
  });
  try {
    await context.addInitScript(markFirstRow);
    const page = context.pages()[0] ?? (await context.newPage());
    const devtools = await context.newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    // Measures the time of the page's own thread, so that other programs on this machine don't count.
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
    return await measure({ page, devtools });
  } finally {
    await context.close();
  }
}

async function withProfile<T>(use: (profile: string) => Promise<T>): Promise<T> {
  const profile = await mkdtemp(join(tmpdir(), 'bench-'));
  try {
    return await use(profile);
  } finally {
    await rm(profile, { recursive: true, force: true, maxRetries: 5 });
  }
}

interface TraceEvent {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  /** Start and duration in microseconds, on the thread's own clock. */
  tts: number;
  tdur: number;
}

// The shortest events have no thread times and are ignored.
const isScript = ({ name, ph, tdur }: TraceEvent): boolean =>
  ph === 'X' &&
  tdur > 0 &&
  /^(EvaluateScript|FunctionCall|v8\.(evaluateModule|compile)|RunMicrotasks|EventDispatch|TimerFire|XHR)/.test(
    name,
  );

/** Returns how long scripts ran on the page's main thread until its first event was in the DOM. In ms. */
function sumScript(events: TraceEvent[]): number {
  const end = events.find(({ name }) => name === 'row-made');
  if (!end) throw new Error('The trace does not contain the first event.');
  let total = 0;
  let countedUntil = 0;
  const scripts = events.filter((event) => isScript(event) && event.pid === end.pid && event.tid === end.tid);
  for (const { tts, tdur } of scripts.sort((a, b) => a.tts - b.tts)) {
    const stop = Math.min(tts + tdur, end.tts);
    if (stop <= countedUntil) continue;
    total += stop - Math.max(tts, countedUntil);
    countedUntil = stop;
  }
  return total / 1000;
}

interface Opening {
  script: number;
  /** From opening the page until the first event can be seen, in ms. */
  firstEventTime: number;
}

/** Returns the client's URL as a host opens it, which contains the user's e-mail. */
async function getHostedAddress(): Promise<string> {
  const page = await fetch(server.origin, { headers: { accept: 'text/html' } });
  const cookie = page.headers
    .getSetCookie()
    .map((text) => text.split(';')[0])
    .join('; ');
  const response = await fetch(`${server.origin}/graphql?query={user{email}}`, { headers: { cookie } });
  const { data } = (await response.json()) as { data: { user: { email: string } } };
  return `${server.origin}/?source=superapp&email=${encodeURIComponent(data.user.email)}`;
}

async function open({ page, devtools }: Phone): Promise<Opening> {
  const events: TraceEvent[] = [];
  devtools.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as TraceEvent[])));
  await devtools.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['devtools.timeline', 'blink.user_timing'] },
  });
  await page.goto(await getHostedAddress());
  await page.waitForFunction(() => performance.getEntriesByName('row-seen').length > 0);
  const complete = new Promise((resolve) => devtools.once('Tracing.tracingComplete', resolve));
  await devtools.send('Tracing.end');
  await complete;
  const firstEventTime = await page.evaluate(
    () => performance.getEntriesByName('row-seen')[0]?.startTime ?? 0,
  );
  await sleep(SETTLE_TIME);
  return { script: sumScript(events), firstEventTime };
}

async function measureOpening(): Promise<{ first: Opening; third: Opening }> {
  await useWorld('default');
  const visits: Opening[][] = [[], [], []];
  for (let run = 0; run < RUNS; run++) {
    await withProfile(async (profile) => {
      for (const openings of visits) openings.push(await visit(profile, open));
    });
  }
  const [first, , third] = visits.map((openings) => ({
    script: median(openings.map(({ script }) => script)),
    firstEventTime: median(openings.map(({ firstEventTime }) => firstEventTime)),
  })) as [Opening, Opening, Opening];
  return { first, third };
}

/** Runs in the page. Adds a host's bridge, without which the client would first have to request the user. */
const connectHost = () => {
  window.CalendarJsBridge = { HandleAuthError() {} };
};

/** Runs in the page. Writes the time when its first event was painted to the page's title. */
const reportFirstRow = (rest: number) => {
  new PerformanceObserver((list) => {
    const [row] = list.getEntriesByName('row-seen');
    if (row) setTimeout(() => Object.assign(document, { title: `result: ${row.startTime}` }), rest);
  }).observe({ type: 'mark' });
};

/** Measures the time from opening the page to its first visible event, without an inspector, as on a phone. In ms. */
async function measureFirstEvent(visits: number, latency = 0): Promise<number> {
  // Without latency, only the phone's stored data should count, so `useWorld` delays the response.
  if (latency) await steer('reset', { set: 'default' });
  else await useWorld('default');
  // Real avatars aren't SVGs like those of the stand-ins, five of which would delay the first frame.
  await steer('answer', { path: '/avatars/pic', status: 200, body: PICTURE, times: 1_000_000 });
  const script = `(${connectHost})(); (${markFirstRow})(); (${reportFirstRow})(${SETTLE_TIME});`;
  const opening = { url: await getHostedAddress(), script, slowdown: SLOWDOWN, latency };
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    await withProfile(async (profile) => {
      for (let count = 1; count < visits; count++) await openWithoutInspector(profile, opening);
      times.push(await openWithoutInspector(profile, opening));
    });
  }
  return median(times);
}

/** Measures the compressed size of all scripts requested before the page's first event is in the DOM. In KB. */
async function measureFirstScript(): Promise<number> {
  await steer('reset', { set: 'default' });
  const addresses = await withProfile((profile) =>
    visit(profile, async ({ page }) => {
      const requests: Request[] = [];
      page.on('requestfinished', (request) => requests.push(request));
      await page.goto(server.origin);
      await page.waitForFunction(() => performance.getEntriesByName('row-seen').length > 0);
      const end = await page.evaluate(
        () => performance.timeOrigin + performance.getEntriesByName('row-made')[0]!.startTime,
      );
      return requests
        .filter((request) => request.resourceType() === 'script' && request.timing().startTime < end)
        .map((request) => request.url());
    }),
  );
  const sizes = addresses
    .filter((address) => address.startsWith(`${server.origin}/static/`))
    .map(async (address) => gzipSync(await (await fetch(address)).arrayBuffer()).length);
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / 1024;
}

/** Measures the script, style and layout time of an action, until a condition is true and a frame rendered. In ms. */
async function measureWork(
  { devtools }: Phone,
  act: () => Promise<unknown>,
  until = 'true',
): Promise<number> {
  const getWork = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics
      .filter(({ name }) => ['ScriptDuration', 'RecalcStyleDuration', 'LayoutDuration'].includes(name))
      .reduce((sum, { value }) => sum + value * 1000, 0);
  };
  const before = await getWork();
  await act();
  await devtools.send('Runtime.evaluate', {
    awaitPromise: true,
    expression: `new Promise((resolve) => {
      const check = () => requestAnimationFrame(() => (${until}) ? setTimeout(resolve) : check());
      check();
    })`,
  });
  return (await getWork()) - before;
}

/** Starts a swipe to the next or previous day. The returned function lifts the finger, which changes the day. */
async function swipe({ devtools }: Phone, days: 1 | -1): Promise<() => Promise<unknown>> {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', distance?: number) =>
    devtools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: distance === undefined ? [] : [{ x: 187 + days * (100 - distance), y: 400 }],
    });
  await touch('touchStart', 0);
  for (const distance of [40, 80, 120, 160]) await touch('touchMove', distance);
  return () => touch('touchEnd');
}

/** Returns the local date `offset` days from today, such as "2026-12-31". */
function getDay(offset: number): string {
  const date = new Date();
  date.setDate(date.getDate() + offset);
  // The Swedish locale formats dates in this way.
  return date.toLocaleDateString('sv');
}

/** Measures the first and later swipes between days of 100 events, and by how many days ten quick ones miss. */
async function measureSwipes(): Promise<{ first: number; later: number; missedDays: number }> {
  await useWorld('busy');
  const times: number[][] = [[], [], []];
  const missedDays: number[] = [];
  const measure = async (phone: Phone) => {
    const { page } = phone;
    await page.goto(`${server.origin}/day/${getDay(0).replaceAll('-', '/')}`);
    await page.waitForFunction(() => document.querySelectorAll('[data-day] [data-role=event]').length > 90);
    await sleep(RESPONSE_DELAY + 3000);
    let offset = 0;
    for (const [index, days] of ([1, -1, 1] as const).entries()) {
      offset += days;
      const condition = `document.querySelector('[data-day]')?.dataset.day === '${getDay(offset)}'`;
      const lift = await swipe(phone, days);
      times[index]!.push(await measureWork(phone, lift, condition));
      await sleep(RESPONSE_DELAY + 1500);
    }
    for (let count = 0; count < 10; count++) await (await swipe(phone, 1))();
    await sleep(2000);
    const reached = await page.locator('[data-day]').getAttribute('data-day');
    missedDays.push(Math.abs(Date.parse(reached ?? '') - Date.parse(getDay(offset + 10))) / 86_400_000);
  };
  for (let run = 0; run < RUNS; run++) await withProfile((profile) => visit(profile, measure));
  const [first = [], ...later] = times;
  return { first: median(first), later: median(later.flat()), missedDays: Math.max(...missedDays) };
}

/** Measures typing a letter into the title of an event with attendees. In ms. */
async function measureTyping(): Promise<number> {
  await useWorld('default');
  const letters = await withProfile((profile) =>
    visit(profile, async (phone) => {
      const { page } = phone;
      await page.goto(server.origin);
      await page.locator('[data-test-id^="zebra-"]', { hasText: 'Защита проекта' }).first().click();
      const title = page.locator('[data-test-id="summary-input"]');
      await title.click();
      await sleep(RESPONSE_DELAY + 2000);
      const times: number[] = [];
      for (const letter of 'Обсуждение планов') {
        times.push(await measureWork(phone, () => page.keyboard.insertText(letter)));
      }
      return times;
    }),
  );
  return median(letters);
}

async function measureLayout(): Promise<number> {
  const source = await startStandIns({ mode: 'development', port: 0 });
  const module = '/src/testing/measureLayout.ts';
  const time = await withProfile((profile) =>
    visit(profile, async ({ page }) => {
      await page.goto(source.origin);
      return page.evaluate(async (path) => (await import(path)).measureLayout() as number, module);
    }),
  );
  await source.close();
  return time;
}

const script = await measureFirstScript();
const firstEvent = { first: await measureFirstEvent(1, LATENCY), third: await measureFirstEvent(3) };
const { first, third } = await measureOpening();
const swipes = await measureSwipes();
const typing = await measureTyping();
const layout = await measureLayout();
await server.close();

const figures: [string, number, string, number?][] = [
  ['script of the first screen, compressed', script, 'KB', 300],
  ['script until the first event, third visit', third.script, 'ms', 300],
  ['script until the first event, first visit', first.script, 'ms'],
  ['from opening the page to the first event, third visit', firstEvent.third, 'ms', 700],
  [`the same on a first visit, ${LATENCY} ms from the server`, firstEvent.first, 'ms', 1900],
  ['the same on a third visit, with an inspector attached', third.firstEventTime, 'ms'],
  ['swipe to another day of 100 events, first after loading', swipes.first, 'ms', 55],
  ['swipe to another day of 100 events, later', swipes.later, 'ms', 55],
  ['days by which ten quick swipes miss the target', swipes.missedDays, '', 0],
  ['layout of 300 overlapping events', layout, 'ms', 10],
  ['a letter typed into the title of an event', typing, 'ms', 16],
];
console.log(`\nChromium slowed down ${SLOWDOWN} times, medians of ${RUNS} runs\n`);
for (const [name, figure, unit, aim] of figures) {
  const text = `${name.padEnd(58)}${figure.toFixed(figure < 10 ? 1 : 0).padStart(6)} ${unit.padEnd(2)}`;
  const judgement = aim === undefined ? '' : `   aim ${aim}${figure > aim ? ' (missed)' : ''}`;
  console.log(text + judgement);
}
process.exit(0);
