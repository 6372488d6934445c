/*
 * Creates call links by the chosen method and remembers that method for the next form. The choice
 * lives in one reactive variable shared by the forms and, under one key, in the bridge's storage.
 * An effect fills the variable from the storage, and `createCallLink` writes both before it
 * requests the link. Storage errors are logged and swallowed, so a failing storage doesn't keep a
 * link from being created.
 */
import { makeVar } from '@apollo/client/core';
import { useReactiveVar } from '@apollo/client/react';
import { getStorage } from '@quillon-core/bridge';
import { useEffect, useRef } from 'react';
import type { PageLogger } from '../../../common/logger/Logger';
import { useVantrel } from '../../../hooks/useVantrel';
import { settings } from '../../../settings';
import { enumMember } from '../../../utils/enumMember';
import { requireLink, useGqlCalls, useQuillonCalls } from '../useCalls';
import { CallCreationMethod } from './callMethods';
import { OrvelCallsClient, type OrvelSdk } from './OrvelCallsClient';

const STORAGE_KEY = 'callMethod';

/** The last used method, shared by all forms. Undefined until it is read from the storage, null if there is none. */
const selectedMethodVar = makeVar<CallCreationMethod | null | undefined>(undefined);

const countStorageError = (logger: PageLogger, error: unknown) =>
  logger.send('err_from_storage_work', {
    rlog: 'err_from_storage_work',
    rlog_message: { error: String(error) },
  });

async function readMethod(logger: PageLogger): Promise<CallCreationMethod | null> {
  try {
    const storage = await getStorage(logger);
    // Ends in null rather than undefined, because undefined means that the storage hasn't been
    // read yet.
    return enumMember(CallCreationMethod, await storage.getItem(STORAGE_KEY)) ?? null;
  } catch (error) {
    countStorageError(logger, error);
    return null;
  }
}

async function storeMethod(method: CallCreationMethod, logger: PageLogger): Promise<void> {
  try {
    const storage = await getStorage(logger);
    await storage.setItem(STORAGE_KEY, method);
  } catch (error) {
    countStorageError(logger, error);
  }
}

function makeOrvelClient(): OrvelCallsClient {
  const client = new OrvelCallsClient(window.Orvel as OrvelSdk);
  client.init(settings.orvelApiId);
  return client;
}

/** Creates call links by any of the methods, and remembers the last one. */
export function useCreateCallLink({ email }: { email: string }) {
  const logger = useVantrel();
  const selectedMethod = useReactiveVar(selectedMethodVar);
  const createRoom = useQuillonCalls();
  const createTeamsCall = useGqlCalls();
  const orvelClient = useRef<OrvelCallsClient>(null);

  useEffect(() => {
    // Calling the variable with a value sets it. `readMethod` turns its own errors into null, so a
    // failed read also ends the undefined state.
    readMethod(logger).then(selectedMethodVar);
  }, [logger]);

  /** Rejects if no link could be created. */
  const createCallLink = async (method: CallCreationMethod): Promise<string> => {
    // Set before the request, so the choice is kept even if no link can be created.
    selectedMethodVar(method);
    await storeMethod(method, logger);
    switch (method) {
      case CallCreationMethod.ORVEL:
        // Made on first use and then kept for this component, so `init` runs once per mounted form
        // rather than once per link.
        orvelClient.current ??= makeOrvelClient();
        return requireLink(await orvelClient.current.createLink());
      case CallCreationMethod.ORVEL_TEAMS:
        return createTeamsCall({ email });
      case CallCreationMethod.QUILLON:
        return createRoom({ email });
    }
  };
  return { selectedMethod, createCallLink };
}
