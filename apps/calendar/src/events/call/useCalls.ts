import { useApolloClient } from '@apollo/client/react';
import { GqlCallsMutation, MILLISEC_IN_SEC, QuillonCallsMutation } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { CallsApiType } from '../../services/appConfiguration';
import { withTimeout } from '../../utils/withTimeout';

/** A form waits for its link before it can be saved. */
const LONGEST_WAIT = 20 * MILLISEC_IN_SEC;

/** Creates a call for the person with that e-mail. Rejects when no link comes of it. */
export type CreateLink = (options: { email: string }) => Promise<string>;

export function checkLink(link: string | null | undefined): string {
  if (!link) throw new Error('The answer holds no call link');
  return link;
}

/** Opens a room of the call service. */
export function useQuillonCalls(): CreateLink {
  const client = useApolloClient();
  return useCallback(async () => {
    const request = withTimeout(
      () => client.mutate({ mutation: QuillonCallsMutation, variables: { isOauthRest: true, body: {} } }),
      LONGEST_WAIT,
    );
    return checkLink((await request()).data?.calls?.url);
  }, [client]);
}

/** Asks the calendar's own back end for a call. */
export function useGqlCalls(): CreateLink {
  const client = useApolloClient();
  return useCallback(
    async ({ email }) => {
      const request = withTimeout(
        () => client.mutate({ mutation: GqlCallsMutation, variables: { input: { userEmail: email } } }),
        LONGEST_WAIT,
      );
      return checkLink((await request()).data?.createCallLink?.link);
    },
    [client],
  );
}

export function useCalls(type: CallsApiType): CreateLink {
  const createRoom = useQuillonCalls();
  const createCall = useGqlCalls();
  return type === CallsApiType.QuillonCalls ? createRoom : createCall;
}
