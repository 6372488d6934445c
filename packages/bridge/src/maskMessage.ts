import { CUT, mask } from './mask';

/** Reduces stored text to its length for logging, because the page's stored data is private and megabytes long. */
export const measureStored = (data: unknown): unknown =>
  typeof data === 'string' ? data.length : mask(data);

const measureItem = (item: unknown): unknown =>
  typeof item === 'object' && item !== null && 'data' in item
    ? { ...item, data: measureStored(item.data) }
    : item;

/** Masks the parameters of a message to the host, or of an event from it, for logging. */
export function maskMessage(name: string, params: readonly unknown[]): unknown[] {
  switch (name) {
    case 'SetOauthToken':
      return params.map((token) => token && CUT);
    case 'StoreDataV2':
      return params.map((value, index) => (index === 0 ? mask(value) : measureStored(value)));
    case 'StoreData':
    case 'ReadDataResult':
      return params.map((item) => mask(measureItem(item)));
    default:
      return params.map(mask);
  }
}
