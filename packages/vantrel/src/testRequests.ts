import { vi } from 'vitest';

export interface SentBatch {
  url: string;
  hits: Record<string, string>[];
}

/** Reads the request body that the counter service gets. */
export const readBatch = (url: string, body: string): SentBatch => ({
  url,
  hits: JSON.parse(decodeURIComponent(body.replace(/^batch=/, ''))),
});

/** Collects what leaves where there is neither a request object nor a beacon, as in Node.js. */
export const collectBatches = (): SentBatch[] => {
  const batches: SentBatch[] = [];
  vi.stubGlobal('fetch', (url: string, { body }: { body: string }) => {
    batches.push(readBatch(url, body));
    return Promise.reject(new Error('no network'));
  });
  return batches;
};
