/*
 * Shows a contact in each avatar size, then one with secondary text and no description, and one
 * truncated at 160 px.
 */
import users from '@tessaly/icons/navigation/outline/small/users';
import { sizes } from '../common/size';
import Contact from './Contact';

const texts = { title: 'Анна Сергеевна Белова', description: 'anna.belova@example.com', icon: users };

export default function ContactDemo() {
  return (
    <>
      {sizes.map((size) => (
        <Contact key={size} {...texts} avatarSize={size} />
      ))}
      <Contact {...texts} textMode="secondary" description={undefined} />
      <Contact {...texts} maxWidth={160} />
    </>
  );
}
