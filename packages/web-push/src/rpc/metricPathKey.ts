const pathOf = (address: string): string => {
  try {
    return new URL(address).pathname;
  } catch {
    return address;
  }
};

/** Returns a counter key for an address. If it is too long, removes the vowels, then cuts off the start. */
export const metricPathKey = (address: string, maxLength: number): string => {
  const path = pathOf(address).replaceAll('/', '-');
  if (path.length <= maxLength) return path;
  const consonants = path.replace(/[aeiouy]/g, '');
  return consonants.length > maxLength ? consonants.slice(-maxLength) : consonants;
};
