import { randomUuid } from '../utils/randomUuid';

/** Somebody who can be invited. */
export interface UserContact {
  id: string;
  email: string;
  name: string;
  nick: string;
}

/** A contact from the legacy front end. It may have no id. */
export type HubContact = Omit<UserContact, 'id'> & { id?: string };

/** A person in the address book, with one e-mail. */
export interface AddressBookContact {
  id: string;
  display_name: string;
  email: string;
  nick: string;
}

/** A person in the address book's plain list, with all their e-mails. */
export type AddressBookListItem = Omit<AddressBookContact, 'email'> & { emails?: string[] | null };

/** The messenger's response to a search or to a request for its contact list. */
export interface KonvoContacts {
  results?: {
    persons?: { sn: string; firstName: string; lastName: string; friendly: string }[] | null;
  } | null;
}

const enoughFounded = 20;

/** The first 20 contacts whose e-mail or name contains the text, in any letter case. */
export function searchContacts(text: string, contacts: readonly HubContact[]): HubContact[] {
  const searchText = text.toLowerCase();
  const found: HubContact[] = [];
  for (const contact of contacts) {
    if (found.length === enoughFounded) break;
    if ([contact.email, contact.name].some((field) => field.toLowerCase().includes(searchText)))
      found.push(contact);
  }
  return found;
}

export const hubUserContactDecoder = (contact: HubContact): UserContact => ({
  id: contact.email,
  ...contact,
});

export const smartSuggestContactDecoder = ({
  id,
  display_name,
  email,
  nick,
}: AddressBookContact): UserContact => ({ id, email, name: display_name, nick });

/** Leaves out people without an e-mail, who can't be invited. */
export const smartSuggestsMap = (items: readonly AddressBookContact[]): UserContact[] =>
  items.filter(({ email }) => email).map(smartSuggestContactDecoder);

/** Returns a separate contact for each e-mail of a person. */
export const simpleContactsMap = (items: readonly AddressBookListItem[]): UserContact[] =>
  items.flatMap(({ emails, ...item }) =>
    smartSuggestsMap((emails ?? []).map((email) => ({ ...item, email }))),
  );

/** The messenger uses e-mails as ids. */
const toUserContact = ({ sn, friendly }: { sn: string; friendly: string }): UserContact => ({
  id: sn,
  email: sn,
  name: friendly,
  nick: friendly,
});

export const resultToContacts = (response?: KonvoContacts | null): UserContact[] =>
  response?.results?.persons?.map(toUserContact) ?? [];

export const responseToContacts = (data?: { contacts?: KonvoContacts | null } | null): UserContact[] =>
  resultToContacts(data?.contacts);

/** Returns a unique id, which every request to the messenger needs. */
export const konvoReqId = (): string => `calendar_${randomUuid()}-${Date.now()}`;
