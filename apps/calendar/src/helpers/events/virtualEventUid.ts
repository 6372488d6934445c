/** The uid of the event that is being made and that no server knows yet. */
export const VIRTUAL_EVENT_UID = 'VIRTUAL';
