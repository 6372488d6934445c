/*
 * Sends the typed keyword with the OAuth access token, 500 ms after the last call of `search`. An
 * empty keyword or a missing token sends nothing.
 */
import { ZubraContactsSeachMutation } from '@quillon/calendar-api';
import { debounce } from 'es-toolkit';
import { useMemo } from 'react';
import { responseToContacts } from '../../helpers/contacts';
import { useOauthService } from '../../services/container';
import { randomUuid } from '../../utils/randomUuid';
import { type ContactsSource, useContactsRequest } from './useContactsRequest';

const DELAY = 500;

/** Searches for people in the messenger, debounced until the user stops typing. */
export function useKonvoSmartSuggests(): ContactsSource {
  const plovrek = useOauthService()?.accessToken;
  const { send, state } = useContactsRequest(ZubraContactsSeachMutation, responseToContacts);
  // The memo keeps one debounce timer across renders. A timer made per render couldn't cancel the
  // previous one's pending call.
  const search = useMemo(
    () =>
      debounce((keyword = '') => {
        if (plovrek && keyword) send({ body: { plovrek, reqId: randomUuid(), params: { keyword } } });
      }, DELAY),
    [plovrek],
  );
  return { search, state };
}
