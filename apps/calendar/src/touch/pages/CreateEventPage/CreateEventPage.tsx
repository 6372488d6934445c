/*
 * Turns the page's URL into a prefilled event form and reports to the logger how that URL was
 * used. The URL is parsed once, and the result feeds the form's initial state, the hidden fields,
 * the choice of how to leave, and the log messages. After the event is created, the counters are
 * sent first and the page is left last.
 */
import { useEffect, useState } from 'react';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { messageManager } from '../../../components/toasts/MessageManager';
import { CreateEventForm } from '../../../events/create/CreateEventForm';
import { parseHiddenFields } from '../../../events/form/hideableFields';
import { EventFormStateProvider } from '../../../events/state/EventFormStateProvider';
import { getCreateEventPayload, getQueryParams, getTouchQueryParams } from '../../../helpers/deepLinks';
import { AutoFocusField } from '../../../helpers/deepLinks/enums';
import { getInitialFormState } from '../../../helpers/eventForm/formStateBuilders';
import { createPageBridgeRoute } from '../../../helpers/routes';
import { createErrorText } from '../../../hooks/events/eventErrorTexts';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useClosePopupOnBack } from '../../../hooks/useStepBack';
import { useVantrel } from '../../../hooks/useVantrel';
import { Source } from '../../../utils/source';
import { useHideSpinner } from '../useHideSpinner';
import { useLeavePage } from '../useLeavePage';
import { readMetric } from './readMetric';

/** Hosts that show the page in a popup. */
const POPUP_SOURCES: readonly unknown[] = [Source.SUPERAPP, Source.KONVO_TOUCH, Source.KONVO_DESKTOP];

/** Parses the URL of the page, without the access token that it may contain. */
function parsePageUrl() {
  // The token is dropped before anything else is derived, because `query` and `payload` both end
  // up in log messages. Code that needs the parameters should start from `params`, not from the
  // full search string.
  const { plovrek: _token, ...params } = getQueryParams(window.location.search);
  const payload = getCreateEventPayload(getTouchQueryParams(params));
  return {
    payload,
    query: new URLSearchParams(params).toString(),
    eventFormState: getInitialFormState(payload),
  };
}

/** The form of a new event, prefilled from the URL of the page. */
export default function CreateEventPage() {
  const logger = useVantrel();
  // Passing the function itself makes React parse only for the initial state. Later renders keep
  // the same payload, even if the URL changes while the form is open.
  const [{ payload, query, eventFormState }] = useState(parsePageUrl);
  const leavePage = useLeavePage({ isPopup: POPUP_SOURCES.includes(payload.source) });

  useRouteChanged(createPageBridgeRoute);
  useHideSpinner();
  useClosePopupOnBack();

  // Reports the URL on mount only. A parse error takes precedence over the opening event, and is
  // logged with the query text instead of the payload. A URL that parses but has no `createSource`
  // logs nothing.
  useEffect(() => {
    if (payload.queryParseError) {
      const error = 'create_event_url_parse_error';
      logger.send(error, { rlog: 'event_urls', rlog_message: { error, query } });
    } else if (payload.createSource) {
      logger.send('create_event_url_open', { rlog: 'event_urls', rlog_message: { payload } });
    }
  }, []);

  const finish = () => {
    if (payload.createSource) logger.sendImmediately('create_event_url_create_success');
    // The URL may request one more counter. `{"label":"a"}` and plain `a` both give the label `a`;
    // valid JSON without a text label, such as `5`, is used as the label itself. A missing or
    // empty value gives no counter.
    const metric = readMetric(payload.metric);
    if (metric) logger.sendImmediately(metric.label, metric.params);
    leavePage();
  };

  // The title gets the focus unless the URL names another field. If creation fails, the page stays
  // open and the message offers the retry function as its click action.
  return (
    <EventFormStateProvider
      initialState={{ eventFormState, autoFocusField: payload.focus ?? AutoFocusField.title }}
    >
      <FullHeightContainer>
        <CreateEventForm
          isExistCross={false}
          isExistSendAll={false}
          isExistFreeBusyButton={false}
          hiddenFields={parseHiddenFields(payload.hiddenFields)}
          onCreateSuccess={finish}
          onCreateError={(error, retry) =>
            messageManager.show({ error: createErrorText.message(error), onClick: retry })
          }
        />
      </FullHeightContainer>
    </EventFormStateProvider>
  );
}
