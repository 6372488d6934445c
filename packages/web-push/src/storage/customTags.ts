const PREFIX = 'migrationTag.';
const MAX_TAGS = 32;
const MAX_TAG_LENGTH = 16;

/** A storage that refuses counts as one without tags. */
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
    // The migration runs once more.
  }
};

export const clearCustomTag = (tag: string): void => {
  try {
    localStorage.removeItem(PREFIX + tag);
  } catch {
    // See above.
  }
};

/** The stored tags, in a form short enough for the worker's address. */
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
    // Those read so far are worth telling.
  }
  return tags;
};
