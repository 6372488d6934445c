import type { ListedCalendar } from '@quillon/calendar-api';
import { GlimmetAvatarUrl } from '../../helpers/avatarUrl';
import { useVantrel } from '../../hooks/useVantrel';
import { useEffectEveryOnce } from '../../utils/useEffectEveryOnce';
import type { UnacceptedCalendar } from './UnacceptedCalendar';
import styles from './UnacceptedCalendars.module.css';
import { UnacceptedCalendarsList } from './UnacceptedCalendarsList';
import { useUnacceptedCalendars } from './useUnacceptedCalendars';

const avatarUrl = new GlimmetAvatarUrl();

const toUnacceptedCalendar = ({ uid, title, access, owner }: ListedCalendar): UnacceptedCalendar => ({
  uid,
  title,
  access,
  owner: { name: owner.name || owner.email, avatar: avatarUrl.getUrl(owner.email, 40) },
});

/**
 * Lets the user accept or decline calendars that others share with them. A new `calendars` array resets the selection,
 * so the array must stay the same while nothing changes.
 */
export function UnacceptedCalendars({ calendars }: { calendars: readonly ListedCalendar[] }) {
  const logger = useVantrel();
  const listProps = useUnacceptedCalendars(calendars);
  useEffectEveryOnce(
    () => logger.send('needs_action_calendars_count', { calendarsCount: calendars.length }),
    [calendars.length],
  );

  if (calendars.length === 0) return null;
  return (
    <div className={styles.block}>
      <UnacceptedCalendarsList {...listProps} calendars={calendars.map(toUnacceptedCalendar)} />
    </div>
  );
}
