import { AcceptCloudLicenseMutation, CloudUserInfoMutation, MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { useCallback, useRef } from 'react';
import { withTimeout } from '../../utils/withTimeout';
import { cloudPaths } from './cloudPaths';
import { useRestMutation } from './useRestMutation';

/** Picked files wait for the answer, and the form waits for them. */
const LONGEST_WAIT = 10 * MILLISEC_IN_SEC;

/** Whether the user has accepted the file cloud's licence agreement: nobody has a storage without it. */
export function useCloudLicense() {
  const getUserInfo = useRestMutation(CloudUserInfoMutation);
  const accept = useRestMutation(AcceptCloudLicenseMutation);
  const known = useRef<Promise<boolean>>(null);

  /** Asks the cloud until it has answered once. Somebody of whom nothing is known has not accepted. */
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

  /** Never rejects: an upload that is not allowed says so itself. */
  const acceptLicense = useCallback(async (): Promise<void> => {
    try {
      await withTimeout(accept, LONGEST_WAIT)(cloudPaths.acceptLicense);
      known.current = Promise.resolve(true);
    } catch {}
  }, [accept]);

  return { checkLicense, acceptLicense };
}
