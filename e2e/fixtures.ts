import { test as base, expect, type FrameLocator, type Page, type Route } from '@playwright/test';
import { type LogEntry, type StandIns, startStandIns } from 'stand-ins';
import type { ForcedAnswer } from 'stand-ins/ForcedAnswer';
import type { HostApp } from 'stand-ins/host/HostApp';
import { getShiftToMorning, shiftDates } from '../scripts/testClock';

export { expect };

/** Steers the world behind the client, and looks into it. */
export class World {
  constructor(readonly origin: string) {}

  /** A fresh world: its set of data, fields of its user to change, and the time around which it is built. */
  reset(options: { set?: string; user?: Record<string, unknown>; now?: string } = {}): Promise<void> {
    return this.post('reset', options);
  }

  /** Decides how the next answers to an operation or a path come out. */
  answer(answer: Omit<ForcedAnswer, 'times'> & { times?: number }): Promise<void> {
    return this.post('answer', answer);
  }

  /** The requests since the reset, or those of one operation, path or server. */
  async log(wanted?: string): Promise<LogEntry[]> {
    const entries: LogEntry[] = await (await fetch(`${this.origin}/__stand-ins/log`)).json();
    if (!wanted) return entries;
    return entries.filter(({ operation, path, server }) =>
      [operation, path.split('?')[0], server].includes(wanted),
    );
  }

  private async post(wish: string, body: unknown): Promise<void> {
    const response = await fetch(`${this.origin}/__stand-ins/${wish}`, {
      method: 'POST',
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(await response.text());
  }
}

declare global {
  interface Window {
    hostApp: HostApp;
  }
}

/** Holds requests back whose address or body matches, until the returned function lets them go. */
export async function holdBack(page: Page, wanted: RegExp): Promise<() => void> {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  const hold = async (route: Route) => {
    const request = route.request();
    if (wanted.test(request.url()) || wanted.test(request.postData() ?? '')) await released;
    await route.fallback();
  };
  await page.route('**', hold);
  return release;
}

/** From a minute later on, an installed clock moves only when the test says so. */
export const stopClock = (page: Page): Promise<void> => page.clock.pauseAt(Date.now() + 60_000);

/** The client inside the host app. */
export class Host {
  readonly client: FrameLocator;

  constructor(private readonly page: Page) {
    this.client = page.frameLocator('iframe').last();
  }

  /** `query` holds the launch parameters, in `silent` what the host is not to answer, in `failing` what throws. */
  async open(query: Record<string, string> = {}, path = '/'): Promise<void> {
    await this.page.goto(`/host/?${new URLSearchParams(query)}#${path}`);
  }

  send(event: string, payload?: unknown): Promise<void> {
    return this.page.evaluate(([name, value]) => window.hostApp.send(name, value), [event, payload] as const);
  }

  /** The arguments of every message of a name, in order. */
  messages(name: string): Promise<unknown[][]> {
    return this.page.evaluate(
      (wanted) =>
        window.hostApp.messages.filter((message) => message.name === wanted).map(({ args }) => args),
      name,
    );
  }
}

/**
 * Each worker has a server of its own, and each test begins with a fresh default world on the same morning: for
 * its own dates, those of the server and of every page.
 */
export const test = base.extend<{ shift: number; world: World; host: Host }, { server: StandIns }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of the wanted fixtures here
    async ({}, use) => {
      const server = await startStandIns({ mode: 'built' });
      await use(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ server }, use) => use(server.origin),
  // biome-ignore lint/correctness/noEmptyPattern: as above
  shift: async ({}, use) => {
    const shift = getShiftToMorning();
    shiftDates(shift);
    await use(shift);
  },
  context: async ({ context, shift }, use) => {
    await context.addInitScript(shiftDates, shift);
    await use(context);
  },
  world: [
    async ({ server, shift: _ }, use) => {
      const world = new World(server.origin);
      await world.reset();
      await use(world);
    },
    { auto: true },
  ],
  host: ({ page }, use) => use(new Host(page)),
});
