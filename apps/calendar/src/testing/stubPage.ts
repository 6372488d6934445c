import { afterEach, beforeEach, vi } from 'vitest';

/** Stubs the page for tests without a browser that send requests. Resets globals and env variables after each test. */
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
