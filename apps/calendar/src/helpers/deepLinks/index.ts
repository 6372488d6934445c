export * from './createEvent';
export * from './enums';
export * from './openEvent';
export { getTouchQueryParams, type TouchQueryParams } from './touchQueryParams';
export { getQueryParams, getQueryString, omitNullish, type QueryParams, setUrlParams } from './url';
