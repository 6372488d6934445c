/*
 * Wraps the attendee picker and supplies its three props for loading attendees in parts, which
 * callers therefore can't pass. The pagination hook provides the loading status and the loaders,
 * and a feature flag decides whether opening the list may fetch the rest.
 */
import { useEffect } from 'react';
import { Feature } from '../../common/user/features';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import { useHasFeatures } from '../../user/useHasFeatures';
import { AttendeesField, type AttendeesFieldProps } from './AttendeesField';
import { useAttendeesPagination } from './useAttendeesPagination';

export type AttendeesProps = Omit<
  AttendeesFieldProps,
  'attendeesLoadingStatus' | 'enableFetchMoreAttendees' | 'fetchMoreAttendees'
>;

/** The attendee picker with free time slots. Other form fields only re-render it if they are passed as props. */
export function Attendees(props: AttendeesProps) {
  const { attendeesLoadingStatus, initiallyLoadAttendees, finallyLoadAttendees } = useAttendeesPagination();
  const { features } = useHasFeatures([Feature.ATTENDEES_PAGINATION]);

  // Runs only on mount, so a form that switches to editing later doesn't start the first load
  // here.
  useEffect(() => {
    if (props.mode === 'edit' && attendeesLoadingStatus === AttendeesLoadingStatus.INITIAL) {
      initiallyLoadAttendees();
    }
  }, []);

  return (
    <AttendeesField
      {...props}
      attendeesLoadingStatus={attendeesLoadingStatus}
      enableFetchMoreAttendees={features[0] === true}
      fetchMoreAttendees={finallyLoadAttendees}
    />
  );
}
