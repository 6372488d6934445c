import { useApolloClient } from '@apollo/client/react';
import { CalendarsQuery, type UID } from '@quillon/calendar-api';
import { useRef, useState } from 'react';
import { messageManager } from '../../components/toasts/MessageManager';
import type { CalendarError } from '../../hooks/calendars/calendarErrors';
import type { CalendarFormState } from '../../hooks/calendars/getEditCalendarFormState';
import { useUpdateCalendarWithAttendees } from '../../hooks/calendars/useUpdateCalendarWithAttendees';
import { randomUuid } from '../../utils/randomUuid';
import { useLatest } from '../../utils/useLatest';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { findSavedCalendar, type SavedCalendar } from './findSavedCalendar';

/** Refetching this query updates every list of calendars. */
export const refetchCalendars = { refetchQueries: [CalendarsQuery] };

interface SaveCalendarOptions {
  formState: CalendarFormState;
  /** Whether the form can be saved. */
  isValid: boolean;
  enableAttendees?: boolean;
  /** The saved calendar that the form was opened with. If absent, `create` is called to save a new one. */
  saved?: SavedCalendar;
  create?: (uid: UID, state: CalendarFormState) => Promise<unknown>;
  onSuccess: () => void;
  onError: (error: CalendarError, retry: () => void) => void;
}

/**
 * Saves an open calendar form. A retry sends the values that failed to save. Changes made since then, or while a
 * request was in progress, are sent afterwards, so that they aren't lost when the form closes.
 */
export function useSaveCalendar(options: SaveCalendarOptions) {
  const client = useApolloClient();
  const { updateCalendar } = useUpdateCalendarWithAttendees(
    options.enableAttendees ?? false,
    refetchCalendars,
  );
  const latest = useLatest({ ...options, updateCalendar });
  const [isSaving, setIsSaving] = useState(false);
  const formRef = useRef<HTMLDivElement>(null);
  const saved = useRef(options.saved ?? null);
  /** The values sent last, until they are known to be saved. */
  const uncertain = useRef<SavedCalendar>(null);

  const send = async (state: CalendarFormState) => {
    if (uncertain.current) saved.current = await findSavedCalendar(client, uncertain.current, saved.current);
    const { create, updateCalendar } = latest.current;
    const uid = saved.current?.uid ?? randomUuid().toUpperCase();
    uncertain.current = { uid, state };
    if (saved.current) await updateCalendar(uid, saved.current.state, state);
    else await create?.(uid, state);
    saved.current = uncertain.current;
    uncertain.current = null;
  };

  const save: (attempt: CalendarFormState) => Promise<void> = useOneAtATime(async (attempt) => {
    if (!latest.current.isValid) {
      formRef.current?.querySelector('[role=alert]')?.scrollIntoView({ block: 'center' });
      return;
    }
    messageManager.hide();
    setIsSaving(true);
    try {
      await send(attempt);
      for (let sent = attempt; sent !== latest.current.formState; ) {
        if (!latest.current.isValid) return;
        sent = latest.current.formState;
        await send(sent);
      }
    } catch (error) {
      latest.current.onError(error as CalendarError, () => save(attempt));
      return;
    } finally {
      setIsSaving(false);
    }
    latest.current.onSuccess();
  });

  return { save: () => save(latest.current.formState), isSaving, formRef };
}
