import { send } from '@quillon-core/bridge';
import { captureException, setReportedUser } from '../../common/errorReporter/errorReporter';
import type { PageLogger } from '../../common/logger/Logger';
import type { UserService } from '../../common/user/UserService';
import { openHostGate } from './openHostGate';
import { retry } from './retry';

/**
 * Loads the user in parallel with the first render, and tells the host if that fails. `onRetrySuccess` is called when
 * a retry succeeds: the other requests at the start have most likely failed, too.
 */
export async function loadUser(
  userService: Pick<UserService, 'fetch'>,
  loggerService: Pick<PageLogger, 'sendToZelq'>,
  onRetrySuccess: () => void,
): Promise<void> {
  const fetchUser = async () => {
    const user = await userService.fetch();
    if (!user) throw new Error('The user could not be loaded');
    return user;
  };
  const { email } = await fetchUser().catch(async (error) => {
    // The first page's code may not have loaded for the same reason. Until it does, the host would get no messages.
    openHostGate();
    send('onErrorOccurred', 'Internet problem', 'Failed to load calendar');
    captureException(error);
    const user = await retry(fetchUser);
    onRetrySuccess();
    return user;
  });
  setReportedUser(email);
  loggerService.sendToZelq({ type: 'setUserID', userid: email });
  loggerService.sendToZelq({ type: 'pageView', start: Date.now() });
}
