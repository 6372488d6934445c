/** `npm run bench`: how fast the client is on a slow phone, measured in a Chromium slowed four times. */
import { setTimeout as sleep } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import { type Browser, type BrowserContext, type CDPSession, chromium, type Page } from 'playwright';
import { startStandIns } from '../stand-ins/src/index';
import './build';
import { findChromium } from './chromium.mjs';

const RUNS = 5;
const SLOWDOWN = 4;
const PHONE = { viewport: { width: 375, height: 812 }, hasTouch: true, isMobile: true, locale: 'ru-RU' };

const median = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** When the first screen's root element got its first content, on the page's clock. */
const markFirstContent = () => {
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector('#root')?.childElementCount) return;
    observer.disconnect();
    performance.mark('first-content');
  }).observe(document, { childList: true, subtree: true });
};

async function openSlowPage(context: BrowserContext): Promise<{ page: Page; devtools: CDPSession }> {
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return { page, devtools };
}

interface TraceEvent {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  ts: number;
  dur: number;
}

/** Milliseconds of script on the page's main thread until its first content. */
async function measureStart(page: Page, devtools: CDPSession, address: string): Promise<number> {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { value: unknown[] }) => events.push(...(value as TraceEvent[]));
  devtools.on('Tracing.dataCollected', collect);
  await devtools.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['devtools.timeline', 'v8', 'v8.execute', 'blink.user_timing'] },
  });
  await page.goto(address);
  await page.waitForFunction(() => performance.getEntriesByName('first-content').length > 0);
  const complete = new Promise((resolve) => devtools.once('Tracing.tracingComplete', resolve));
  await devtools.send('Tracing.end');
  await complete;
  devtools.off('Tracing.dataCollected', collect);

  const end = events.find(({ name }) => name === 'first-content');
  if (!end) throw new Error('The trace does not hold the first content.');
  const scripts = events
    .filter(({ name, ph, pid, tid, ts }) => {
      const isScript =
        /^(EvaluateScript|FunctionCall|v8\.(evaluateModule|compile)|RunMicrotasks|EventDispatch|TimerFire|XHR)/.test(
          name,
        );
      return isScript && ph === 'X' && pid === end.pid && tid === end.tid && ts < end.ts;
    })
    .sort((a, b) => a.ts - b.ts);
  let total = 0;
  let countedUntil = 0;
  for (const { ts, dur } of scripts) {
    const stop = Math.min(ts + dur, end.ts);
    if (stop <= countedUntil) continue;
    total += stop - Math.max(ts, countedUntil);
    countedUntil = stop;
  }
  return total / 1000;
}

/** Everything that the page loads as a script until the agenda stands, as a web server would compress it. */
async function measureFirstScript(browser: Browser, origin: string): Promise<number> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  const bodies: Promise<Buffer>[] = [];
  page.on('response', (response) => {
    if (response.url().startsWith(`${origin}/static/`) && response.request().resourceType() === 'script') {
      bodies.push(response.body());
    }
  });
  await page.goto(origin);
  await page.locator('[data-test-id^="zebra-"]').first().waitFor();
  const sizes = (await Promise.all(bodies)).map((body) => gzipSync(body).length);
  await context.close();
  return sizes.reduce((sum, size) => sum + size, 0) / 1024;
}

async function measureOpening(
  browser: Browser,
  origin: string,
): Promise<{ fresh: number; again: number; agenda: number }> {
  const fresh: number[] = [];
  const again: number[] = [];
  const agenda: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const context = await browser.newContext(PHONE);
    await context.addInitScript(markFirstContent);
    const { page, devtools } = await openSlowPage(context);
    const address = `${origin}/?source=superapp&email=${encodeURIComponent(await getEmail(page, origin))}`;
    fresh.push(await measureStart(page, devtools, address));
    await page.locator('[data-test-id^="zebra-"]').first().waitFor();
    // The cache is written out once a second, and compiled code is kept after some visits.
    await sleep(2500);
    again.push(await measureStart(page, devtools, address));
    await sleep(1500);
    await page.goto(address);
    await page.locator('[data-test-id^="zebra-"]').first().waitFor();
    agenda.push(
      await page.evaluate(
        () => new Promise<number>((resolve) => requestAnimationFrame(() => resolve(performance.now()))),
      ),
    );
    await context.close();
  }
  return { fresh: median(fresh), again: median(again), agenda: median(agenda) };
}

/** The first visit signs in; the page's own address then tells who it is, as the host's addresses do. */
async function getEmail(page: Page, origin: string): Promise<string> {
  await page.request.get(origin, { headers: { accept: 'text/html' } });
  const answer = await page.request.get(`${origin}/graphql?query={user{email}}`);
  return (await answer.json()).data.user.email;
}

/** Script, style and layout of the swipe to another day of 100 events: the first after loading, and later ones. */
async function measureSwipe(browser: Browser, origin: string): Promise<{ first: number; later: number }> {
  await fetch(`${origin}/__stand-ins/reset`, { method: 'POST', body: JSON.stringify({ set: 'busy' }) });
  const first: number[] = [];
  const later: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const context = await browser.newContext(PHONE);
    const { page, devtools } = await openSlowPage(context);
    await devtools.send('Performance.enable');
    const today = new Date();
    await page.goto(`${origin}/day/${today.getFullYear()}/${today.getMonth() + 1}/${today.getDate()}`);
    await page.waitForFunction(() => document.querySelectorAll('[data-role=event]').length > 90);
    await sleep(3000);
    const work = async () => {
      const { metrics } = await devtools.send('Performance.getMetrics');
      return metrics
        .filter(({ name }) => ['ScriptDuration', 'RecalcStyleDuration', 'LayoutDuration'].includes(name))
        .reduce((sum, { value }) => sum + value * 1000, 0);
    };
    for (const direction of [-1, 1, -1]) {
      const from = { x: 187 - direction * 100, y: 400 };
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', distance?: number) =>
        devtools.send('Input.dispatchTouchEvent', {
          type,
          touchPoints: distance === undefined ? [] : [{ x: from.x + distance * direction, y: from.y }],
        });
      await touch('touchStart', 0);
      for (const distance of [40, 80, 120, 160]) await touch('touchMove', distance);
      const day = await page.locator('[data-day]').getAttribute('data-day');
      const before = await work();
      await touch('touchEnd');
      await page.waitForFunction(
        (old) => document.querySelector('[data-day]')?.getAttribute('data-day') !== old,
        day,
      );
      await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
      (first.length === run ? first : later).push((await work()) - before);
      await sleep(1500);
    }
    await context.close();
  }
  return { first: median(first), later: median(later) };
}

async function measureLayout(browser: Browser): Promise<number> {
  const source = await startStandIns({ mode: 'development', port: 0 });
  const context = await browser.newContext(PHONE);
  const { page } = await openSlowPage(context);
  await page.goto(`${source.origin}/`);
  const module = '/src/components/Grid/geometry/measureLayout.ts';
  const time = await page.evaluate(async (path) => (await import(path)).measureLayout() as number, module);
  await context.close();
  await source.close();
  return time;
}

const server = await startStandIns({ mode: 'built', port: 0 });
const browser = await chromium.launch({ executablePath: findChromium() });
const script = await measureFirstScript(browser, server.origin);
const opening = await measureOpening(browser, server.origin);
const swipe = await measureSwipe(browser, server.origin);
const layout = await measureLayout(browser);
await browser.close();
await server.close();

const figures: [string, number, number, string][] = [
  ['script of the first screen, compressed', script, 300, 'KB'],
  ['script until the first content, opened again', opening.again, 150, 'ms'],
  ['script until the first content, first visit', opening.fresh, 150, 'ms'],
  ['from opening the page to a drawn agenda, events stored', opening.agenda, 1000, 'ms'],
  ['swipe to another day of 100 events, first after loading', swipe.first, 100, 'ms'],
  ['swipe to another day of 100 events, later', swipe.later, 100, 'ms'],
  ['layout of 300 overlapping events', layout, 10, 'ms'],
];
console.log(`\nChromium slowed ${SLOWDOWN} times, medians of ${RUNS}\n`);
for (const [name, figure, aim, unit] of figures) {
  console.log(
    `${name.padEnd(58)}${figure.toFixed(figure < 10 ? 1 : 0).padStart(6)} ${unit}   aim ${aim} ${figure > aim ? '(missed)' : ''}`,
  );
}
process.exit(0);
