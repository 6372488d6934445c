/*
 * Keeps the text and the chosen contacts in state and passes them to a controlled
 * `ContactsAutoComplete`. Typing narrows the options by title or address, and choosing one adds it
 * to the chips and clears the text.
 */
import users from '@tessaly/icons/navigation/outline/small/users';
import { useState } from 'react';
import ContactsAutoComplete, { type ContactOption } from './ContactsAutoComplete';

const contacts: ContactOption[] = [
  ['Анна Белова', 'anna.belova@example.com'],
  ['Борис Котов', 'boris@example.com'],
  ['Вера Анненкова', 'vera.annenkova@example.org'],
  ['Глеб Константинович Преображенский-Воскресенский', 'gleb.preobrazhensky.voskresensky@example.org'],
].map(([title, email]) => ({ id: email!, email: email!, title: title!, description: email, icon: users }));

/**
 * An address typed by hand has no name, so it serves as id and title as well.
 */
const toContact = (email: string): ContactOption => ({ id: email, email, title: email });

export default function ContactsAutoCompleteDemo() {
  const [value, setValue] = useState('');
  const [selected, setSelected] = useState(contacts.slice(0, 1));
  const options = contacts.filter(
    (contact) =>
      !selected.includes(contact) &&
      `${contact.title} ${contact.email}`.toLowerCase().includes(value.trim().toLowerCase()),
  );
  const add = (contact: ContactOption) => {
    // Dropping any contact with the same email first keeps the emails unique, so adding one again
    // moves it to the end.
    setSelected((current) => [...current.filter(({ email }) => email !== contact.email), contact]);
    setValue('');
  };
  return (
    <div style={{ maxWidth: 480, minHeight: 320 }}>
      <ContactsAutoComplete
        options={options}
        selected={selected}
        value={value}
        onChange={setValue}
        onSelect={add}
        onEmailSelect={(email) => add(toContact(email))}
        onDelete={(contact) => setSelected(selected.filter((other) => other !== contact))}
        highlightWords={[value.trim()]}
        placeholder="Имя или адрес"
      />
    </div>
  );
}
