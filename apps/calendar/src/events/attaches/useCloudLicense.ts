import { AcceptCloudLicenseMutation, CloudUserInfoMutation, MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { useCallback, useRef } from 'react';
import { withTimeout } from '../../utils/withTimeout';
import { cloudPaths } from './cloudPaths';
import { useRestMutation } from './useRestMutation';

/** Request timeout. Until the response, picked files aren't uploaded and the form can't be saved. */
const REQUEST_TIMEOUT = 10 * MILLISEC_IN_SEC;

/** Checks and accepts the file cloud's licence agreement, without which a user has no storage. */
export function useCloudLicense() {
  const getUserInfo = useRestMutation(CloudUserInfoMutation);
  const accept = useRestMutation(AcceptCloudLicenseMutation);
  const licenseCheck = useRef<Promise<boolean>>(null);

  /** Resolves with whether the agreement is accepted. If the request fails, resolves with false and caches nothing. */
  const checkLicense = useCallback((): Promise<boolean> => {
    licenseCheck.current ??= withTimeout(
      getUserInfo,
      REQUEST_TIMEOUT,
    )(cloudPaths.userInfo).then(
      (response) => Boolean(response?.getCloudUserInfo?.agreed_la),
      () => {
        licenseCheck.current = null;
        return false;
      },
    );
    return licenseCheck.current;
  }, [getUserInfo]);

  /** Never rejects: if the agreement couldn't be accepted, the upload fails with its own error. */
  const acceptLicense = useCallback(async (): Promise<void> => {
    try {
      await withTimeout(accept, REQUEST_TIMEOUT)(cloudPaths.acceptLicense);
      licenseCheck.current = Promise.resolve(true);
    } catch {
      // It may be accepted all the same, for example if the response was empty. Check again before the next upload.
      licenseCheck.current = null;
    }
  }, [accept]);

  return { checkLicense, acceptLicense };
}
