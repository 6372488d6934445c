/*
 * Holds which calendars are selected and which answer is being sent, and turns button clicks into
 * one request for the whole selection. An empty selection or a failed request ends in a toast, and
 * a successful one in a counter.
 */
import { CalendarReaction, type ListedCalendar, type UID } from '@quillon/calendar-api';
import { useState } from 'react';
import { messageManager } from '../../components/toasts/MessageManager';
import { useVantrel } from '../../hooks/useVantrel';
import { useUpdateEffect } from '../../utils/useUpdateEffect';
import { useReactCalendars } from './useReactCalendars';

/**
 * Verbs that complete the sentence in the toast about an empty selection.
 */
const CalendarReactionText: Record<CalendarReaction, string> = {
  [CalendarReaction.ACCEPT]: 'принять',
  [CalendarReaction.DECLINE]: 'отклонить',
};

/** A single calendar is selected by default. */
const getDefaultSelection = (calendars: readonly ListedCalendar[]): ReadonlySet<UID> =>
  new Set(calendars.length === 1 ? calendars.map(({ uid }) => uid) : []);

/** Manages the selection of unaccepted calendars, and accepts or declines the selected ones. */
export function useUnacceptedCalendars(calendars: readonly ListedCalendar[]) {
  const logger = useVantrel();
  const reactCalendars = useReactCalendars();
  const [pendingStatus, setPendingStatus] = useState<CalendarReaction | null>(null);
  const [checkedState, setCheckedState] = useState(() => getDefaultSelection(calendars));
  // Drops uids that may no longer be listed, and selects the remaining calendar when only one is
  // left.
  useUpdateEffect(() => setCheckedState(getDefaultSelection(calendars)), [calendars]);

  const onSelect = (uid: UID) =>
    setCheckedState((previous) => {
      // The copy is needed because React skips the re-render if it gets the same Set object back.
      const next = new Set(previous);
      // Set.delete returns false if the uid was absent, so a single call both removes a selected
      // uid and detects one to add.
      if (!next.delete(uid)) next.add(uid);
      return next;
    });

  const submit = async (status: CalendarReaction, selection: ReadonlySet<UID>): Promise<void> => {
    if (selection.size === 0) {
      const error = `Выберите календарь, чтобы ${CalendarReactionText[status]}`;
      messageManager.show({ error, withButton: false });
      return;
    }
    setPendingStatus(status);
    try {
      await reactCalendars({ calendars: selection, status });
      logger.send(`needs_action_calendars_${status.toLowerCase()}`, { count: selection.size });
    } catch {
      // The retry uses the selection of the failed attempt, even if the user has changed the
      // checkboxes since.
      messageManager.show({ error: 'Что-то пошло не так!', onClick: () => submit(status, selection) });
    } finally {
      setPendingStatus(null);
    }
  };

  return {
    pendingStatus,
    checkedState,
    onSubmit: () => submit(CalendarReaction.ACCEPT, checkedState),
    onDecline: () => submit(CalendarReaction.DECLINE, checkedState),
    onSelect,
  };
}
