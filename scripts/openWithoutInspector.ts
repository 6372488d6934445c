import { spawn } from 'node:child_process';
import { once } from 'node:events';
import type { Readable, Writable } from 'node:stream';
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium } from 'playwright';
import { findChromium } from './chromium.mjs';

const FLAGS = ['--headless=new', '--no-sandbox', '--no-first-run', '--disable-gpu', '--lang=ru-RU'];

/** Timeout for a page's result. In ms. Long, so that only pages that hang time out, and not those on a busy machine. */
const TIMEOUT = 120_000;

type Send = <Result = object>(method: string, params?: object, sessionId?: string) => Promise<Result>;

interface Target {
  targetId: string;
  type: string;
  title: string;
}

/** Connects to the browser's debugging pipe, in which every message ends with a null character. */
function connect(input: Writable, output: Readable): Send {
  const pendingRequests = new Map<
    number,
    (response: { result?: unknown; error?: { message: string } }) => void
  >();
  let lastId = 0;
  let rest = '';
  output.setEncoding('utf8').on('data', (text: string) => {
    const messages = (rest + text).split('\0');
    rest = messages.pop() ?? '';
    for (const message of messages) {
      const { id, ...response } = JSON.parse(message);
      pendingRequests.get(id)?.(response);
      pendingRequests.delete(id);
    }
  });
  return (method, params = {}, sessionId = undefined) =>
    new Promise((resolve, reject) => {
      lastId += 1;
      pendingRequests.set(lastId, ({ result, error }) =>
        error ? reject(new Error(`${method}: ${error.message}`)) : resolve(result as never),
      );
      input.write(`${JSON.stringify({ id: lastId, method, params, sessionId })}\0`);
    });
}

export interface Opening {
  url: string;
  /** Runs in the page before its own scripts. Must write the measured value to the page's title: "result: 123". */
  script: string;
  /** By what factor to slow down the CPU. */
  slowdown: number;
  /** Latency of each request. In ms. */
  latency?: number;
}

/**
 * Opens a page in a new browser without an inspector, as on a phone, and resolves with the page's result. Playwright
 * always attaches one, which makes Chromium look up the source position of every log line and request. To do so, it
 * parses the whole bundle again, which takes some hundred milliseconds and hides other delays.
 */
export async function openWithoutInspector(
  profile: string,
  { url, script, slowdown, latency = 0 }: Opening,
): Promise<number> {
  const browser = spawn(
    findChromium() ?? chromium.executablePath(),
    [...FLAGS, `--user-data-dir=${profile}`, '--remote-debugging-pipe', 'about:blank'],
    { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'] },
  );
  const browserExit = once(browser, 'exit');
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
    const sendToPage = (method: string, params?: object) => send(method, params, sessionId);
    await sendToPage('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await sendToPage('Emulation.setDeviceMetricsOverride', {
      width: 375,
      height: 812,
      deviceScaleFactor: 2,
      mobile: true,
    });
    await sendToPage('Page.enable');
    await sendToPage('Page.addScriptToEvaluateOnNewDocument', { source: script });
    if (latency) {
      await sendToPage('Network.enable');
      await sendToPage('Network.emulateNetworkConditions', {
        offline: false,
        latency,
        downloadThroughput: 1.25e6,
        uploadThroughput: 1e6,
      });
    }
    await sendToPage('Page.navigate', { url });
    const end = Date.now() + TIMEOUT;
    while (Date.now() < end) {
      await sleep(100);
      const { title } = await findPage();
      if (title.startsWith('result: ')) return Number(title.slice(8));
    }
    throw new Error(`No result from ${url}`);
  } finally {
    // The page's stored data is only written to disk if the browser exits by itself.
    send('Browser.close').catch(() => {});
    await browserExit;
  }
}
