/** Stored record of how many seconds a user has had a section of the product in view. */
export interface TimespentSection {
  duration_sec: number;
  /** When the seconds were last counted. All times are whole seconds since 1970. */
  last_duration_update_timestamp: number;
  /** When the page that created the record started counting; 0 if it hadn't started yet. */
  open_timestamp: number;
  section: string;
  user_id: string;
  /** In seconds. After a longer pause, the record is complete. */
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

/** Whether the record is complete, because its last update was too long ago. */
export const isOutdated = (section: TimespentSection, time: number): boolean =>
  time - section.last_duration_update_timestamp > section.max_session_pause;

/** The record with one more second, counted at the given time. */
export const countSecond = (section: TimespentSection, time: number): TimespentSection => ({
  ...section,
  duration_sec: section.duration_sec + 1,
  last_duration_update_timestamp: time,
});
