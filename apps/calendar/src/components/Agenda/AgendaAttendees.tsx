import clsx from 'clsx';
import type { AgendaAttendeesSummary } from '../../hooks/events/agenda/agendaItems';
import { AvatarWithFallback } from '../AttendeeAvatar/AvatarWithFallback';
import styles from './AgendaAttendees.module.css';

/** Overlapping avatars, followed by the number of further attendees. */
export const AgendaAttendees = ({ avatars, more }: AgendaAttendeesSummary) => (
  <div className={styles.attendees}>
    {avatars.map((image, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: avatar URLs can be empty, so they aren't unique
      <div key={index} className={styles.avatar}>
        <AvatarWithFallback image={image} sizeX={7} />
      </div>
    ))}
    {more !== 0 && <div className={clsx(styles.more, 'orvelui--font_headline2--regular')}>{more}</div>}
  </div>
);
