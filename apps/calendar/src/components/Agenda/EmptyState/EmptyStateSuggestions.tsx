import { useContext } from 'react';
import { createEventActions } from '../../../helpers/suggestions/createEventActions';
import { useVantrel } from '../../../hooks/useVantrel';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { useEffectEveryOnce } from '../../../utils/useEffectEveryOnce';
import { CreateEventSuggestion } from './CreateEventSuggestion';
import { useVisibilityState } from './useVisibilityState';

interface EmptyStateSuggestionsProps {
  selectedDate: Date;
  onCreateEvent: (payload: object) => void;
}

export function EmptyStateSuggestions({ selectedDate, onCreateEvent }: EmptyStateSuggestionsProps) {
  const logger = useVantrel();
  const { appearance } = useContext(ThemeManagerContext);
  const isVisible = useVisibilityState() === 'visible';
  useEffectEveryOnce(() => logger.send('onboarding_suggestions_shown'), [isVisible]);

  return createEventActions.map((action) => (
    <CreateEventSuggestion
      key={action.id}
      {...action}
      selectedDate={selectedDate}
      onCreateEvent={onCreateEvent}
      theme={appearance}
    />
  ));
}
