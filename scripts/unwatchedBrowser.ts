import { spawn } from 'node:child_process';
import { once } from 'node:events';
import type { Readable, Writable } from 'node:stream';
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium } from 'playwright';
import { findChromium } from './chromium.mjs';

const FLAGS = ['--headless=new', '--no-sandbox', '--no-first-run', '--disable-gpu', '--lang=ru-RU'];

/** Milliseconds that a page has for its result. It only ends what hangs: a busy machine takes its time. */
const PATIENCE = 120_000;

type Send = <Answer = object>(method: string, params?: object, sessionId?: string) => Promise<Answer>;

interface Target {
  targetId: string;
  type: string;
  title: string;
}

/** Commands and answers are texts that end with a zero. */
function connect(input: Writable, output: Readable): Send {
  const waiting = new Map<number, (answer: { result?: unknown; error?: { message: string } }) => void>();
  let lastId = 0;
  let rest = '';
  output.setEncoding('utf8').on('data', (text: string) => {
    const messages = (rest + text).split('\0');
    rest = messages.pop() ?? '';
    for (const message of messages) {
      const { id, ...answer } = JSON.parse(message);
      waiting.get(id)?.(answer);
      waiting.delete(id);
    }
  });
  return (method, params = {}, sessionId = undefined) =>
    new Promise((resolve, reject) => {
      lastId += 1;
      waiting.set(lastId, ({ result, error }) =>
        error ? reject(new Error(`${method}: ${error.message}`)) : resolve(result as never),
      );
      input.write(`${JSON.stringify({ id: lastId, method, params, sessionId })}\0`);
    });
}

export interface Opening {
  url: string;
  /** Runs in the page before its own scripts, and tells what was measured by the page's title: "result: 123". */
  script: string;
  /** How many times slower than this machine. */
  slowdown: number;
  /** Milliseconds that each request is on its way. */
  latency?: number;
}

/**
 * Opens a page in a browser of its own, as nobody watches it on a phone, and answers with its result. Playwright always
 * attaches an inspector: with one, Chromium notes a place in the code for each log line and request, and reads the whole
 * bundle anew to find it. That takes some hundred milliseconds, and hides what else does.
 */
export async function openUnwatched(
  profile: string,
  { url, script, slowdown, latency = 0 }: Opening,
): Promise<number> {
  const browser = spawn(
    findChromium() ?? chromium.executablePath(),
    [...FLAGS, `--user-data-dir=${profile}`, '--remote-debugging-pipe', 'about:blank'],
    { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'] },
  );
  const isOver = once(browser, 'exit');
  const send = connect(browser.stdio[3] as Writable, browser.stdio[4] as Readable);
  const findPage = async (): Promise<Target> => {
    for (;;) {
      const { targetInfos } = await send<{ targetInfos: Target[] }>('Target.getTargets');
      const page = targetInfos.find(({ type }) => type === 'page');
      if (page) return page;
      await sleep(50);
    }
  };
  try {
    const { targetId } = await findPage();
    const { sessionId } = await send<{ sessionId: string }>('Target.attachToTarget', {
      targetId,
      flatten: true,
    });
    const tell = (method: string, params?: object) => send(method, params, sessionId);
    await tell('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await tell('Emulation.setDeviceMetricsOverride', {
      width: 375,
      height: 812,
      deviceScaleFactor: 2,
      mobile: true,
    });
    await tell('Page.enable');
    await tell('Page.addScriptToEvaluateOnNewDocument', { source: script });
    if (latency) {
      await tell('Network.enable');
      await tell('Network.emulateNetworkConditions', {
        offline: false,
        latency,
        downloadThroughput: 1.25e6,
        uploadThroughput: 1e6,
      });
    }
    await tell('Page.navigate', { url });
    const end = Date.now() + PATIENCE;
    while (Date.now() < end) {
      await sleep(100);
      const { title } = await findPage();
      if (title.startsWith('result: ')) return Number(title.slice(8));
    }
    throw new Error(`No result from ${url}`);
  } finally {
    // What the page stores is on disk only when the browser has ended by itself.
    send('Browser.close').catch(() => {});
    await isOver;
  }
}
