import type { CSSProperties } from 'react';

/**
 * The rules of one class key. Plain numbers are px where the property takes a length. Nested selectors begin
 * with "&" (the rule's own class), "$key" inside a selector stands for the class of a sibling key. `fallbacks`
 * are declarations for engines that do not know the later ones; they are written first.
 */
export interface StyleBlock extends CSSProperties {
  fallbacks?: CSSProperties | readonly CSSProperties[];
  [nested: `&${string}`]: StyleBlock | undefined;
  [atRule: `@${string}`]: StyleBlock | undefined;
  [customProperty: `--${string}`]: string | number | undefined;
  /** Steps of a "@keyframes" entry. */
  from?: CSSProperties;
  to?: CSSProperties;
  [step: `${number}%`]: CSSProperties | undefined;
  /** Source of a "@font-face" entry. */
  src?: string;
}

/**
 * The styles of one component by class key. Besides class keys a map may hold "@keyframes name" (steps by
 * "0%", "from" and the like) and "@font-face" entries, whose names stay as written.
 */
export type StyleMap<Key extends string = string> = Readonly<Record<Key, StyleBlock>>;

/** Class names by class key. */
export type ClassMap<Key extends string = string> = Readonly<Record<Key, string>>;

/** Class names that a caller passes as `classes`. Each replaces the kit's class of the same key. */
export type ClassOverrides = Readonly<Record<string, string | undefined>>;
