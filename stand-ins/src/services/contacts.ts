/*
 * Searches the same list of people for two kinds of clients, the address book and the messenger.
 * Both searches use find, but each has its own token field, validation and response format. The
 * two address book routes differ just in how they shape a contact, so they pass that step as a
 * callback.
 */
import { type Exchange, fieldOf, json, jsonError, type RouteResponse } from '../http/exchange';
import type { Route } from '../http/Route';
import type { World } from '../World';

type Person = World['backend']['people'][number];

/**
 * Matches a part of the name, e-mail or nick, ignoring case and outer spaces. An empty text
 * matches everyone, because every string includes the empty one. The order of the list is kept.
 */
const find = (people: Person[], text: string): Person[] => {
  const wanted = text.trim().toLowerCase();
  return people.filter(({ name, email, nick }) =>
    [name, email, nick].some((field) => field.toLowerCase().includes(wanted)),
  );
};

/** Reads a parameter of the address book. Clients send them either in the query or in the body. */
const parameter = ({ url, body }: Exchange, name: string): string =>
  url.searchParams.get(name) ?? String(fieldOf(body, name) ?? '');

function searchAddressBook(
  exchange: Exchange,
  { tokens, backend }: World,
  toContact: (person: Person, id: string) => unknown,
): RouteResponse {
  // The token is read from the body alone, whereas the other parameters may also be in the query.
  if (!tokens.isValid(fieldOf(exchange.body, 'access_token'), 'quillon.api.contacts_smart')) {
    return json({ status: 403, body: 'token' });
  }
  const limit = Number(parameter(exchange, 'limit'));
  // A missing limit is read as an empty string, which Number turns into 0, so it is rejected just
  // like "2.5" or "abc".
  if (!Number.isInteger(limit) || limit < 1) return jsonError(400, '"limit" must be a positive integer');
  const email = parameter(exchange, 'email');
  if (email && email !== backend.userEmail) return jsonError(400, `"email" is not the user's: ${email}`);
  // The id is the person's position in the full list, counted from 1, not in the results. The
  // third person has the id "3" even as the only match, so ids agree between searches.
  const contacts = find(backend.people, parameter(exchange, 'search'))
    .slice(0, limit)
    .map((person) => toContact(person, String(backend.people.indexOf(person) + 1)));
  return json({ status: 200, body: { contacts } });
}

function searchMessenger({ body }: Exchange, { tokens, backend }: World, keyword: string): RouteResponse {
  if (!tokens.isValid(fieldOf(body, 'plovrek'))) return json({ status: 403 });
  if (!fieldOf(body, 'reqId')) return jsonError(400, '"reqId" is missing');
  const persons = find(backend.people, keyword).map(({ email, name }) => {
    // The first word is the first name and the rest is the last name: "Anna Maria Smith" gives
    // "Anna" and "Maria Smith". A single word leaves the last name empty.
    const [firstName = '', ...lastNames] = name.split(' ');
    return { sn: email, firstName, lastName: lastNames.join(' '), friendly: name };
  });
  return json({ status: { code: 20000 }, results: { persons } });
}

export const contacts: Route[] = [
  {
    server: 'address-book',
    method: 'POST',
    path: '/oauth-api/api/v1/ab/smart',
    respond: (exchange, world) =>
      searchAddressBook(exchange, world, ({ email, name, nick }, id) => ({
        id,
        display_name: name,
        emails: [email],
        nick,
      })),
  },
  {
    server: 'address-book',
    method: 'POST',
    path: '/oauth-api/api/v1/ab/smart/suggest',
    respond: (exchange, world) =>
      searchAddressBook(exchange, world, ({ email, name, nick }, id) => ({
        id,
        display_name: name,
        email,
        nick,
      })),
  },
  {
    server: 'messenger',
    method: 'POST',
    path: '/konvo-api/api/v65/rapi/contacts/get',
    // The empty keyword matches everyone, which makes this the full contact list.
    respond: (exchange, world) => searchMessenger(exchange, world, ''),
  },
  {
    server: 'messenger',
    method: 'POST',
    path: '/konvo-api/api/v65/rapi/search',
    respond(exchange, world) {
      const keyword = fieldOf(fieldOf(exchange.body, 'params'), 'keyword');
      // An empty keyword would return the full list, so a search has to name one.
      if (typeof keyword !== 'string' || !keyword) return jsonError(400, '"params" has no "keyword"');
      return searchMessenger(exchange, world, keyword);
    },
  },
];
