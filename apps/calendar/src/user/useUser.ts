import type { DocumentNode, ErrorLike, TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { type User, UserQuery } from '@quillon/calendar-api';
import { useQueryAnswers } from '../common/graphql/useQueryAnswers';
import { defaultUser } from '../common/user/defaultUser';

interface UseUserOptions<UserPart> {
  /** Defaults to "cache-first". */
  fetchPolicy?: WatchQueryFetchPolicy;
  skip?: boolean;
  /** Called whenever the query has finished loading without an error. */
  onCompleted?: (data: { user: UserPart }) => void;
}

interface UserAnswer<UserPart> {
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
): UserAnswer<UserPart>;
export function useUser(
  query: DocumentNode = UserQuery,
  { onCompleted, ...options }: UseUserOptions<unknown> = {},
): UserAnswer<unknown> {
  const answer = useQuery<{ user: unknown }>(query, { fetchPolicy: 'cache-first', ...options });
  useQueryAnswers(answer, { onCompleted });
  const { data, loading, error } = answer;
  return { user: data?.user ?? defaultUser, loading, loaded: Boolean(data?.user), error };
}
