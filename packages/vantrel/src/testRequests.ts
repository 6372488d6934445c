import { vi } from 'vitest';

export interface SentBatch {
  url: string;
  hits: Record<string, string>[];
}

/** Decodes the body of a request to the counter service. */
export const readBatch = (url: string, body: string): SentBatch => ({
  url,
  hits: JSON.parse(decodeURIComponent(body.replace(/^batch=/, ''))),
});

/** Collects the batches sent with `fetch`, which is used if there is no XMLHttpRequest or beacon, as in Node.js. */
export const collectBatches = (): SentBatch[] => {
  const batches: SentBatch[] = [];
  vi.stubGlobal('fetch', (url: string, { body }: { body: string }) => {
    batches.push(readBatch(url, body));
    return Promise.reject(new Error('no network'));
  });
  return batches;
};
