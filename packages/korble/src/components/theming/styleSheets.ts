import { compileStyles } from './compileStyles';
import type { ClassMap, StyleMap } from './styleTypes';

/** The kit's style elements, in the order in which their modules were loaded. */
const inserted: { order: number; element: HTMLStyleElement }[] = [];
const usedPrefixes = new Map<string, number>();
let modules = 0;

/**
 * Inserts a style element after those of modules that were loaded earlier, so that a component's styles override those
 * of the components it uses, and before all other sheets, so that an application's rule of equal specificity overrides
 * the kit's.
 */
function insert(order: number, css: string, name: string): void {
  const element = document.createElement('style');
  element.dataset.korble = name;
  element.textContent = css;

  let index = inserted.length;
  while (index > 0 && inserted[index - 1]!.order > order) index--;
  const previous = inserted[index - 1]?.element;
  if (previous?.isConnected) previous.after(element);
  else document.head.prepend(element);
  inserted.splice(index, 0, { order, element });
}

function uniquePrefix(name: string): string {
  const count = (usedPrefixes.get(name) ?? 0) + 1;
  usedPrefixes.set(name, count);
  return count === 1 ? `korble-${name}` : `korble-${name}-${count}`;
}

/**
 * Registers the styles of a module and returns a function that looks up their class names by theme. The first call for
 * a theme inserts a style element; later calls only read a map. `name` makes the class names readable.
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
