/*
 * Defines the JSON messages between a page and its worker, with builders for what the page sends
 * and readers for what it receives. Each reader runs `parseMessage` for the common envelope, then
 * checks the fields and the type of its own message. Readers report a mismatch by throwing, and
 * `queryWorker` relies on that to skip messages that aren't its reply.
 */
import type { LogEntry } from '../logging/LogStore';
import { enabledPushHandler, type SWBoxOptions } from '../options';
import { isRecord } from '../records';
import { protocolTag } from '../storage/names';

interface Envelope<Type extends string> {
  /** Identifies the library's messages, because other scripts send messages, too. */
  protocol: string;
  type: Type;
  /** The account that the message concerns. */
  email: string;
}

export interface ConfigMessage extends Envelope<'config'> {
  config: SWBoxOptions;
  emails: string[];
}

export type RequestMessage = Envelope<'request-info' | 'request-log-entries' | 'clear-logs'>;

/**
 * Has a `responseToken` like `PushActionRequest`, by which an answer can be matched to its
 * request.
 */
export interface PushActionResponse extends Envelope<'push-action-response'> {
  responseToken: string;
  support: boolean;
}

export type PageMessage = ConfigMessage | RequestMessage | PushActionResponse;

export interface InfoMessage extends Envelope<'info'> {
  version: string;
}

export interface LogEntriesMessage extends Envelope<'log-entries'> {
  entries: LogEntry[];
}

export interface PushActionRequest extends Envelope<'push-action-request'> {
  pushType: string;
  action: string;
  responseToken: string;
}

export interface PushAction extends Envelope<'push-action'> {
  pushType: string;
  action: string;
  pushContext: Record<string, unknown>;
}

/**
 * The `asserts` return type lets the compiler narrow the checked value in the lines after a call.
 */
function assert(condition: boolean, subject: string): asserts condition {
  if (!condition) throw new Error(`assertion error: ${subject}`);
}

/**
 * Accepts empty strings: only a missing field or another type fails.
 */
const checkTexts = (message: Record<string, unknown>, names: readonly string[]): void => {
  for (const name of names) assert(typeof message[name] === 'string', name);
};

/** Parses a JSON message from the worker. Throws if it isn't one of the library's messages. */
export const parseMessage = (data: unknown): Record<string, unknown> & Envelope<string> => {
  // Other scripts may post anything. Text that isn't JSON throws here, and so does a plain object,
  // which is converted to "[object Object]" first.
  const message: unknown = JSON.parse(data as string);
  assert(isRecord(message), 'error');
  checkTexts(message, ['protocol', 'type', 'email']);
  // Also rejects messages of a library copy that uses a different tag.
  assert(message.protocol === protocolTag, 'assertion error');
  return message as Record<string, unknown> & Envelope<string>;
};

/** Creates a function that parses messages of one type and throws on all others. */
const createReader =
  <Message extends Envelope<string>>(
    type: Message['type'],
    checkFields: (message: Record<string, unknown>) => void,
  ) =>
  (data: unknown): Message => {
    const message = parseMessage(data);
    // The fields are checked before the type, so a message of another type may fail with a field's
    // error. For example, an "info" message without `entries` fails in `readLogEntries` with
    // "error". Callers can rely on the throw, but not on its text.
    checkFields(message);
    assert(message.type === type, 'assertion error');
    // The compiler can't verify this cast. It holds only as far as `checkFields` covers the fields
    // that `Message` adds to the envelope, so a new field needs a check there.
    return message as unknown as Message;
  };

export const readInfo = createReader<InfoMessage>('info', ({ version }) =>
  assert(typeof version === 'string', 'error'),
);

/**
 * Checks the list but not its entries.
 */
export const readLogEntries = createReader<LogEntriesMessage>('log-entries', ({ entries }) =>
  assert(Array.isArray(entries), 'error'),
);

export const readPushActionRequest = createReader<PushActionRequest>('push-action-request', (message) =>
  checkTexts(message, ['pushType', 'action', 'responseToken']),
);

/**
 * The context must be a record, but its fields are left to the receiver.
 */
export const readPushAction = createReader<PushAction>('push-action', (message) => {
  checkTexts(message, ['pushType', 'action']);
  assert(isRecord(message.pushContext), 'pushContext');
});

/** Returns the options without the migrations, which only the page runs. */
const configForWorker = (options: SWBoxOptions): SWBoxOptions => {
  // Without an enabled push handler there are no migrations to remove, so the options are passed
  // on as they are.
  const handler = enabledPushHandler(options);
  if (!handler) return options;
  const { migrations: _, ...pushHandler } = handler;
  // Builds new objects instead of deleting the field, because the page still needs the migrations
  // in its own options.
  return { ...options, pushHandler };
};

export const createConfigMessage = (
  options: SWBoxOptions,
  email: string,
  emails: string[],
): ConfigMessage => ({
  protocol: protocolTag,
  type: 'config',
  config: configForWorker(options),
  email,
  emails,
});

export const createRequest = (type: RequestMessage['type'], email: string): RequestMessage => ({
  protocol: protocolTag,
  type,
  email,
});
