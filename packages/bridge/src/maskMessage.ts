import { CUT, mask } from './mask';

/** What the host keeps for the page is private, and megabytes long: of a text only its length may be logged. */
export const measureStored = (data: unknown): unknown =>
  typeof data === 'string' ? data.length : mask(data);

const measureItem = (item: unknown): unknown =>
  typeof item === 'object' && item !== null && 'data' in item
    ? { ...item, data: measureStored(item.data) }
    : item;

/** The parameters of a message to the host, or of one of its events, as diagnostics may show them. */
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
