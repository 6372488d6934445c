/** Joins items into a Russian list: "a, b и c". Items beyond the limit are only counted: "a, b и еще 3". */
export function join(items: readonly (string | number)[], limit = Number.POSITIVE_INFINITY): string {
  if (items.length < 2) {
    return items.join('');
  }
  return items.length <= limit
    ? `${items.slice(0, -1).join(', ')} и ${items[items.length - 1]}`
    : `${items.slice(0, limit).join(', ')} и еще ${items.length - limit}`;
}
