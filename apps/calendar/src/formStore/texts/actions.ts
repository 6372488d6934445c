import type { EventLocation } from '@quillon/calendar-api';
import { getDefaultLocation } from '../../helpers/eventForm/EventFormState';
import { createAction } from '../../utils/actions';

export const setTitleInputValue = createAction(
  '@create/title/SET_INPUT_VALUE',
  (text?: string) => text ?? '',
);
export const setDescriptionInputValue = createAction(
  '@create/description/SET_INPUT_VALUE',
  (text?: string) => text ?? '',
);
export const setPhoneInputValue = createAction(
  '@create/phone/SET_INPUT_VALUE',
  (text?: string) => text ?? '',
);
/** Keeps the coordinates of the location. */
export const setLocationInputValue = createAction(
  '@create/location/SET_INPUT_VALUE',
  (text?: string) => text ?? '',
);
export const setLocationWithGeo = createAction(
  '@create/location/SET_LOCATION_WITH_GEO',
  (location: EventLocation = getDefaultLocation()) => location,
);
