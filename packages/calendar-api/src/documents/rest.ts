import { gql } from '../gql';

/*
 * REST requests to other services, written as GraphQL mutations. The client's REST link handles the `@rest` directive:
 * it appends the query string to the path and sends `body` as JSON. It only receives operations with the variable
 * `isOauthRest`, which the documents don't declare.
 */

export interface RestVariables<Body = Record<string, never>> {
  isOauthRest: true;
  body: Body;
  /** Made by `toQueryParams`. */
  queryParams?: string;
}

/** Builds a query string, e.g. "?limit=20&email=…". Leaves out empty values. */
export function toQueryParams(params: Record<string, string | number | boolean>): string {
  const pairs = Object.entries(params)
    .filter(([, value]) => value !== '')
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}

const restMutation = <Data, Body = Record<string, never>>(
  operation: string,
  field: string,
  rest: string,
  selection: string,
) =>
  gql<Data, RestVariables<Body>>(`
    mutation ${operation}($queryParams: Any, $body: Any) {
      ${field}(queryParams: $queryParams, body: $body) @rest(method: "POST", bodyKey: "body", ${rest}) ${selection}
    }
  `);

interface AddressBookData<Contact> {
  contacts: { body: { contacts: Contact[] | null } | null };
}

/** Fetches the people in the address book, each with all of their e-mails. */
export const SimpleContactsMutation = restMutation<
  AddressBookData<{ id: string; display_name: string; emails: string[]; nick: string }>
>('Contacts', 'contacts', 'path: "/api/v1/ab/smart{args.queryParams}"', '{ body { contacts } }');

/** Fetches the people that the address book suggests for a search text. */
export const SmartSuggestsMutation = restMutation<
  AddressBookData<{ id: string; display_name: string; email: string; nick: string }>
>(
  'SmartSuggestsMutation',
  'contacts',
  'path: "/api/v1/ab/smart/suggest{args.queryParams}"',
  '{ body { contacts } }',
);

interface KonvoContactsData {
  /** `sn` is the person's e-mail. */
  contacts: {
    results: {
      persons: { sn: string; firstName: string; lastName: string; friendly: string }[] | null;
    } | null;
  };
}

interface KonvoBody {
  /** The messenger's access token. */
  plovrek: string;
  reqId: string;
}

const konvoSelection = '{ results { persons { sn firstName lastName friendly } } }';

/** Fetches the user's contacts in the messenger. */
export const ZubraContactsGet = restMutation<KonvoContactsData, KonvoBody>(
  'ZubraContactsGet',
  'contacts',
  'endpoint: "konvo", path: "/rapi/contacts/get"',
  konvoSelection,
);

/** Fetches the people that the messenger finds for a search text. */
export const ZubraContactsSeachMutation = restMutation<
  KonvoContactsData,
  KonvoBody & { params: { keyword: string } }
>('ZubraContactsSeachMutation', 'contacts', 'endpoint: "konvo", path: "/rapi/search"', konvoSelection);

/** Creates a new call room. */
export const QuillonCallsMutation = restMutation<{ calls: { url: string | null } }>(
  'QuillonCallsMutation',
  'calls',
  'path: "/calls/api/v1/room"',
  '{ url }',
);
