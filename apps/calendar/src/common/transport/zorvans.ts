/** These prefixes identify an API in the names of its request counters. */
export const GQL_PREFIX = 'gql';
export const LEGACY_PREFIX = 'legacy';
export const CALLS_PREFIX = 'calls';
export const SMART_SUGGEST = 'smart-suggest';
export const KONVO_SMART_SUGGEST = 'konvo-smart-suggest';

export enum EApiZorvans {
  RESPONSE_CODE = 'resp_code',
  RESPONSE_TYPE = 'resp_type',
  NETWORK_ERROR = 'network_error',
}
