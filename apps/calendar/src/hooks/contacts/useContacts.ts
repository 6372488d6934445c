import { useRef } from 'react';
import { useAppConfiguration } from '../../services/appConfiguration';
import { isKonvoDesktop, isKonvoTouch, isPlovrekAuthEnabled } from '../../utils/source';
import type { ContactsSource } from './useContactsRequest';
import { useKonvoSimpleContacts } from './useKonvoSimpleContacts';
import { useKonvoSmartSuggests } from './useKonvoSmartSuggests';
import { useSimpleContacts } from './useSimpleContacts';
import { useSmartSuggests } from './useSmartSuggests';

/** Lists contacts if the search text is empty, and searches otherwise. The two results are kept separately. */
export function useContactsSelect(
  contactsGet: ContactsSource,
  contactsSearch: ContactsSource,
): ContactsSource {
  const isSearching = useRef(false);
  return {
    search: (text) => {
      isSearching.current = Boolean(text);
      (text ? contactsSearch : contactsGet).search(text);
    },
    state: (isSearching.current ? contactsSearch : contactsGet).state,
  };
}

export const useABContacts = (email: string): ContactsSource =>
  useContactsSelect(useSimpleContacts(email), useSmartSuggests(email));

export const useKonvoContacts = (): ContactsSource =>
  useContactsSelect(useKonvoSimpleContacts(), useKonvoSmartSuggests());

/**
 * People to invite, from the messenger if it has opened the client, else from the address book. Never queries both. On
 * desktop, the messenger is only used if the URL contains its session ID.
 */
export function useContacts(userEmail: string): ContactsSource {
  const { source } = useAppConfiguration();
  const konvoContacts = useKonvoContacts();
  const addressBookContacts = useABContacts(userEmail);
  const isInKonvo = isKonvoTouch(source) || (isKonvoDesktop(source) && isPlovrekAuthEnabled());
  return isInKonvo ? konvoContacts : addressBookContacts;
}
