import { type CalendarBackend, createCalendarBackend, type WorldOptions } from './calendar';
import { FileCloud } from './FileCloud';
import { type Exchange, fieldOf } from './http/exchange';
import { PushSettings } from './PushSettings';
import type { ResponseOverride } from './ResponseOverride';
import { Tokens } from './Tokens';

export interface LogEntry {
  /** Epoch milliseconds. */
  at: number;
  server: string;
  method: string;
  /** Including the query string. */
  path: string;
  operation?: string;
  variables?: unknown;
  headers: Record<string, string>;
  body: unknown;
}

/** Maximum number of logged requests, for servers that run for days. */
const LOG_LIMIT = 5000;

/** The whole state of one stand-in server. */
export class World {
  backend: CalendarBackend;
  cloud: FileCloud;
  log: LogEntry[] = [];
  pushSettings = new PushSettings();
  private overrides: ResponseOverride[] = [];
  /** Kept on reset, so that open pages continue to work. */
  readonly tokens = new Tokens();

  constructor(
    readonly origin: string,
    options: WorldOptions,
  ) {
    this.backend = createCalendarBackend({ ...options, origin });
    this.cloud = new FileCloud(origin, this.backend.attaches);
  }

  reset(options: WorldOptions): void {
    this.backend = createCalendarBackend({ ...options, origin: this.origin });
    this.cloud = new FileCloud(this.origin, this.backend.attaches);
    this.log = [];
    this.pushSettings = new PushSettings();
    this.overrides = [];
  }

  logRequest(server: string, { method, url, headers, body }: Exchange, loggedBody = body): void {
    const operation = fieldOf(body, 'operationName');
    this.log.push({
      at: Date.now(),
      server,
      method,
      path: url.pathname + url.search,
      ...(typeof operation === 'string' && { operation, variables: fieldOf(body, 'variables') }),
      headers,
      body: loggedBody,
    });
    if (this.log.length > LOG_LIMIT) this.log.shift();
  }

  addOverride(override: ResponseOverride): void {
    this.overrides.push(override);
  }

  /** Returns the oldest override for this request, and counts one use of it. */
  consumeOverride({ url, body }: Exchange): ResponseOverride | undefined {
    const operation = fieldOf(body, 'operationName');
    const found = this.overrides.find(
      (override) =>
        override.path === url.pathname || (override.operation && override.operation === operation),
    );
    if (!found) return undefined;
    found.times -= 1;
    if (found.times <= 0) this.overrides.splice(this.overrides.indexOf(found), 1);
    return found;
  }
}
