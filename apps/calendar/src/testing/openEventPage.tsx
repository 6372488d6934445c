/*
 * Runs the editing, deleting and answering hooks of an event page in one small component, so that
 * tests can make changes through the client's own logic. The popups those hooks ask for are never
 * displayed: `showPopup` at once calls the handler that confirming would call, using the choice
 * stored by `save` or `delete`. Results don't come back as return values but are written to
 * `outcome` and `retry` of the returned page, which a test watches.
 */
import { type Event, RecurrenceRange } from '@quillon/calendar-api';
import { createRef } from 'react';
import { vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { messageManager } from '../components/toasts/MessageManager';
import { useDeleteEventWithPopup } from '../events/edit/useDeleteEventWithPopup';
import { useFormRecurrenceEffect } from '../events/fields/useFormRecurrenceEffect';
import { useReactEvent } from '../events/reactions/useReactEvent';
import { useSaveEditEventForm } from '../events/save/useSaveEditEventForm';
import { EventFormStateProvider, useEventFormState } from '../events/state/EventFormStateProvider';
import type { EventFormState } from '../helpers/eventForm/EventFormState';
import { getFormStateFromEvent } from '../helpers/eventForm/formStateBuilders';
import { toFormEvent } from '../helpers/events/toFormEvent';
import type { PopupPayload } from '../hooks/popup/PopupData';
import { PopupTypes } from '../hooks/popup/PopupTypes';
import { PopupContext } from '../hooks/popup/usePopup';
import type { createTestWorld } from './testWorld';

/** What the user chooses in a popup. */
interface Choice {
  range: RecurrenceRange;
  /**
   * Used only by the deletion popup. The popup for edits passes on the range alone.
   */
  comment: string;
}

/** Opens the page of an event without rendering its UI. Each page is for one change, with any number of retries. */
export async function openEventPage(
  { wrapper: World }: Pick<ReturnType<typeof createTestWorld>, 'wrapper'>,
  event: Event,
) {
  // Set by `save` and `delete` before they start their hook, because `showPopup` reads it as soon
  // as a popup is requested.
  let choice: Choice;
  const page = {
    event,
    outcome: 'running' as 'running' | 'done' | Error,
    /** Taps «Повторить». Set after a failure; tests clear it when they hide the message. */
    retry: undefined as (() => void) | undefined,
  };
  const succeed = () => {
    page.outcome = 'done';
  };
  const fail = (error: Error, retry: () => void) => {
    page.outcome = error;
    // Returns the outcome to "running" before the new attempt, so that a test waiting for the
    // result doesn't take the old error for the new one.
    page.retry = () => {
      page.outcome = 'running';
      retry();
    };
  };

  const showPopup = ({ type, data }: PopupPayload) => {
    const { range, comment } = choice;
    if (type === PopupTypes.EDIT_RECURRENCE_POPUP) {
      // The catch only prevents an unhandled rejection. It doesn't touch `outcome`, which changes
      // only through `succeed`, `fail` and `retry`.
      data.handleUpdateEvent({ event: { ...data.event, recurrenceRange: range } }).catch(() => {});
    } else if (type === PopupTypes.DELETE_RECURRENCE_POPUP) {
      // For the range ALL, the `recurrenceID` is left out, so the deletion addresses the series
      // and not the opened occurrence. With other ranges the event keeps it.
      const { recurrenceID, ...series } = data.event;
      const address = range === RecurrenceRange.ALL ? series : data.event;
      data.handleDeleteEvent({ ...address, recurrenceRange: range, comment });
    } else throw new Error(`Unexpected popup: ${type}`);
  };
  const popups = {
    isVisible: false,
    showPopup,
    hidePopup: () => {},
    popupRootRef: createRef<HTMLDivElement>(),
  };
  const { result, act } = await renderHook(
    () => {
      const form = useEventFormState();
      useFormRecurrenceEffect(form);
      const save = useSaveEditEventForm({
        isOrganizer: true,
        onSuccess: succeed,
        onError: fail,
        onCancel: () => {},
      });
      // Takes no error callback, unlike the save hook. Failures are caught in `remove` instead,
      // through the message that is shown.
      const deleteWithPopup = useDeleteEventWithPopup(toFormEvent(event), succeed);
      const { uid, calendar, recurrenceID } = event;
      const address = { uid, calendarUid: calendar.uid, recurrenceId: recurrenceID };
      const { maybe } = useReactEvent({ ...address, hidePopup: () => {} });
      return { form, save, deleteWithPopup, maybe };
    },
    {
      wrapper: ({ children }) => (
        <World>
          <PopupContext value={popups}>
            <EventFormStateProvider initialState={{ eventFormState: getFormStateFromEvent(event) }}>
              {children}
            </EventFormStateProvider>
          </PopupContext>
        </World>
      ),
    },
  );

  /** Deletes the event. Only one page at a time may do this, because error messages don't say which page failed. */
  function remove(start: () => void) {
    // Shown messages count as failures, and their click handler becomes the retry. The retry goes
    // through `remove` again, so the spy reports to this page even if another page has replaced it
    // in the meantime.
    vi.spyOn(messageManager, 'show').mockImplementation(({ error, onClick = () => {} }) =>
      fail(new Error(String(error)), () => remove(onClick)),
    );
    start();
  }

  // Extends `page` itself and doesn't copy it. `succeed` and `fail` write to that object, so in a
  // copy `outcome` would remain "running".
  return Object.assign(page, {
    async save(fields: Partial<EventFormState>, popupChoice: Choice) {
      choice = popupChoice;
      // Needs its own `act`: the form must render with the new fields first, so that the next line
      // gets a `save` from that render and not one that still sees the old state.
      await act(() => result.current.form.setCurrentFormState((state) => ({ ...state, ...fields })));
      await act(() => result.current.save());
    },
    delete(popupChoice: Choice) {
      choice = popupChoice;
      remove(result.current.deleteWithPopup);
    },
    /** Responds to the invitation with «Может быть». */
    answerInvitation(recurrenceRange: RecurrenceRange) {
      // Passes itself on as the retry, so each failure can be followed by another attempt with the
      // same range.
      const attempt = (): Promise<void> =>
        result.current
          .maybe({ recurrenceRange, isRefetchEvents: false })
          .then(succeed, (error) => fail(error, attempt));
      attempt();
    },
  });
}
