/*
 * Asks for the contacts in their simple form and maps the answer to a list, which is empty if the
 * answer has no contacts.
 */
import { SimpleContactsMutation, toQueryParams } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { simpleContactsMap } from '../../helpers/contacts';
import { useLatest } from '../../utils/useLatest';
import { type ContactsSource, useContactsRequest } from './useContactsRequest';

/** Up to 20 people from the user's address book. */
export function useSimpleContacts(userEmail: string): ContactsSource {
  const { send, state } = useContactsRequest(SimpleContactsMutation, ({ contacts }) =>
    simpleContactsMap(contacts?.body?.contacts ?? []),
  );
  // `search` reads the address when it runs, so it can stay the same function for every render.
  const email = useLatest(userEmail);
  const search = useCallback(() => {
    send({ queryParams: toQueryParams({ limit: 20, simple: true, email: email.current }), body: {} });
  }, []);
  return { search, state };
}
