import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useMarkEventSpam } from '../../hooks/events/useMarkEventSpam';
import { useOneAtATime } from '../../utils/useOneAtATime';

/** Returns a function that reports the open event as spam without asking the user. Errors are ignored. */
export function useMarkSpamEventWithPopup({ uid, calendar }: FormEvent, onSuccess?: () => void) {
  const markEventSpam = useMarkEventSpam();
  return useOneAtATime(async () => {
    try {
      await markEventSpam({ uid, calendar: calendar.uid }, true);
    } catch {
      return;
    }
    onSuccess?.();
  });
}
