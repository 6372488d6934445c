import { send } from '@quillon-core/bridge';
import { useEffect, useState } from 'react';
import { useSearch } from 'wouter';
import { eventUriKey } from '../../../common/graphql/eventKey';
import { getOpenEventPayload, getQueryParams, getTouchQueryParams } from '../../../helpers/deepLinks';
import { editPageBridgeRoute } from '../../../helpers/routes';
import { useEvent } from '../../../hooks/events/useEvent';
import { useOpenEventFromBridge } from '../../../hooks/events/useOpenEventFromBridge';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useStepBack } from '../../../hooks/useStepBack';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { Source } from '../../../utils/source';
import { eventErrors, Page404 } from '../Page404/Page404';
import { OpenEvent } from './OpenEvent';

/** Opened from these, the page is the first of its web view or window. */
const EXIT_SOURCES: readonly unknown[] = [
  Source.WEBVIEW,
  Source.WEB,
  Source.OLD_TOUCH,
  Source.TOUCH,
  Source.NEW_WEB,
];

/** Which event the page's address names. */
function readAddress() {
  const params = getTouchQueryParams(getQueryParams(window.location.search));
  // After a reload the address has the source of the launch.
  const source: Source | undefined = window.history.state?.opener ?? params.source;
  try {
    const { uid, calendar, recurrenceId = null } = getOpenEventPayload(params);
    return { source, uri: { uid, calendar, recurrenceID: recurrenceId } };
  } catch (error) {
    const uri = { uid: '', calendar: '', recurrenceID: null };
    return { source, uri, error: error as Error };
  }
}

/** What the host hears of the page. The view of a missing event speaks for itself. */
function HostSide({ source }: { source?: Source }) {
  useRouteChanged(editPageBridgeRoute);
  useToggleSidebar({ pageRoute: editPageBridgeRoute });
  useStepBack({ isExit: EXIT_SOURCES.includes(source) });
  return null;
}

/** One event, to be read, answered, changed or deleted. */
function EventPage() {
  const [{ source, uri, error: addressError }] = useState(readAddress);
  const { event, loading, error } = useEvent({
    eventUID: uri.uid,
    calendarUID: uri.calendar,
    recurrentID: uri.recurrenceID,
    skip: Boolean(addressError),
  });
  // What somebody is typing outlives an event that is deleted or moved elsewhere meanwhile.
  const [shownEvent, setShownEvent] = useState(event);
  if (event && event !== shownEvent) setShownEvent(event);

  useOpenEventFromBridge(uri);
  useEffect(() => {
    if (!loading && shownEvent) send('HideSpinner');
  }, [loading, Boolean(shownEvent)]);

  const failure = addressError ?? error;
  if (!shownEvent && failure) {
    return (
      <Page404 errorType={eventErrors.editEventPageError} error={failure} errorData={eventUriKey(uri)} />
    );
  }
  return (
    <>
      <HostSide source={source} />
      {shownEvent && <OpenEvent event={shownEvent} />}
    </>
  );
}

/** Every event has a page of its own, though all have one path: somebody may go back from one event to another. */
export default function EditEventPage() {
  return <EventPage key={useSearch()} />;
}
