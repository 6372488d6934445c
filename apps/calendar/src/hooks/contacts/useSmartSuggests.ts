/*
 * Sends the typed text 100 ms after the last call of `search`, and maps the answer to a list,
 * empty if the answer has no contacts.
 */
import { SmartSuggestsMutation, toQueryParams } from '@quillon/calendar-api';
import { debounce } from 'es-toolkit';
import { useMemo } from 'react';
import { smartSuggestsMap } from '../../helpers/contacts';
import { type ContactsSource, useContactsRequest } from './useContactsRequest';

const DELAY = 100;

/** Searches for people in the address book, debounced until the user stops typing. */
export function useSmartSuggests(email: string): ContactsSource {
  const { send, state } = useContactsRequest(SmartSuggestsMutation, ({ contacts }) =>
    smartSuggestsMap(contacts?.body?.contacts ?? []),
  );
  const search = useMemo(
    () =>
      debounce((text = '') => {
        // Blank text is sent too: both no argument and "  " become an empty search string.
        send({ queryParams: toQueryParams({ limit: 20, email, search: text.trim() }), body: {} });
      }, DELAY),
    [email],
  );
  return { search, state };
}
