import type { DateRange } from '@quillon/calendar-api';
import { Text } from '@quillon/korble';
import { send, supports } from '@quillon-core/bridge';
import { useLocation } from 'wouter';
import { CreateEventSource } from '../../../helpers/deepLinks';
import { touchRoutes } from '../../../helpers/routes';
import { useVantrel } from '../../../hooks/useVantrel';
import { isWebview } from '../../../utils/source';
import { testIdProp } from '../../../utils/testIds';
import { getUrlParams } from '../../../utils/urlParams';
import { Button } from '../../Button/Button';
import { formatDatesInterval } from '../formatDatesInterval';
import { EmptyStateSuggestions } from './EmptyStateSuggestions';
import styles from './EmptyStateWithSuggestions.module.css';

interface EmptyStateWithSuggestionsProps extends DateRange {
  testId?: string;
}

/** Stands in place of a list without a single event: a way to create one, and ready-made ones to choose from. */
export default function EmptyStateWithSuggestions({ from, to, testId }: EmptyStateWithSuggestionsProps) {
  const logger = useVantrel();
  const [, navigate] = useLocation();

  const createEvent = (payload: object) => {
    const location = touchRoutes.create.getLocation(payload);
    const { source } = getUrlParams(window.location.href);
    // Addresses name a host in plain browsers, too: only one that is there opens a view of its own for the form.
    if (isWebview(source) && supports('OpenPopup')) send('OpenPopup', window.location.origin + location);
    else navigate(location);
  };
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
