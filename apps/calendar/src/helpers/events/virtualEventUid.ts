/** The uid of a new event that hasn't been saved yet. */
export const VIRTUAL_EVENT_UID = 'VIRTUAL';
