const PAGE = 10;

/** Returns the entry to which a key moves the focus in `list`; undefined for keys that don't move it. */
export function getFocusAfterKey(key: string, list: readonly number[], current: number): number | undefined {
  const index = list.indexOf(current);
  const last = list.length - 1;
  switch (key) {
    case 'ArrowDown':
      return list[index === last ? 0 : index + 1];
    case 'ArrowUp':
      return list[index <= 0 ? last : index - 1];
    case 'PageDown':
      return list[Math.min(index + PAGE, last)];
    case 'PageUp':
      return list[Math.max(index - PAGE, 0)];
    case 'Home':
      return list[0];
    case 'End':
      return list[last];
    default:
      return undefined;
  }
}
