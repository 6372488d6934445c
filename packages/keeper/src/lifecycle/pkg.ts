// Filled in by builds that define them.
declare const PACKAGE_NAME: string;
declare const PACKAGE_VERSION: string;

export const pkg = {
  name: typeof PACKAGE_NAME === 'undefined' ? undefined : PACKAGE_NAME,
  v: typeof PACKAGE_VERSION === 'undefined' ? undefined : PACKAGE_VERSION,
};

/** A version as one number that grows with it, or nothing when the text does not begin with three numbers. */
export const semverToNumber = (version = '', base = 10000): number | undefined => {
  const match = /^(\d+)\.(\d+)\.(\d+)/.exec(version);
  if (!match) return undefined;
  const [major = 0, minor = 0, patch = 0] = match.slice(1).map(Number);
  return major * base ** 2 + minor * base + patch;
};
