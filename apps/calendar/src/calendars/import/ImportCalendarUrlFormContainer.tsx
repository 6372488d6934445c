/*
 * Checks a typed link in two stages and passes it on when both succeed. Submitting first tests the
 * format locally, and only a well-formed link is sent to the server. The error isn't stored as
 * such but derived on each render from the current text, whether the user has submitted, and the
 * last failed check.
 */
import { useApolloClient } from '@apollo/client/react';
import { CheckImportCalendarUrlQuery } from '@quillon/calendar-api';
import { useState } from 'react';
import { withRequestTimeout } from '../../common/graphql/withRequestTimeout';
import { useVantrel } from '../../hooks/useVantrel';
import { useIsShown } from '../../utils/useIsShown';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { isUrl, validateUrl } from '../../utils/validateText';
import { ImportCalendarUrlForm } from './ImportCalendarUrlForm';
import { IMPORT_CALENDAR_URL_ERROR_TEST_IDS, importCalendarUrlErrorText } from './importCalendarUrlErrorText';

interface ImportCalendarUrlFormContainerProps {
  /** Called with a link that can be imported. */
  onAdd: (url: string) => void;
  onCloseClick?: () => void;
}

/** Asks for the link of a calendar, until the server accepts one. */
export function ImportCalendarUrlFormContainer({ onAdd, onCloseClick }: ImportCalendarUrlFormContainerProps) {
  const client = useApolloClient();
  const logger = useVantrel();
  const isShown = useIsShown();
  const [url, setUrl] = useState('');
  // Stays true after the first submit. Format errors are hidden until then and follow the typing
  // from then on.
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [isChecking, setIsChecking] = useState(false);
  // The empty initial values match the empty initial link, so no error is shown at the start.
  const [failedCheck, setFailedCheck] = useState({ url: '', errorText: '' });

  // The link is fixed when the check starts, because the function keeps the value from its render.
  // Later typing affects neither the request nor its result.
  const check = useOneAtATime(async () => {
    setIsChecking(true);
    // The cache is bypassed, so submitting the same link again really asks the server. A rejected
    // request is turned into the same shape as a response with an error, so one branch below
    // handles both.
    const { data, error } = await withRequestTimeout((context) =>
      client.query({
        query: CheckImportCalendarUrlQuery,
        variables: { url },
        fetchPolicy: 'network-only',
        errorPolicy: 'all',
        context,
      }),
    ).catch((error: Error) => ({ data: undefined, error }));
    setIsChecking(false);
    if (!data || error) setFailedCheck({ url, errorText: importCalendarUrlErrorText.message(error) });
    // Passes the checked URL, not the text that the user may have typed in the meantime.
    else if (isShown.current) onAdd(url);
  });

  const submit = () => {
    logger.send('click_import_in_import_form');
    setIsSubmitted(true);
    // A malformed link ends here. Its message comes from getErrorText, as isSubmitted is now true.
    if (isUrl(url)) check();
  };

  const getErrorText = () => {
    if (isSubmitted && !validateUrl(url)) return importCalendarUrlErrorText.message();
    // A failure belongs to the link that was checked. If A failed, typing B hides the message, and
    // typing A again brings it back without a request.
    return url === failedCheck.url ? failedCheck.errorText : '';
  };
  const errorText = getErrorText();

  return (
    <ImportCalendarUrlForm
      onAdd={submit}
      onClose={onCloseClick}
      onUrlChange={(text) => setUrl(text.trim())}
      onInputClick={() => logger.send('click_input_import_link')}
      onHelpLinkClick={() => logger.send('click_import_instruction')}
      errorText={errorText}
      errorTestId={IMPORT_CALENDAR_URL_ERROR_TEST_IDS[errorText]}
      loading={isChecking}
      testId="import-calendar-url-form"
    />
  );
}
