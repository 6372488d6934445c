import { ApolloLink } from '@apollo/client/link';
import { ErrorLink } from '@apollo/client/link/error';
import type { GraphQLFormattedError } from 'graphql';
import { tap } from 'rxjs';
import { captureMessage } from '../../errorReporter/errorReporter';
import type { Logger } from '../../logger/Logger';
import { getGraphQLErrors } from '../errors';
import type { FetchResponse } from './fetchResponse';
import { jsonTail } from './jsonTail';
import type { Operation } from './types';

const LOG_DATA_LENGTH = 100;
const loggedHeaders = ['x-request-id'];

export const getLoggerHeaders = (response?: Pick<FetchResponse, 'headers'>) =>
  response ? Object.fromEntries(loggedHeaders.map((name) => [name, response.headers[name] ?? null])) : null;

/** Whether the response lacks some of its data, but is still usable. */
export const hasPartialError = (errors?: readonly GraphQLFormattedError[]): boolean =>
  errors?.some(({ message }) => message.includes('partial')) ?? false;

/** The response that the HTTP link has stored in the operation's context. */
const getResponse = (operation: Operation): FetchResponse | undefined => operation.getContext().response;

/** Logs each operation before it is sent, and the end of each usable response. */
export const createResponseLoggerLink = (logger?: Logger): ApolloLink =>
  new ApolloLink((operation, forward) => {
    const { operationName, variables } = operation;
    logger?.log.add('apollo request', { operationName, variables });
    return forward(operation).pipe(
      tap(({ data, errors }) => {
        if (errors?.length && !hasPartialError(errors)) return;
        const response = getResponse(operation);
        logger?.log.add('apollo response', {
          operationName,
          code: response?.status,
          data: jsonTail(data, LOG_DATA_LENGTH),
          headers: getLoggerHeaders(response),
        });
      }),
    );
  });

/** Logs each failure, and reports it if the HTTP status isn't 200 or if there was no response. */
export const createErrorLoggerLink = (logger?: Logger): ApolloLink =>
  new ErrorLink(({ error, operation }) => {
    const { operationName, variables } = operation;
    const response = getResponse(operation);
    const headers = getLoggerHeaders(response);
    const code = response?.status;

    if (code !== 200) {
      captureMessage(`GQL Error with response_code ${code ?? 0} ${operationName}`, {
        level: 'error',
        extra: { variables, operationName },
      });
    }
    const errors = getGraphQLErrors(error);
    if (errors.length) logger?.log.error('apollo graphql error', { operationName, code, headers, errors });
    else logger?.log.error('apollo network error', { operationName, code, headers });
  });
