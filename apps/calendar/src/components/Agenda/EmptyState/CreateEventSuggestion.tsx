import { CreateEventSource } from '../../../helpers/deepLinks';
import type { CreateEventAction } from '../../../helpers/suggestions/createEventActions';
import { useVantrel } from '../../../hooks/useVantrel';
import type { Appearance } from '../../../utils/appearance';
import { getSuggestionPicture } from '../../pictures/suggestionPictures';
import { ActionSuggestion } from './ActionSuggestion';

/** Where templates are offered, apart from the empty agenda. Sent with the counters. */
export type SuggestionsSource = 'agenda' | 'templates';

interface CreateEventSuggestionProps extends CreateEventAction {
  selectedDate: Date;
  /** Called with the initial values of the creation form. */
  onCreateEvent?: (payload: object) => void;
  theme: Appearance;
  /** If set, the creation form opens with fewer fields. */
  source?: SuggestionsSource;
  className?: string;
}

const HIDDEN_FIELDS = ['call', 'attendees', 'location'];

/** A card that suggests creating an event from a template, on a date that suits it. */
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
  source,
  className,
}: CreateEventSuggestionProps) {
  const logger = useVantrel();
  const suggestedDate = getSuggestedDate(selectedDate);
  const handleClick = () => {
    const payload = {
      ...getCreateEventPayload(suggestedDate),
      createSource: CreateEventSource.onboarding,
    };
    if (source) {
      const params = { i: source };
      logger.send(`onbrd_sgst_clk_${id}`, params);
      const metric = { label: `onbrd_create_event_${id}`, params };
      onCreateEvent?.({ ...payload, hiddenFields: HIDDEN_FIELDS, metric });
    } else {
      logger.send(`onboarding_clicked_suggestion_${id}`);
      onCreateEvent?.({ ...payload, metric: `onboarding_create_event_${id}` });
    }
  };
  return (
    <ActionSuggestion
      title={getTitle(suggestedDate)}
      description={getDescription(suggestedDate)}
      buttonText={buttonText}
      backgroundColor={backgroundColor[theme]}
      backgroundImage={getSuggestionPicture(backgroundImage[theme])}
      className={className}
      onClick={handleClick}
    />
  );
}
