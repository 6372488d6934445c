/** Normalizes split ids that are separated by "s": "12" becomes "s12s", "12s34" becomes "s12s34s". */
export const normalizeSplit = (split: string): string => {
  const normalized = `s${split}s`.replace(/s+/g, 's');
  return normalized === 's' ? '' : normalized;
};
