import { checkLength } from '../../components/formFields/withSymbolCounter';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import {
  DESCRIPTION_MAX_INPUT_LENGTH,
  LOCATION_MAX_INPUT_LENGTH,
  TITLE_MAX_BYTE_LENGTH,
} from '../../helpers/formLimits';
import { validateTextMaxSizeInBytes, validateUrl } from '../../utils/validateText';
import { EventFormErrors } from '../state/enums';
import type { EventFormValues } from '../state/eventFormValues';

/** Returns which fields have values that can't be saved. The fields themselves only validate what the user types. */
export const findErrors = ({
  title,
  location,
  description,
  call,
}: EventFormState): EventFormValues['errors'] => ({
  [EventFormErrors.TITLE_LIMIT]: !validateTextMaxSizeInBytes(title, TITLE_MAX_BYTE_LENGTH),
  [EventFormErrors.LOCATION_LIMIT]: !checkLength(location.description, LOCATION_MAX_INPUT_LENGTH, 0).isValid,
  [EventFormErrors.DESCRIPTION_LIMIT]: !checkLength(description, DESCRIPTION_MAX_INPUT_LENGTH, 0).isValid,
  [EventFormErrors.CALL_URL]: !validateUrl(call),
});
