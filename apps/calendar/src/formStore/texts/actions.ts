/*
 * Defines the actions that set the title, description, phone and location of a form. The text
 * creators share `toText`, so calling one without an argument sends an empty string rather than
 * `undefined`, which clears the field.
 */
import type { EventLocation } from '@quillon/calendar-api';
import { getDefaultLocation } from '../../helpers/eventForm/EventFormState';
import { createAction } from '../../utils/actions';

// Front ends rely on the values of these enums.

export enum ETitleAction {
  SET_INPUT_VALUE = '@create/title/SET_INPUT_VALUE',
}

export enum EDescriptionAction {
  SET_INPUT_VALUE = '@create/description/SET_INPUT_VALUE',
}

export enum EPhoneAction {
  SET_INPUT_VALUE = '@create/phone/SET_INPUT_VALUE',
}

export enum ELocationAction {
  SET_INPUT_VALUE = '@create/location/SET_INPUT_VALUE',
  SET_LOCATION_WITH_GEO = '@create/location/SET_LOCATION_WITH_GEO',
}

const toText = (text?: string): string => text ?? '';

export const setTitleInputValue = createAction(ETitleAction.SET_INPUT_VALUE, toText);
export const setDescriptionInputValue = createAction(EDescriptionAction.SET_INPUT_VALUE, toText);
export const setPhoneInputValue = createAction(EPhoneAction.SET_INPUT_VALUE, toText);
/** Keeps the coordinates of the location. */
export const setLocationInputValue = createAction(ELocationAction.SET_INPUT_VALUE, toText);
/**
 * Without an argument, `getDefaultLocation` runs anew for that call. A default parameter replaces
 * `undefined` but not `null`.
 */
export const setLocationWithGeo = createAction(
  ELocationAction.SET_LOCATION_WITH_GEO,
  (location: EventLocation = getDefaultLocation()) => location,
);
