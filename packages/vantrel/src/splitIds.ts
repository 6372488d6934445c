/** Split ids, separated by "s", in their stored form: "12" and "12s34" become "s12s" and "s12s34s". */
export const normalizeSplit = (split: string): string => {
  const normalized = `s${split}s`.replace(/s+/g, 's');
  return normalized === 's' ? '' : normalized;
};
