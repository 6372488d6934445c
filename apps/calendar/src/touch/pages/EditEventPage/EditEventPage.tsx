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

/** If opened from one of these sources, the page is the first one in its web view or window. */
const EXIT_SOURCES: readonly unknown[] = [
  Source.WEBVIEW,
  Source.WEB,
  Source.OLD_TOUCH,
  Source.TOUCH,
  Source.NEW_WEB,
];

/** Parses the event's URI from the URL of the page. */
function parsePageUrl() {
  const params = getTouchQueryParams(getQueryParams(window.location.search));
  // A reload replaces the source in the URL with that of the launch, and keeps this page's own one in `opener`.
  const source: Source | undefined = window.history.state?.opener ?? params.source;
  try {
    const { uid, calendar, recurrenceId = null } = getOpenEventPayload(params);
    return { source, uri: { uid, calendar, recurrenceID: recurrenceId } };
  } catch (error) {
    const uri = { uid: '', calendar: '', recurrenceID: null };
    return { source, uri, error: error as Error };
  }
}

/** Connects the page to the host. `Page404` does this itself if the event is missing. */
function HostConnection({ source }: { source?: Source }) {
  useRouteChanged(editPageBridgeRoute);
  useToggleSidebar({ pageRoute: editPageBridgeRoute });
  useStepBack({ isExit: EXIT_SOURCES.includes(source) });
  return null;
}

/** Shows an event. The user can respond to it, edit it or delete it. */
function EventPage() {
  const [{ source, uri, error: urlError }] = useState(parsePageUrl);
  const { event, loading, error } = useEvent({
    eventUID: uri.uid,
    calendarUID: uri.calendar,
    recurrentID: uri.recurrenceID,
    skip: Boolean(urlError),
  });
  // Keeps the user's input if the event is deleted or moved elsewhere in the meantime.
  const [shownEvent, setShownEvent] = useState(event);
  if (event && event !== shownEvent) setShownEvent(event);
  // Keeps the error page while the client tries again to load the event.
  const [failure, setFailure] = useState(urlError);
  if (error && error !== failure) setFailure(error);

  useOpenEventFromBridge(uri);
  useEffect(() => {
    if (!loading && shownEvent) send('HideSpinner');
  }, [loading, Boolean(shownEvent)]);

  if (!shownEvent && failure) {
    return (
      <Page404 errorType={eventErrors.editEventPageError} error={failure} errorData={eventUriKey(uri)} />
    );
  }
  return (
    <>
      <HostConnection source={source} />
      {shownEvent && <OpenEvent event={shownEvent} />}
    </>
  );
}

/** Remounts the page for each event. All events share one path, and the user may go back from one event to another. */
export default function EditEventPage() {
  return <EventPage key={useSearch()} />;
}
