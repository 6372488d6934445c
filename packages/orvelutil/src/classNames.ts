const toText = (item: unknown): string => {
  if (!item) {
    return '';
  }
  if (typeof item !== 'object') {
    return String(item);
  }
  return Object.entries(item)
    .filter(([, isOn]) => isOn)
    .map(([name]) => name)
    .join(' ');
};

/** Joins class names. Of an object, uses the keys whose values are truthy. */
export const classNames = (...items: unknown[]) => items.map(toText).filter(Boolean).join(' ');
