import { send } from '@quillon-core/bridge';
import { captureException, setReportedUser } from '../../common/errorReporter/errorReporter';
import type { PageLogger } from '../../common/logger/Logger';
import type { UserService } from '../../common/user/UserService';
import { openHostGate } from './openHostGate';
import { retry } from './retry';

/**
 * Loads the user beside the first render, and tells the host when that fails. `onLateUser` is called when the user
 * could be loaded after all: whatever else was asked for at the start has most likely failed, too.
 */
export async function loadUser(
  userService: Pick<UserService, 'fetch'>,
  loggerService: Pick<PageLogger, 'sendToZelq'>,
  onLateUser: () => void,
): Promise<void> {
  const fetchUser = async () => {
    const user = await userService.fetch();
    if (!user) throw new Error('The user could not be loaded');
    return user;
  };
  const { email } = await fetchUser().catch(async (error) => {
    // The code of the first page may be missing for the same reason, and the host would hear nothing until it comes.
    openHostGate();
    send('onErrorOccurred', 'Internet problem', 'Failed to load calendar');
    captureException(error);
    const user = await retry(fetchUser);
    onLateUser();
    return user;
  });
  setReportedUser(email);
  loggerService.sendToZelq({ type: 'setUserID', userid: email });
  loggerService.sendToZelq({ type: 'pageView', start: Date.now() });
}
