import { use } from 'react';
import { ResponsiveContext, ThemeContext } from './contexts';
import { useMediaQuerifyTheme } from './mediaQuerify';
import { registerStyles } from './styleSheets';
import type { ClassMap, ClassOverrides, StyleMap } from './styleTypes';
import type { ResolvedTheme } from './types';

/** The component props that `useStyles` reads. */
interface StyledProps {
  classes?: ClassOverrides;
  /** An element whose custom properties the colour-state functions read. Ref objects and callbacks are ignored. */
  ref?: unknown;
}

/**
 * Registers the styles of a module and returns the hook that provides their class names. A class that the caller passes
 * in `classes` replaces the kit's class of that key.
 */
export function createUseStyles<Key extends string>(
  styles: StyleMap<Key> | ((theme: ResolvedTheme) => StyleMap<Key>),
  name = 'kit',
): (props?: StyledProps) => ClassMap<Key> {
  const getClasses = registerStyles(styles, name);

  // biome-ignore lint/correctness/noComponentHookFactories: a module's hook is made once, when the module loads
  return function useStyles({ classes, ref }: StyledProps = {}) {
    const theme = useMediaQuerifyTheme({
      responsive: use(ResponsiveContext),
      contextTheme: use(ThemeContext),
      element: ref instanceof Element ? ref : undefined,
    });
    const own = getClasses(theme);
    return classes ? { ...own, ...classes } : own;
  };
}
