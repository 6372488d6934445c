/*
 * Asks for the contacts with the OAuth access token and a new `konvoReqId()` for the request.
 * Without a token `search` sends nothing; once the token changes, `search` becomes a new function
 * that uses it.
 */
import { ZubraContactsGet } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { konvoReqId, responseToContacts } from '../../helpers/contacts';
import { useOauthService } from '../../services/container';
import { type ContactsSource, useContactsRequest } from './useContactsRequest';

/** The user's contacts in the messenger. */
export function useKonvoSimpleContacts(): ContactsSource {
  const plovrek = useOauthService()?.accessToken;
  const { send, state } = useContactsRequest(ZubraContactsGet, responseToContacts);
  const search = useCallback(() => {
    if (plovrek) send({ body: { plovrek, reqId: konvoReqId() } });
  }, [plovrek]);
  return { search, state };
}
