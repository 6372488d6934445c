import type { EventFormState } from '../../helpers/eventForm/EventFormState';

const HIDEABLE_FIELDS = ['call', 'attendees', 'location'] as const;

/** A field that an event template can hide in the form. */
export type HideableField = (typeof HIDEABLE_FIELDS)[number];

/**
 * Returns the fields to hide. Fields that a link has prefilled are always shown, because their values are saved with
 * the event, and may include a stranger's e-mail.
 */
export const getHiddenFields = (
  fieldsToHide: readonly HideableField[],
  { call, attendees, location }: EventFormState,
): HideableField[] => {
  const isFilled = { call, attendees: attendees.length > 0, location: location.description };
  return fieldsToHide.filter((field) => !isFilled[field]);
};

/** Parses the list from a URL parameter in JSON format. Ignores unknown names. */
export function parseHiddenFields(text: unknown): HideableField[] {
  try {
    const names: unknown = JSON.parse(String(text));
    return HIDEABLE_FIELDS.filter((field) => Array.isArray(names) && names.includes(field));
  } catch {
    return [];
  }
}
