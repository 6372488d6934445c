/*
 * Replaces an empty agenda with the date range, a create button and the list of templates. Both
 * ways of creating an event end in `createEvent`, which puts the payload into the location of the
 * creation route and opens it in the host view. Templates suggest their dates relative to `from`,
 * the start of the range.
 */
import type { DateRange } from '@quillon/calendar-api';
import { Text } from '@quillon/korble';
import { CreateEventSource } from '../../../helpers/deepLinks';
import { touchRoutes } from '../../../helpers/routes';
import { useOpenInHostView } from '../../../hooks/useOpenInHostView';
import { useVantrel } from '../../../hooks/useVantrel';
import { testIdProp } from '../../../utils/testIds';
import { Button } from '../../Button/Button';
import { formatDatesInterval } from '../formatDatesInterval';
import { EmptyStateSuggestions } from './EmptyStateSuggestions';
import styles from './EmptyStateWithSuggestions.module.css';

interface EmptyStateWithSuggestionsProps extends DateRange {
  testId?: string;
}

/** Shown instead of an agenda without events: a button that creates an event, and templates to choose from. */
export function EmptyStateWithSuggestions({ from, to, testId }: EmptyStateWithSuggestionsProps) {
  const logger = useVantrel();
  const openInHostView = useOpenInHostView();

  // Sends no counter itself, because the template cards send their own before they call it.
  const createEvent = (payload: object) => openInHostView(touchRoutes.create.getLocation(payload));
  // The button has no template behind it, so it sends its counter here and passes a payload
  // without a title or dates. No `source` is involved, so the metric is a plain string, as it is
  // for the templates below.
  const handleCreateClick = () => {
    logger.send('onboarding_clicked_create_button');
    createEvent({ createSource: CreateEventSource.onboarding, metric: 'onboarding_create_event' });
  };

  return (
    <div className={styles.emptyState} {...testIdProp(testId)}>
      <div className={styles.message}>
        <div className={styles.range}>
          <Text mode="h2" inline>
            Нет событий
          </Text>
          {'\u00a0\u00a0\u00a0'}
          <Text mode="h2" inline>
            {formatDatesInterval(from, to)}
          </Text>
        </div>
        <Text secondary>Создайте событие или выберите шаблон</Text>
      </div>
      <div className={styles.column}>
        <Button onClick={handleCreateClick}>
          <span className={styles.create}>Создать событие</span>
        </Button>
        <EmptyStateSuggestions selectedDate={from} onCreateEvent={createEvent} />
      </div>
    </div>
  );
}
