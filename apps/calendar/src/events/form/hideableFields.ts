import type { EventFormState } from '../../helpers/eventForm/EventFormState';

const HIDEABLE_FIELDS = ['call', 'attendees', 'location'] as const;

/** A field that a template of an event can leave out of the form. */
export type HideableField = (typeof HIDEABLE_FIELDS)[number];

/**
 * The fields that stay out of the form. What a link has filled is saved with the event, a stranger's address as well,
 * and so nobody may leave it out.
 */
export const getHiddenFields = (
  leftOut: readonly HideableField[],
  { call, attendees, location }: EventFormState,
): HideableField[] => {
  const isFilled = { call, attendees: attendees.length > 0, location: location.description };
  return leftOut.filter((field) => !isFilled[field]);
};

/** Reads the list from an address, where it stands as JSON. Names that the form doesn't know are dropped. */
export function parseHiddenFields(text: unknown): HideableField[] {
  try {
    const names: unknown = JSON.parse(String(text));
    return HIDEABLE_FIELDS.filter((field) => Array.isArray(names) && names.includes(field));
  } catch {
    return [];
  }
}
