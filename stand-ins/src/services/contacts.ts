import { type Answer, type Exchange, fieldOf, json, refuse } from '../http/exchange';
import type { Route } from '../http/Route';
import type { World } from '../World';

type Person = World['backend']['people'][number];

const find = (people: Person[], text: string): Person[] => {
  const wanted = text.trim().toLowerCase();
  return people.filter(({ name, email, nick }) =>
    [name, email, nick].some((field) => field.toLowerCase().includes(wanted)),
  );
};

/** Reads a parameter of the address book. Clients send them either in the query or in the body. */
const parameter = ({ url, body }: Exchange, name: string): string =>
  url.searchParams.get(name) ?? String(fieldOf(body, name) ?? '');

function answerAddressBook(
  exchange: Exchange,
  { tokens, backend }: World,
  toContact: (person: Person, id: string) => unknown,
): Answer {
  if (!tokens.isValid(fieldOf(exchange.body, 'access_token'), 'quillon.api.contacts_smart')) {
    return json({ status: 403, body: 'token' });
  }
  const limit = Number(parameter(exchange, 'limit'));
  if (!Number.isInteger(limit) || limit < 1) return refuse(400, '"limit" is a number from 1');
  const email = parameter(exchange, 'email');
  if (email && email !== backend.userEmail) return refuse(400, `"email" names somebody else: ${email}`);
  const contacts = find(backend.people, parameter(exchange, 'search'))
    .slice(0, limit)
    .map((person) => toContact(person, String(backend.people.indexOf(person) + 1)));
  return json({ status: 200, body: { contacts } });
}

function answerMessenger({ body }: Exchange, { tokens, backend }: World, keyword: string): Answer {
  if (!tokens.isValid(fieldOf(body, 'plovrek'))) return json({ status: 403 });
  if (!fieldOf(body, 'reqId')) return refuse(400, '"reqId" is missing');
  const persons = find(backend.people, keyword).map(({ email, name }) => {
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
    answer: (exchange, world) =>
      answerAddressBook(exchange, world, ({ email, name, nick }, id) => ({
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
    answer: (exchange, world) =>
      answerAddressBook(exchange, world, ({ email, name, nick }, id) => ({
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
    answer: (exchange, world) => answerMessenger(exchange, world, ''),
  },
  {
    server: 'messenger',
    method: 'POST',
    path: '/konvo-api/api/v65/rapi/search',
    answer(exchange, world) {
      const keyword = fieldOf(fieldOf(exchange.body, 'params'), 'keyword');
      if (typeof keyword !== 'string' || !keyword) return refuse(400, '"params" holds no "keyword"');
      return answerMessenger(exchange, world, keyword);
    },
  },
];
