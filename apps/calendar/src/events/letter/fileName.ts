import { ATTACH_TYPE, MAP_EXT_TO_TYPE } from './attachTypes';

/** What follows the last dot of a name, in its own spelling; nothing without a dot. */
export const getExtension = (filename: string): string =>
  filename.includes('.') ? filename.slice(filename.lastIndexOf('.') + 1) : '';

/** A name as its tile shows it, and the kind of the file. The spelling counts: "PDF" is no kind. */
export function readFileName(name: string) {
  const extension = getExtension(name);
  const dot = name.lastIndexOf('.');
  return {
    extension,
    base: dot < 0 ? name : name.slice(0, dot),
    type: MAP_EXT_TO_TYPE.get(extension) ?? ATTACH_TYPE.UNKNOWN,
  };
}
