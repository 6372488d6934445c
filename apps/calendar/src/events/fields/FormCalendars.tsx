/*
 * Shows the calendar of an event and lets the user choose another where that is allowed. The
 * calendars are filtered by user and form type, sorted and turned into options, while the selected
 * one is looked up by the uid from the parent. A choice goes through `choose`, which reports it to
 * the parent, and the parent has to pass the uid back for it to show as selected. For a new event
 * without a calendar, the row makes the first choice itself in the same way.
 */
import { CalendarsQuery, type CalendarWithAttendees, type UID } from '@quillon/calendar-api';
import { type RefObject, useLayoutEffect, useMemo } from 'react';
import { useApolloLocalState } from '../../common/graphql/localState';
import { sortCalendarsByType } from '../../components/CalendarsList/calendarGroups';
import {
  calendarOptionMapper,
  filterCalendars,
  getSelectedCalendarOption,
  isSelectShown,
} from '../../helpers/calendars';
import type { FormType } from '../../helpers/eventForm/formActions';
import { useCalendars } from '../../hooks/calendars/useCalendars';
import { useUser } from '../../user/useUser';
import { FormCalendarsSelect } from './FormCalendarsSelect';

interface FormCalendarsProps {
  formType: FormType;
  /** If false, the row only shows the calendar's name. */
  isEditable: boolean;
  /** Empty until a new event has its default calendar. */
  selectedUid: UID;
  /**
   * Also called for the default calendar of a new event, without any action by the user.
   */
  onSelect?: (calendar: CalendarWithAttendees) => void;
  clickCalendars?: () => void;
  /** Called with whether the form may scroll. */
  onScrollChange?: (isScrollable: boolean) => void;
  useNativeSelect?: boolean;
  containerRef?: RefObject<HTMLElement | null>;
  isStaticRender?: boolean;
}

/** The row with the event's calendar. Selects a default calendar for a new event. */
export function FormCalendars({
  formType,
  isEditable,
  selectedUid,
  onSelect,
  clickCalendars,
  onScrollChange,
  ...selectProps
}: FormCalendarsProps) {
  // Shows cached calendars at once and still asks the server, so the list can change while the
  // form is open.
  const { calendars } = useCalendars(CalendarsQuery, { fetchPolicy: 'cache-and-network' });
  const { user } = useUser();
  const { apolloLocalState, setApolloLocalState } = useApolloLocalState();

  const calendarsOptions = useMemo(
    () => sortCalendarsByType(filterCalendars(calendars, user, formType)).map(calendarOptionMapper),
    [calendars, user, formType],
  );
  // Searches all calendars, not just the options, so that an event in a calendar the user can't
  // choose still shows its name.
  const selectedCalendar = calendars.find(({ uid }) => uid === selectedUid);
  const selectedOption = useMemo(
    () => getSelectedCalendarOption(selectedCalendar, calendarsOptions, apolloLocalState.activeCalendarUid),
    [selectedCalendar, calendarsOptions, apolloLocalState.activeCalendarUid],
  );

  // Serves both the user's choice and the default one. `onSelect` is skipped if the uid isn't
  // among the loaded calendars.
  const choose = (chosenUid: UID) => {
    // Only new events are remembered, so moving a saved event doesn't change the default for the
    // next new one.
    if (formType === 'create') setApolloLocalState({ activeCalendarUid: chosenUid });
    const calendar = calendars.find(({ uid }) => uid === chosenUid);
    if (calendar) onSelect?.(calendar);
  };

  // For a new event with an empty uid, no calendar is found and the selected option is proposed.
  // Once the parent passes that uid back, `selectedCalendar` exists and this becomes undefined. A
  // saved event gets no proposal, so opening it can't move it to another calendar.
  const proposedUid = formType === 'create' && !selectedCalendar ? selectedOption?.value : undefined;
  // A layout effect, so that the row is never painted without a calendar.
  useLayoutEffect(() => {
    // The check stops the run that follows once the proposal is gone. Depending on `proposedUid`
    // alone keeps other renders from reporting the same default again.
    if (proposedUid) choose(proposedUid);
  }, [proposedUid]);

  return (
    <FormCalendarsSelect
      {...selectProps}
      isSelectShown={isEditable && isSelectShown(calendars, user, selectedCalendar, formType)}
      isLoading={!selectedCalendar}
      calendarsOptions={calendarsOptions}
      selectedCalendarOption={selectedOption}
      onChange={choose}
      onSelectClick={clickCalendars}
      handleScrollChange={onScrollChange}
    />
  );
}
