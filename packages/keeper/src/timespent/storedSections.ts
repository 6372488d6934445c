import { type TimespentSection, validSection } from './TimespentSection';

const TIMESPENT_SECTIONS = '@quillon-core/dashboard:timespent_sections';

/** The records that all pages of the origin share, or nothing when there is no valid list. */
export const getStoredTimespentSections = (): TimespentSection[] | undefined => {
  try {
    const stored: unknown = JSON.parse(localStorage.getItem(TIMESPENT_SECTIONS) ?? 'null');
    return Array.isArray(stored) && stored.length > 0 && stored.every(validSection) ? stored : undefined;
  } catch {
    return undefined;
  }
};

/** Replaces the shared list; an empty one is removed. False when the storage refuses: then the old one stays. */
export const storeTimespentSections = (sections: readonly TimespentSection[]): boolean => {
  try {
    if (sections.length > 0) localStorage.setItem(TIMESPENT_SECTIONS, JSON.stringify(sections));
    else localStorage.removeItem(TIMESPENT_SECTIONS);
    return true;
  } catch {
    return false;
  }
};
