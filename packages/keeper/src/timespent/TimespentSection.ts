/** Seconds that a user had a section of the product in view, as they lie in the page's storage. */
export interface TimespentSection {
  duration_sec: number;
  /** When the seconds were last counted. All times are whole seconds since 1970. */
  last_duration_update_timestamp: number;
  /** When the page that made the record began to count; 0 when it had not begun. */
  open_timestamp: number;
  section: string;
  user_id: string;
  /** The longest pause, in seconds, after which the record still goes on. */
  max_session_pause: number;
}

const FIELDS: readonly (keyof TimespentSection)[] = [
  'duration_sec',
  'last_duration_update_timestamp',
  'open_timestamp',
  'section',
  'user_id',
  'max_session_pause',
];

export const validSection = (value: unknown): value is TimespentSection =>
  typeof value === 'object' && value !== null && FIELDS.every((field) => field in value);

interface Owner {
  login: string;
  section: string;
}

export const isCurrent = ({ user_id, section }: TimespentSection, owner: Owner): boolean =>
  user_id === owner.login && section === owner.section;

/** Whether the record has rested for longer than it may: then its time is complete. */
export const isOutdated = (section: TimespentSection, time: number): boolean =>
  time - section.last_duration_update_timestamp > section.max_session_pause;

/** The record with one more second, counted at the given time. */
export const countSecond = (section: TimespentSection, time: number): TimespentSection => ({
  ...section,
  duration_sec: section.duration_sec + 1,
  last_duration_update_timestamp: time,
});
