/*
 * Gives the links short names for Apollo's namespaced types.
 */
import type { ApolloLink } from '@apollo/client/link';

export type Operation = ApolloLink.Operation;
export type Forward = ApolloLink.ForwardFunction;
export type Result = ApolloLink.Result;
