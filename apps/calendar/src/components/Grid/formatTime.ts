const pad = (value: number) => String(value).padStart(2, '0');

/** "09:05". A day draws hundreds of these, so no date library is asked. */
export const formatTime = (date: Date): string => `${pad(date.getHours())}:${pad(date.getMinutes())}`;
