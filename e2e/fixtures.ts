import {
  test as base,
  expect,
  type FrameLocator,
  type Locator,
  type Page,
  type Route,
} from '@playwright/test';
import { type LogEntry, type StandIns, startStandIns } from 'stand-ins';
import type { WorldOptions as ServerOptions } from 'stand-ins/calendar/worlds/buildWorld';
import type { HostApp } from 'stand-ins/host/HostApp';
import type { ResponseOverride } from 'stand-ins/ResponseOverride';
import { getShiftToMorning, shiftDates } from '../scripts/testClock';

export { expect };

/** The data of the stand-ins. `now` is the time around which events are created. */
export type WorldOptions = Pick<ServerOptions, 'set' | 'user' | 'variants'> & { now?: string };

/** Controls the stand-ins behind the client, and reads the requests that they have received. */
export class World {
  constructor(readonly origin: string) {}

  reset(options: WorldOptions = {}): Promise<void> {
    return this.post('reset', options);
  }

  /** Overrides the next responses to an operation or a path. */
  overrideResponse(override: Omit<ResponseOverride, 'times'> & { times?: number }): Promise<void> {
    return this.post('answer', override);
  }

  /** Returns all requests since the last reset, or only those of one operation, path or server. */
  async log(name?: string): Promise<LogEntry[]> {
    const entries: LogEntry[] = await (await fetch(`${this.origin}/__stand-ins/log`)).json();
    if (!name) return entries;
    return entries.filter(({ operation, path, server }) =>
      [operation, path.split('?')[0], server].includes(name),
    );
  }

  /** Returns the events that the server has in a time range, with the given fields. */
  async listEvents(from: Date, to: Date, fields: string): Promise<Record<string, unknown>[]> {
    const query = `{ events(from: "${from.toISOString()}", to: "${to.toISOString()}", buildVirtual: true) { ${fields} } }`;
    const headers = { cookie: 'portal_login=in; calendar_session=test' };
    const response = await fetch(`${this.origin}/graphql?${new URLSearchParams({ query })}`, { headers });
    return (await response.json()).data.events;
  }

  private async post(action: string, body: unknown): Promise<void> {
    const response = await fetch(`${this.origin}/__stand-ins/${action}`, {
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

/** Holds back requests whose URL or body matches, until the returned function is called. */
export async function holdRequests(page: Page, pattern: RegExp): Promise<() => void> {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  const hold = async (route: Route) => {
    const request = route.request();
    if (pattern.test(request.url()) || pattern.test(request.postData() ?? '')) await released;
    await route.fallback();
  };
  await page.route('**', hold);
  return release;
}

/** Clicks a button. Returns a function that clicks the same place again, whatever is there by then. */
export async function clickRepeatably(page: Page, button: Locator): Promise<() => Promise<void>> {
  const { x, y, width, height } = (await button.boundingBox())!;
  await button.click();
  return () => page.mouse.click(x + width / 2, y + height / 2);
}

/** Moves an installed clock forward by one minute and stops it there. After that, only the test advances it. */
export const stopClock = (page: Page): Promise<void> => page.clock.pauseAt(Date.now() + 60_000);

/** The client inside the host app. */
export class Host {
  readonly client: FrameLocator;

  constructor(private readonly page: Page) {
    this.client = page.frameLocator('iframe').last();
  }

  /**
   * `query` contains the launch parameters. `silent` lists what the host ignores, `failing` which methods throw, and
   * `missing` which it lacks.
   */
  async open(query: Record<string, string> = {}, path = '/'): Promise<void> {
    await this.page.goto(`/host/?${new URLSearchParams(query)}#${path}`);
  }

  send(event: string, payload?: unknown): Promise<void> {
    return this.page.evaluate(([name, value]) => window.hostApp.send(name, value), [event, payload] as const);
  }

  /** Returns the arguments of all messages with this name, in order. */
  messages(name: string): Promise<unknown[][]> {
    return this.page.evaluate(
      (wanted) =>
        window.hostApp.messages.filter((message) => message.name === wanted).map(({ args }) => args),
      name,
    );
  }
}

/**
 * Each worker has its own server. Each test starts with the default data and at the same time, which is set for the
 * test itself, the server and every page.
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
