/*
 * Shows a badge on a button with its defaults, in another colour and corner, and larger with a
 * title.
 */
import Button from '../Button/Button';
import NotificationBadge, { type NotificationBadgeProps } from './NotificationBadge';

/**
 * The empty object stands for the defaults: negative, top right, `sizeX` 2.
 */
const badges: NotificationBadgeProps[] = [
  {},
  { color: 'positive', position: 'bottomRight' },
  { sizeX: 4, title: 'Есть новые приглашения' },
];

export default function NotificationBadgeDemo() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 16 }}>
      {badges.map((badge, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <NotificationBadge key={index} {...badge}>
          <Button text="Приглашения" />
        </NotificationBadge>
      ))}
    </div>
  );
}
