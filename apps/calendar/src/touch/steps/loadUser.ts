import { send } from '@quillon-core/bridge';
import { captureException, setReportedUser } from '../../common/errorReporter/errorReporter';
import type { PageLogger } from '../../common/logger/Logger';
import type { UserService } from '../../common/user/UserService';

/** Loads the user beside the first render, and tells the host when the calendar cannot know its user. */
export async function loadUser(userService: UserService, loggerService: PageLogger): Promise<void> {
  try {
    const user = await userService.fetch();
    if (!user) throw new Error('The user could not be loaded');
    setReportedUser(user.email);
    loggerService.sendToZelq({ type: 'setUserID', userid: user.email });
    loggerService.sendToZelq({ type: 'pageView', start: Date.now() });
  } catch (error) {
    send('onErrorOccurred', 'Internet problem', 'Failed to load calendar');
    captureException(error);
  }
}
