const pathOf = (address: string): string => {
  try {
    return new URL(address).pathname;
  } catch {
    return address;
  }
};

/** A counter key for an address. A long one loses its vowels and then its beginning. */
export const metricPathKey = (address: string, maxLength: number): string => {
  const path = pathOf(address).replaceAll('/', '-');
  if (path.length <= maxLength) return path;
  const consonants = path.replace(/[aeiouy]/g, '');
  return consonants.length > maxLength ? consonants.slice(-maxLength) : consonants;
};
