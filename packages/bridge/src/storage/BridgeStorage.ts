import { BridgeEventType } from '../BridgeEventType';
import { send, subscribe, supports, supportsMethods, unsubscribe } from '../bridge';
import { EventEmitter } from '../EventEmitter';
import type { BridgeEvent } from '../legacyTransport';
import { measureStored } from '../maskMessage';
import type { KeyValueStorage } from './KeyValueStorage';

/** Messages that pass their values in one record. */
export const BridgeStorageMethods = {
  ReadData: 'ReadData',
  StoreData: 'StoreData',
  ClearData: 'ClearData',
} as const;

/** Messages that pass their values as separate parameters. */
export const BridgeStorageMethodsV2 = {
  ReadData: 'ReadDataV2',
  StoreData: 'StoreDataV2',
  ClearData: 'ClearData',
} as const;

export enum StorageEvent {
  ReadDataTimeout = 'ReadDataTimeout',
}

/** Whether the host provides storage for the page. */
export const isStorageSupports = (): boolean =>
  supportsMethods(Object.values(BridgeStorageMethods)) ||
  supportsMethods(Object.values(BridgeStorageMethodsV2));

const log = (line: string): void => {
  send('SendLog', line);
};

const toLogText = (data: unknown): string => String(JSON.stringify(measureStored(data)));

/** The payload may be missing or a string, because most events aren't responses to a read. */
const readResponse = ({ payload }: BridgeEvent): { key?: unknown; data?: unknown } =>
  typeof payload === 'object' && payload !== null ? payload : {};

/**
 * The host's storage. Writes aren't confirmed. If the host doesn't respond to a read in time, the read resolves with
 * null, as if nothing were stored.
 */
export class Storage implements KeyValueStorage {
  private readonly readTimeout: number;
  private readonly events = new EventEmitter<Record<StorageEvent, []>>();

  constructor({ readTimeout = 2000 }: { readTimeout?: number } = {}) {
    this.readTimeout = readTimeout;
  }

  on(event: StorageEvent, callback: () => void): void {
    this.events.on(event, callback);
  }

  getItem(key: string): Promise<string | null> {
    if (supports(BridgeStorageMethodsV2.ReadData)) send(BridgeStorageMethodsV2.ReadData, key);
    else send(BridgeStorageMethods.ReadData, { key });

    const timerName = `read ${key} from bridge`;
    console.time(timerName);
    return this.waitForResponse(key).then((text) => {
      console.timeEnd(timerName);
      log(`ReadDataResult: ${toLogText(text)}`);
      return text;
    });
  }

  setItem(key: string, text: string): Promise<void> {
    console.log('StoreData', text.length);
    return this.store(key, text);
  }

  removeItem(key: string): Promise<void> {
    return this.store(key, '');
  }

  clear(): void {
    send(BridgeStorageMethods.ClearData);
  }

  key(index: number): Promise<string> {
    console.log('[bridge] Getting key by index', index);
    console.warn('[bridge] Storage.key is not implemented');
    return Promise.resolve('');
  }

  keys(): Promise<string[]> {
    console.log('[bridge] Getting keys list');
    console.warn('[bridge] Storage.keys is not implemented');
    return Promise.resolve([]);
  }

  length(): Promise<number> {
    console.log('[bridge] Getting keys list');
    console.warn('[bridge] Storage.length is not implemented');
    return Promise.resolve(0);
  }

  private store(key: string, data: string): Promise<void> {
    if (supports(BridgeStorageMethodsV2.StoreData)) send(BridgeStorageMethodsV2.StoreData, key, data);
    else send(BridgeStorageMethods.StoreData, { key, data });
    return Promise.resolve();
  }

  /** After a timeout, the listener stays subscribed until the late response arrives, which has no effect. */
  private waitForResponse(key: string): Promise<string | null> {
    return new Promise((resolve) => {
      const timer = setTimeout(() => {
        log(`timeout reading from bridge ${this.readTimeout}ms`);
        this.events.emit(StorageEvent.ReadDataTimeout);
        resolve(null);
      }, this.readTimeout);

      const listener = (event: BridgeEvent): void => {
        const { key: responseKey, data } = readResponse(event);
        log(
          `bridge event received: type ${event.type}, payload key ${responseKey}, payload data ${toLogText(data)}`,
        );
        if (event.type !== BridgeEventType.ReadDataResult || responseKey !== key) return;
        clearTimeout(timer);
        unsubscribe(listener);
        resolve(typeof data === 'string' && data !== '' ? data : null);
      };
      subscribe(listener);
    });
  }
}
