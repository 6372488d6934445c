import { ATTACH_TYPE, MAP_EXT_TO_TYPE } from '../attachTile/attachTypes';

/** Splits a file name at its last dot and returns the file's type. Case-sensitive: "PDF" has no known type. */
export function parseFileName(name: string) {
  const dot = name.lastIndexOf('.');
  const [base, extension] = dot < 0 ? [name, ''] : [name.slice(0, dot), name.slice(dot + 1)];
  return { base, extension, type: MAP_EXT_TO_TYPE.get(extension) ?? ATTACH_TYPE.UNKNOWN };
}
