/**
 * Small list helpers that leave the list they are given unchanged. Removing duplicates keeps the
 * first occurrence of each item, in order.
 */
export const uniqueArray = <T>(list: readonly T[]) => [...new Set(list)];

/**
 * Each item draws its random key once, so the comparisons stay consistent during the sort.
 */
export const shuffleArray = <T>(list: readonly T[]) =>
  list
    .map((item) => ({ item, order: Math.random() }))
    .sort((a, b) => a.order - b.order)
    .map(({ item }) => item);

/** Returns the list without the first element that equals `value`, or the list itself if there is none. */
export const omitFromArray = <T>(list: T[] = [], value?: T) => {
  const place = list.indexOf(value as T);
  return place === -1 ? list : list.filter((_item, index) => index !== place);
};

/**
 * Duplicates in `list1` survive: [1, 1, 2] without [2] is [1, 1].
 */
export const difference = <T>(list1: readonly T[] = [], list2: readonly T[] = []) =>
  list1.filter((item) => !list2.includes(item));

export const sumArray = (list: readonly number[]) => list.reduce((sum, item) => sum + item, 0);

/**
 * An empty list gives 0 instead of NaN.
 */
export const averageArray = (list: readonly number[]) => (list.length ? sumArray(list) / list.length : 0);

/**
 * The last chunk may be shorter: five items by 2 give lengths 2, 2 and 1.
 */
export const chunkArray = <T>(list: readonly T[], size: number) =>
  Array.from({ length: Math.ceil(list.length / size) }, (_item, index) =>
    list.slice(index * size, (index + 1) * size),
  );
