/** After this many days, the search for free slots also accepts times outside working hours, but never days off. */
export const workingDaysSearchLimit = 7;
/** Days for which free/busy is loaded; the search for free slots gives up two days earlier. */
export const totalDaysSearchLimit = 14;
/** Longer events get no suggestions. */
export const eventHoursLimit = 20;
/** Seconds between the starts of two candidate slots. */
export const suggestsGap = 1800;
export const defaultSuggestsLimit = 4;
