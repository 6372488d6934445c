import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

const loadBridge = async () => {
  vi.resetModules();
  const bridge = await import('../index');
  bridge.legacyInitialize(Object.values(bridge.BridgeEventType));
  return bridge;
};

const sendReadResult = (payload: unknown) => globalThis.ExternalRouter?.ReadDataResult?.(payload);

const installHost = (...methods: string[]) => {
  const host = Object.fromEntries(methods.map((method) => [method, vi.fn()]));
  globalThis.CalendarJsBridge = host;
  return host;
};

beforeEach(() => {
  vi.useFakeTimers();
  for (const method of ['log', 'time', 'timeEnd'] as const) {
    vi.spyOn(console, method).mockImplementation(() => {});
  }
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  globalThis.CalendarJsBridge = undefined;
  globalThis.ExternalRouter = undefined;
});

describe('storage of the host', () => {
  it.each([
    [
      ['ReadData', 'StoreData', 'ClearData'],
      [
        ['ReadData', { key: 'k' }],
        ['StoreData', { key: 'k', data: '' }],
      ],
    ],
    [
      ['ReadDataV2', 'StoreDataV2', 'ClearData'],
      [
        ['ReadDataV2', 'k'],
        ['StoreDataV2', 'k', ''],
      ],
    ],
    [
      ['ReadData', 'StoreData', 'ClearData', 'ReadDataV2'],
      [
        ['ReadDataV2', 'k'],
        ['StoreData', { key: 'k', data: '' }],
      ],
    ],
  ])('uses the storage protocol that the host supports: %s', async (methods, messages) => {
    const host = installHost(...methods);
    const bridge = await loadBridge();
    bridge.allowSending();
    const storage = await bridge.createStorage();
    expect(storage).toBeInstanceOf(bridge.Storage);
    storage.getItem('k');
    storage.removeItem('k');
    for (const [method, ...params] of messages) {
      expect(host[method as string]?.mock.calls).toEqual([params]);
    }
  });

  it.each([
    ['ReadData', 'StoreData'],
    ['ReadDataV2', 'StoreDataV2'],
  ])('logs only the length of stored texts (%s)', async (...methods) => {
    const host = installHost(...methods, 'ClearData', 'SendLog');
    const bridge = await loadBridge();
    bridge.allowSending();
    const storage = new bridge.Storage();
    storage.setItem('k', 'private');
    const read = storage.getItem('k');
    sendReadResult({ key: 'k', data: 'private' });
    await expect(read).resolves.toBe('private');
    const logged = JSON.stringify([host.SendLog?.mock.calls, vi.mocked(console.log).mock.calls]);
    expect(logged).toContain('ReadDataResult: 7');
    expect(logged).not.toContain('private');
  });

  it('resolves every read of a key with one response and ignores other events', async () => {
    installHost('ReadDataV2', 'StoreDataV2', 'ClearData');
    const bridge = await loadBridge();
    const storage = new bridge.Storage();
    const reads = Promise.all([storage.getItem('a'), storage.getItem('a'), storage.getItem('b')]);
    globalThis.ExternalRouter?.Ping?.();
    globalThis.ExternalRouter?.SetOauthToken?.('a');
    sendReadResult({ key: 'a', data: 'text' });
    sendReadResult({ key: 'b', data: '' });
    await expect(reads).resolves.toEqual(['text', 'text', null]);
    expect(vi.getTimerCount()).toBe(0);
  });

  it('times out after 2000 ms, counts the timeout and ignores the late response', async () => {
    installHost('ReadDataV2', 'StoreDataV2', 'ClearData');
    const bridge = await loadBridge();
    const logger = { send: vi.fn() };
    const storage = await bridge.getStorage(logger);
    expect(await bridge.getStorage()).toBe(storage);

    const result = vi.fn();
    storage.getItem('k').then(result);
    await vi.advanceTimersByTimeAsync(1999);
    expect(result).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(result).toHaveBeenCalledExactlyOnceWith(null);
    expect(logger.send.mock.calls).toEqual([['read_data_timout']]);

    sendReadResult({ key: 'k', data: 'late' });
    const again = storage.getItem('k');
    sendReadResult({ key: 'k', data: 'new' });
    await expect(again).resolves.toBe('new');
  });
});

it('uses localStorage if the host has no storage, and rejects if a write fails', async () => {
  const items: Record<string, string> = { foreign: 'x' };
  const methods = {
    getItem: (key: string) => items[key] ?? null,
    setItem: (key: string, text: string) => {
      if (text.length > 100) throw new Error('QuotaExceededError');
      items[key] = text;
    },
    removeItem: (key: string) => delete items[key],
  };
  const { getItem, setItem, removeItem } = methods;
  vi.stubGlobal(
    'localStorage',
    new Proxy(items, {
      get: (_, name) => ({ getItem, setItem, removeItem })[name as keyof typeof methods],
    }),
  );
  installHost('ReadData', 'StoreData');
  const bridge = await loadBridge();
  const storage = await bridge.getStorage();

  await storage.setItem('count', '12 times');
  expect(await storage.keys()).toEqual(['count']);
  expect(await bridge.getNumberFromStorage(storage, 'count')).toBe(12);
  await expect(storage.setItem('big', 'x'.repeat(101))).rejects.toThrow('QuotaExceededError');
  await storage.clear();
  expect(await bridge.getNumberFromStorage(storage, 'count')).toBe(0);
  expect(items).toEqual({ foreign: 'x' });
});
