import { ATTACH_TYPE, MAP_EXT_TO_TYPE } from '../attachTile/attachTypes';

/** A name parted at its last dot, as its tile shows it, and the kind of the file. The spelling counts: "PDF" is no kind. */
export function readFileName(name: string) {
  const dot = name.lastIndexOf('.');
  const [base, extension] = dot < 0 ? [name, ''] : [name.slice(0, dot), name.slice(dot + 1)];
  return { base, extension, type: MAP_EXT_TO_TYPE.get(extension) ?? ATTACH_TYPE.UNKNOWN };
}
