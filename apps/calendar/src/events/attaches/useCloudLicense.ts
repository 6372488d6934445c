import { AcceptCloudLicenseMutation, CloudUserInfoMutation, MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { useCallback, useRef } from 'react';
import { withTimeout } from '../../utils/withTimeout';
import { cloudPaths } from './cloudPaths';
import { useRestMutation } from './useRestMutation';

/** Request timeout. Until the response, picked files aren't uploaded and the form can't be saved. */
const LONGEST_WAIT = 10 * MILLISEC_IN_SEC;

/** Checks and accepts the file cloud's licence agreement, without which a user has no storage. */
export function useCloudLicense() {
  const getUserInfo = useRestMutation(CloudUserInfoMutation);
  const accept = useRestMutation(AcceptCloudLicenseMutation);
  const known = useRef<Promise<boolean>>(null);

  /** Resolves with whether the agreement is accepted. If the request fails, resolves with false and caches nothing. */
  const checkLicense = useCallback((): Promise<boolean> => {
    known.current ??= withTimeout(
      getUserInfo,
      LONGEST_WAIT,
    )(cloudPaths.userInfo).then(
      (answer) => Boolean(answer?.getCloudUserInfo?.agreed_la),
      () => {
        known.current = null;
        return false;
      },
    );
    return known.current;
  }, [getUserInfo]);

  /** Never rejects: if the agreement couldn't be accepted, the upload fails with its own error. */
  const acceptLicense = useCallback(async (): Promise<void> => {
    try {
      await withTimeout(accept, LONGEST_WAIT)(cloudPaths.acceptLicense);
      known.current = Promise.resolve(true);
    } catch {}
  }, [accept]);

  return { checkLicense, acceptLicense };
}
