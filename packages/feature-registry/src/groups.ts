import type { Feature } from './Feature';

/** Moves the element at the index to the front. Group headers and dependent features are moved with their group. */
export const rearrangeGroups = <Item extends Partial<Feature>>(
  list: Item[],
  index: number,
  groupStart: number,
  groupSize: number,
): Item[] => {
  const { children, depends } = list[index] ?? {};
  if (!children && !depends) {
    list.unshift(...list.splice(index, 1));
    return list;
  }
  if (!children) list.splice(groupStart + 1, 0, ...list.splice(index, 1));
  list.unshift(...list.splice(groupStart, groupSize));
  return list;
};

/** Moves the elements whose flag is set to the front of a flat list of groups. */
export const sortGroups = <Item extends Partial<Feature>>(list: Item[], flag: string): Item[] => {
  let groupStart = 0;
  let groupSize = 0;
  for (let index = 0; index < list.length; index++) {
    const element = list[index];
    if (element?.children) {
      groupStart = index;
      groupSize = element.children.length + 1;
    }
    if (element?.[flag] && index > 0) rearrangeGroups(list, index, groupStart, groupSize);
  }
  return list;
};
