const PREFIX = 'migrationTag.';
const MAX_TAGS = 32;
const MAX_TAG_LENGTH = 16;

/** Returns false if the storage isn't accessible. */
export const hasCustomTag = (tag: string): boolean => {
  try {
    return localStorage.getItem(PREFIX + tag) === '1';
  } catch {
    return false;
  }
};

export const setCustomTag = (tag: string): void => {
  try {
    localStorage.setItem(PREFIX + tag, '1');
  } catch {
    // Without the tag, the migration runs again.
  }
};

export const clearCustomTag = (tag: string): void => {
  try {
    localStorage.removeItem(PREFIX + tag);
  } catch {
    // If the storage isn't accessible, `hasCustomTag` returns false anyway.
  }
};

/** Returns the stored tags, shortened for the worker's URL. */
export const listCustomTags = (): string[] => {
  const tags: string[] = [];
  try {
    for (let index = 0; index < localStorage.length && tags.length < MAX_TAGS; index++) {
      const key = localStorage.key(index);
      if (!key?.startsWith(PREFIX) || localStorage.getItem(key) !== '1') continue;
      const tag = key.slice(PREFIX.length);
      const short = tag.length > MAX_TAG_LENGTH ? tag.slice(0, MAX_TAG_LENGTH).replaceAll(',', '') : tag;
      if (short) tags.push(short);
    }
  } catch {
    // Return the tags that were read so far.
  }
  return tags;
};
