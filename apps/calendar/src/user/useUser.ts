import type { DocumentNode, ErrorLike, TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { type User, UserQuery } from '@quillon/calendar-api';
import { useOnQueryLoaded } from '../common/graphql/useOnQueryLoaded';
import { defaultUser } from '../common/user/defaultUser';

interface UseUserOptions<UserPart> {
  /** Defaults to "cache-first". */
  fetchPolicy?: WatchQueryFetchPolicy;
  skip?: boolean;
  /** Called whenever the query has finished loading without an error. */
  onCompleted?: (data: { user: UserPart }) => void;
}

interface UserResult<UserPart> {
  /** The default user until the record is loaded. */
  user: UserPart;
  loading: boolean;
  loaded: boolean;
  error?: ErrorLike;
}

/** Returns the signed-in user's record, or the part of it that the query requests. */
export function useUser<UserPart = User>(
  query?: TypedDocumentNode<{ user: UserPart }, Record<string, never>>,
  options?: UseUserOptions<UserPart>,
): UserResult<UserPart>;
export function useUser(
  query: DocumentNode = UserQuery,
  { onCompleted, ...options }: UseUserOptions<unknown> = {},
): UserResult<unknown> {
  const result = useQuery<{ user: unknown }>(query, { fetchPolicy: 'cache-first', ...options });
  useOnQueryLoaded(result, { onCompleted });
  const { data, loading, error } = result;
  return { user: data?.user ?? defaultUser, loading, loaded: Boolean(data?.user), error };
}
