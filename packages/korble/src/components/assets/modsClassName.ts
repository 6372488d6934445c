import clsx from 'clsx';
import type { ClassOverrides } from '../theming/styleTypes';

/** The classes of those keys whose props are set. */
export const modsClassName = <Key extends string>(
  classes: ClassOverrides,
  props: Readonly<Partial<Record<Key, unknown>>>,
  ...keys: Key[]
): string => clsx(keys.map((key) => props[key] && classes[key]));
