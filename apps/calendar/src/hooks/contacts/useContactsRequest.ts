import { useMutation } from '@apollo/client/react';
import type { RestVariables, TypedDocument } from '@quillon/calendar-api';
import { getOperationAST } from 'graphql';
import { useCallback, useMemo } from 'react';
import type { UserContact } from '../../helpers/contacts';

/** People to invite. */
export interface ContactsSource {
  /** Without a text, fetches the user's contacts. */
  search: (text?: string) => void;
  /** The latest result. It is empty during a request and after a failure. */
  state: { contacts: readonly UserContact[]; loading: boolean };
}

/** Returns a function that sends a request for contacts, and the state of that request. */
export function useContactsRequest<Data, Body>(
  mutation: TypedDocument<Data, RestVariables<Body>>,
  toContacts: (data: Data) => UserContact[],
) {
  const [mutate, { data, loading }] = useMutation<Data, RestVariables<Body>>(mutation, {
    fetchPolicy: 'no-cache',
  });
  const send = useCallback(
    (variables: Omit<RestVariables<Body>, 'isOauthRest'>) => {
      mutate({ variables: { isOauthRest: true, ...variables } }).catch((error: Error) => {
        // The error itself can carry the request, and with it the access token.
        console.error(`${getOperationAST(mutation)?.name?.value}: ${error.message}`);
      });
    },
    [mutate],
  );
  const state = useMemo(
    (): ContactsSource['state'] => ({ contacts: data ? toContacts(data) : [], loading }),
    [data, loading],
  );
  return { send, state };
}
