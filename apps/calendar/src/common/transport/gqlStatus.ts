import type { AxiosResponse } from 'axios';
import { enumMember } from '../../utils/enumMember';

/** The kinds of GraphQL errors: the member `type` of an error's `extensions`. */
export enum ExtensionTypes {
  OK = 'ok',
  UNPROCESSABLE_ENTITY = 'unprocessable_entity',
  INVALID = 'invalid',
  UNAUTHORIZED = 'unauthorized',
  FORBIDDEN = 'forbidden',
  INTERNAL = 'internal',
  NOT_FOUND = 'not_found',
  FORMAT = 'format',
  UNKNOWN = 'unknown',
}

export const EXT_TO_STATUS: Readonly<Record<ExtensionTypes, number>> = {
  [ExtensionTypes.OK]: 200,
  [ExtensionTypes.UNPROCESSABLE_ENTITY]: 422,
  [ExtensionTypes.INVALID]: 400,
  [ExtensionTypes.UNAUTHORIZED]: 401,
  [ExtensionTypes.FORBIDDEN]: 403,
  [ExtensionTypes.INTERNAL]: 500,
  [ExtensionTypes.NOT_FOUND]: 404,
  [ExtensionTypes.FORMAT]: 400,
  [ExtensionTypes.UNKNOWN]: 500,
};

export interface GqlResponseBody {
  data?: unknown;
  errors?: readonly { message?: string; extensions?: { type?: string } | null }[] | null;
}

/** Returns the HTTP status for the first error of a known type, 400 if no type is known, or null without errors. */
export function responseToStatus({ errors }: GqlResponseBody): number | null {
  if (!errors?.length) return null;
  const type = errors.map(({ extensions }) => enumMember(ExtensionTypes, extensions?.type)).find(Boolean);
  return type ? EXT_TO_STATUS[type] : 400;
}

export const gqlResponseToStatus = (response: AxiosResponse<GqlResponseBody | null | undefined>): number =>
  responseToStatus(response.data ?? {}) ?? response.status;
