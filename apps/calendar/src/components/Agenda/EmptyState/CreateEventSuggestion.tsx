import { CreateEventSource } from '../../../helpers/deepLinks';
import type { CreateEventAction } from '../../../helpers/suggestions/createEventActions';
import { useVantrel } from '../../../hooks/useVantrel';
import type { Appearance } from '../../../utils/appearance';
import { getSuggestionPicture } from '../../pictures/suggestionPictures';
import { ActionSuggestion } from './ActionSuggestion';

interface CreateEventSuggestionProps extends CreateEventAction {
  selectedDate: Date;
  /** Gets what the creation form is to open with. */
  onCreateEvent: (payload: object) => void;
  theme: Appearance;
}

/** A ready-made event, proposed for a date that suits it. */
export function CreateEventSuggestion({
  id,
  getTitle,
  getDescription,
  buttonText,
  backgroundColor,
  backgroundImage,
  getSuggestedDate,
  getCreateEventPayload,
  selectedDate,
  onCreateEvent,
  theme,
}: CreateEventSuggestionProps) {
  const logger = useVantrel();
  const suggestedDate = getSuggestedDate(selectedDate);
  const handleClick = () => {
    logger.send(`onboarding_clicked_suggestion_${id}`);
    onCreateEvent({
      ...getCreateEventPayload(suggestedDate),
      createSource: CreateEventSource.onboarding,
      metric: `onboarding_create_event_${id}`,
    });
  };
  return (
    <ActionSuggestion
      title={getTitle(suggestedDate)}
      description={getDescription(suggestedDate)}
      buttonText={buttonText}
      backgroundColor={backgroundColor[theme]}
      backgroundImage={getSuggestionPicture(backgroundImage[theme])}
      onClick={handleClick}
    />
  );
}
