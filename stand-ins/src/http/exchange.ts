import type { IncomingMessage } from 'node:http';

/** A request without its body. */
export interface Head {
  method: string;
  url: URL;
  /** Names in lower case. */
  headers: Record<string, string>;
  cookies: Record<string, string>;
}

/** A request with its body. */
export interface Exchange extends Head {
  /** Length of the body in bytes. */
  size: number;
  text: string;
  /** The parsed body if it is JSON, otherwise its text, null if there is none. For uploads only `{ size }`. */
  body: unknown;
}

export interface RouteResponse {
  status?: number;
  headers?: Record<string, string | string[]>;
  body?: string | Buffer;
}

function parseCookies(header = ''): Record<string, string> {
  const pairs = header.split(/;\s*/).filter((pair) => pair.includes('='));
  return Object.fromEntries(
    pairs.map((pair) => [pair.slice(0, pair.indexOf('=')), pair.slice(pair.indexOf('=') + 1)]),
  );
}

export function parseBody(text: string): unknown {
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

export function readHead(request: IncomingMessage): Head {
  const headers = Object.fromEntries(
    Object.entries(request.headers).map(([name, value]) => [name, String(value ?? '')]),
  );
  return {
    method: request.method ?? 'GET',
    url: new URL(request.url ?? '/', `http://${headers.host}`),
    headers,
    cookies: parseCookies(headers.cookie),
  };
}

export async function readExchange(
  request: IncomingMessage,
  head: Head,
  isUpload = false,
): Promise<Exchange> {
  const chunks: Buffer[] = [];
  let size = 0;
  if (head.method !== 'GET' && head.method !== 'HEAD') {
    for await (const chunk of request) {
      size += chunk.length;
      if (!isUpload) chunks.push(chunk);
    }
  }
  const text = Buffer.concat(chunks).toString('utf8');
  return { ...head, size, text, body: isUpload ? { size } : parseBody(text) };
}

/** Returns a field of external data, or undefined if the data isn't an object or doesn't have the field. */
export const fieldOf = (value: unknown, name: string): unknown =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>)[name] : undefined;

const typed =
  (type: string) =>
  (body: string | Buffer, rest: Omit<RouteResponse, 'body'> = {}): RouteResponse => ({
    ...rest,
    headers: { 'content-type': type, ...rest.headers },
    body,
  });

export const html = typed('text/html; charset=utf-8');
export const script = typed('text/javascript; charset=utf-8');
export const style = typed('text/css; charset=utf-8');
export const svg = typed('image/svg+xml');
export const plain = typed('text/plain; charset=utf-8');

export const json = (value: unknown, rest: Omit<RouteResponse, 'body'> = {}): RouteResponse =>
  typed('application/json; charset=utf-8')(JSON.stringify(value), rest);

/** Response to an invalid request. `reason` is for the developer of the client. */
export const jsonError = (status: number, reason: string): RouteResponse =>
  json({ error: reason }, { status });

/** Serializes a value so that it can safely be used inside a `<script>` element. */
export const inScript = (value: unknown): string => JSON.stringify(value).replaceAll('<', '\\u003c');

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
