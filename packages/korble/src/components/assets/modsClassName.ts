import clsx from 'clsx';
import type { ClassOverrides } from '../theming/styleTypes';

/** Returns the classes of those `keys` whose prop of the same name is truthy. */
export const modsClassName = <Key extends string>(
  classes: ClassOverrides,
  props: Readonly<Partial<Record<Key, unknown>>>,
  ...keys: Key[]
): string => clsx(keys.map((key) => props[key] && classes[key]));
