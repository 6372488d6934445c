// Build-time constants that not every build defines.
declare const PACKAGE_NAME: string;
declare const PACKAGE_VERSION: string;

export const pkg = {
  name: typeof PACKAGE_NAME === 'undefined' ? undefined : PACKAGE_NAME,
  v: typeof PACKAGE_VERSION === 'undefined' ? undefined : PACKAGE_VERSION,
};

/** Converts a version to a number that sorts like it. Returns undefined if it doesn't start with "x.y.z". */
export const semverToNumber = (version = '', base = 10000): number | undefined => {
  const match = /^(\d+)\.(\d+)\.(\d+)/.exec(version);
  if (!match) return undefined;
  const [major = 0, minor = 0, patch = 0] = match.slice(1).map(Number);
  return major * base ** 2 + minor * base + patch;
};
