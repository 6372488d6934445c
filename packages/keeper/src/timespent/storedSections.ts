import { type TimespentSection, validSection } from './TimespentSection';

const TIMESPENT_SECTIONS = '@quillon-core/dashboard:timespent_sections';

/** Returns the records that all pages of the origin share, or undefined if there is no valid list. */
export const getStoredTimespentSections = (): TimespentSection[] | undefined => {
  try {
    const stored: unknown = JSON.parse(localStorage.getItem(TIMESPENT_SECTIONS) ?? 'null');
    return Array.isArray(stored) && stored.length > 0 && stored.every(validSection) ? stored : undefined;
  } catch {
    return undefined;
  }
};

/** Replaces the shared list, or removes it if empty. Returns false if the storage throws; the old list then remains. */
export const storeTimespentSections = (sections: readonly TimespentSection[]): boolean => {
  try {
    if (sections.length > 0) localStorage.setItem(TIMESPENT_SECTIONS, JSON.stringify(sections));
    else localStorage.removeItem(TIMESPENT_SECTIONS);
    return true;
  } catch {
    return false;
  }
};
