const HIDEABLE_FIELDS = ['call', 'attendees', 'location'] as const;

/** A field that a template of an event can leave out of the form. */
export type HideableField = (typeof HIDEABLE_FIELDS)[number];

/** Reads the list from an address, where it stands as JSON. Names that the form doesn't know are dropped. */
export function parseHiddenFields(text: unknown): HideableField[] {
  try {
    const names: unknown = JSON.parse(String(text));
    return HIDEABLE_FIELDS.filter((field) => Array.isArray(names) && names.includes(field));
  } catch {
    return [];
  }
}
