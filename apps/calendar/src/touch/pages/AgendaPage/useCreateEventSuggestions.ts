/*
 * Decides whether the agenda offers event templates, and returns that decision together with the
 * selected date and the handlers the suggestions need. The feature, the build switch and the
 * number of personal events must all allow it.
 */
import { CalendarType, type Event } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { Feature } from '../../../common/user/features';
import { touchRoutes } from '../../../helpers/routes';
import { useOpenCreateEventForm } from '../../../hooks/useOpenCreateEventForm';
import { useOpenInHostView } from '../../../hooks/useOpenInHostView';
import { useHasFeatures } from '../../../user/useHasFeatures';
import { isCreateEventSuggestionsDisabledByBuild } from '../../../utils/buildOptions';

/** Users with this many personal events don't need templates. */
const PERSONAL_EVENTS_LIMIT = 5;

/** Returns the props with which the agenda suggests event templates below its first day. */
export function useCreateEventSuggestions(
  events: readonly { calendar: Pick<Event['calendar'], 'type'> }[],
  selectedDate: Date,
) {
  const [hasSuggestions] = useHasFeatures([Feature.AGENDA_CREATE_EVENT_SUGGESTIONS_TOUCH]).features;
  const { openCreateEventForm } = useOpenCreateEventForm();
  const openInHostView = useOpenInHostView();
  const onShowCreateEventSuggestions = useCallback(
    (date: Date) => openInHostView(touchRoutes.createEventSuggestions.getLocation(date)),
    [openInHostView],
  );
  // Counts only the events passed in, so the result depends on the range that the caller has
  // loaded. With 4 personal and 3 shared events, 4 < 5 holds and suggestions can be shown; a fifth
  // personal event hides them.
  const personalEvents = events.filter(({ calendar }) => calendar.type === CalendarType.PERSONAL);
  return {
    isCreateEventSuggestionsShown:
      hasSuggestions &&
      !isCreateEventSuggestionsDisabledByBuild() &&
      personalEvents.length < PERSONAL_EVENTS_LIMIT,
    selectedDate,
    onCreateEvent: openCreateEventForm,
    onShowCreateEventSuggestions,
  };
}
