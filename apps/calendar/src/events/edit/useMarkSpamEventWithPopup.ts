import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useMarkEventSpam } from '../../hooks/events/useMarkEventSpam';
import { useOneAtATime } from '../../utils/useOneAtATime';

/** Reports the open event as spam, without a question. A failure leaves everything as it is. */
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
