import { afterEach, beforeEach, vi } from 'vitest';

/** Lets tests without a browser use the client's requests; what a test changes of globals and settings ends with it. */
export function stubPage() {
  beforeEach(() => {
    vi.stubGlobal('window', globalThis);
    vi.stubGlobal('document', { cookie: '' });
  });
  afterEach(() => {
    vi.unstubAllGlobals();
    vi.unstubAllEnvs();
  });
}
