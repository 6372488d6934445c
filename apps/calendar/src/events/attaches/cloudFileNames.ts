/** Splits "name.ext". A name that only begins or ends with a dot has no extension. */
const NAME_WITH_EXTENSION = /^(.+)\.([^.]+)$/s;

/** Returns the extension in lower case. */
export const getFileExtension = (name: string): string | undefined =>
  NAME_WITH_EXTENSION.exec(name)?.[2]?.toLowerCase();

export const getFileBaseName = (name: string): string => NAME_WITH_EXTENSION.exec(name)?.[1] ?? name;

const joinName = (base: string, extension: string | undefined): string =>
  extension === undefined ? base : `${base}.${extension}`;

/** The name with its extension in lower case. */
export const normalizeFileName = (name: string): string =>
  joinName(getFileBaseName(name), getFileExtension(name));

/** Returns the name itself if it is free, else makes it unique with a number in parentheses: "name(1).ext". */
export function makeUniqueFileName(name: string, usedNames: ReadonlySet<string>): string {
  if (!usedNames.has(name)) return name;
  const base = getFileBaseName(name);
  const [, unnumbered = base, digit = 0] = /^(.*)\((\d)\)$/s.exec(base) ?? [];
  return makeUniqueFileName(
    joinName(`${unnumbered}(${Number(digit) + 1})`, getFileExtension(name)),
    usedNames,
  );
}
