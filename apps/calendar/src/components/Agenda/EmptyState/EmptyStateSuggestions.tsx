/*
 * Renders a card for each template and reports that the list was shown. `source` switches several
 * things at once: the page layout, the name of the shown counter and, inside each card, the click
 * counters and the hidden form fields. Without it, the cards use the counters of the empty agenda.
 */
import clsx from 'clsx';
import { useContext } from 'react';
import { createEventActions } from '../../../helpers/suggestions/createEventActions';
import { useVantrel } from '../../../hooks/useVantrel';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { useEffectEveryOnce } from '../../../utils/useEffectEveryOnce';
import { CreateEventSuggestion, type SuggestionsSource } from './CreateEventSuggestion';
import styles from './EmptyStateSuggestions.module.css';
import { useVisibilityState } from './useVisibilityState';

interface EmptyStateSuggestionsProps {
  selectedDate: Date;
  onCreateEvent: (payload: object) => void;
  source?: SuggestionsSource;
  className?: string;
}

/** All event templates, one below the other. With `source`, they are laid out as a page of their own. */
export function EmptyStateSuggestions({
  selectedDate,
  onCreateEvent,
  source,
  className,
}: EmptyStateSuggestionsProps) {
  const logger = useVantrel();
  const { appearance } = useContext(ThemeManagerContext);
  const isVisible = useVisibilityState() === 'visible';
  // `isVisible` is passed along so that the report takes account of whether the page is in view,
  // not just of mounting. Only the counter with a source has parameters.
  useEffectEveryOnce(() => {
    if (source) logger.send('onbrd_sgsts_shown', { i: source });
    else logger.send('onboarding_suggestions_shown');
  }, [isVisible]);

  return (
    <div className={clsx(styles.suggestions, source && styles.page, className)}>
      {createEventActions.map((action) => (
        <CreateEventSuggestion
          key={action.id}
          {...action}
          selectedDate={selectedDate}
          onCreateEvent={onCreateEvent}
          theme={appearance}
          source={source}
        />
      ))}
    </div>
  );
}
