import { useApolloClient } from '@apollo/client/react';
import { GqlCallsMutation, MILLISEC_IN_SEC, QuillonCallsMutation } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { CallsApiType } from '../../services/appConfiguration';
import { withTimeout } from '../../utils/withTimeout';

/** Request timeout. The form can't be saved while a link is being created. */
const REQUEST_TIMEOUT = 20 * MILLISEC_IN_SEC;

/** Creates a call for the user with this e-mail. Rejects if no link could be created. */
export type CreateLink = (options: { email: string }) => Promise<string>;

export function requireLink(link: string | null | undefined): string {
  if (!link) throw new Error('The answer holds no call link');
  return link;
}

/** Creates a room in the call service. */
export function useQuillonCalls(): CreateLink {
  const client = useApolloClient();
  return useCallback(async () => {
    const request = withTimeout(
      () => client.mutate({ mutation: QuillonCallsMutation, variables: { isOauthRest: true, body: {} } }),
      REQUEST_TIMEOUT,
    );
    return requireLink((await request()).data?.calls?.url);
  }, [client]);
}

/** Requests a call from the calendar's server. */
export function useGqlCalls(): CreateLink {
  const client = useApolloClient();
  return useCallback(
    async ({ email }) => {
      const request = withTimeout(
        () => client.mutate({ mutation: GqlCallsMutation, variables: { input: { userEmail: email } } }),
        REQUEST_TIMEOUT,
      );
      return requireLink((await request()).data?.createCallLink?.link);
    },
    [client],
  );
}

export function useCalls(type: CallsApiType): CreateLink {
  const createRoom = useQuillonCalls();
  const createCall = useGqlCalls();
  return type === CallsApiType.QuillonCalls ? createRoom : createCall;
}
