import { compileStyles } from './compileStyles';
import type { ClassMap, StyleMap } from './styleTypes';

/** The kit's style elements in the page, by the place of their modules in loading order. */
const inserted: { order: number; element: HTMLStyleElement }[] = [];
const usedPrefixes = new Map<string, number>();
let modules = 0;

/**
 * Puts a style element into the page: after the sheets of modules that loaded earlier, so that a component
 * overrules those it is built from, and before every other sheet, so that an application's rule of equal weight
 * overrules the kit's.
 */
function insert(order: number, css: string, name: string): void {
  const element = document.createElement('style');
  element.dataset.korble = name;
  element.textContent = css;

  let place = inserted.length;
  while (place > 0 && inserted[place - 1]!.order > order) place--;
  const previous = inserted[place - 1]?.element;
  if (previous?.isConnected) previous.after(element);
  else document.head.prepend(element);
  inserted.splice(place, 0, { order, element });
}

function uniquePrefix(name: string): string {
  const count = (usedPrefixes.get(name) ?? 0) + 1;
  usedPrefixes.set(name, count);
  return count === 1 ? `korble-${name}` : `korble-${name}-${count}`;
}

/**
 * Registers the styles of one module and returns the look-up of its class names by theme. The first look-up for
 * a theme writes its style element; every later one only reads a map. `name` makes the class names readable.
 */
export function registerStyles<Theme extends object, Key extends string>(
  styles: StyleMap<Key> | ((theme: Theme) => StyleMap<Key>),
  name: string,
): (theme: Theme) => ClassMap<Key> {
  const order = modules++;
  const sheets = new WeakMap<Theme, ClassMap<Key>>();

  return (theme) => {
    const known = sheets.get(theme);
    if (known) return known;

    const map = typeof styles === 'function' ? styles(theme) : styles;
    const prefix = uniquePrefix(name);
    const classes = Object.fromEntries(
      Object.keys(map)
        .filter((key) => !key.startsWith('@'))
        .map((key) => [key, `${prefix}-${key}`]),
    ) as ClassMap<Key>;
    sheets.set(theme, classes);
    insert(order, compileStyles(map, classes), name);
    return classes;
  };
}
