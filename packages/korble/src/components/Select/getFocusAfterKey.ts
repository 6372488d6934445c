const PAGE = 10;

/** Returns the entry to which a key moves the focus in `list`; undefined for keys that don't move it. */
export function getFocusAfterKey(key: string, list: readonly number[], current: number): number | undefined {
  const place = list.indexOf(current);
  const last = list.length - 1;
  switch (key) {
    case 'ArrowDown':
      return list[place === last ? 0 : place + 1];
    case 'ArrowUp':
      return list[place <= 0 ? last : place - 1];
    case 'PageDown':
      return list[Math.min(place + PAGE, last)];
    case 'PageUp':
      return list[Math.max(place - PAGE, 0)];
    case 'Home':
      return list[0];
    case 'End':
      return list[last];
    default:
      return undefined;
  }
}
