import { getStateFunctions, type StateFunctions } from '@tarnwick/orvelui-tokens/processors/stateFunctions';
import { type RefObject, useMemo, useState } from 'react';
import { readThemeVar } from '../hooks/useThemeVar';
import type { KitTheme } from '../theme';

/** Holds when neither the page nor the table of fallbacks gives a disabled opacity. */
const DEFAULT_OPACITY_DISABLE = 0.48;

/**
 * The functions that colour a control's states, mixed as the custom properties of `element` (the document body by
 * default) say. The properties are read at the first call: reading them makes the page work out its styles, and
 * most style sheets never call.
 */
export function makeStateFunctions(theme: KitTheme, element?: Element): StateFunctions {
  let made: StateFunctions | undefined;
  const functions = (): StateFunctions => {
    if (made) return made;
    const read = (token: { name: string }) => readThemeVar(element ?? document.body, token.name);
    made = getStateFunctions({
      colorsScheme: read(theme.colorsScheme) === 'dark' ? 'dark' : 'light',
      toneValueHover: Number(read(theme.toneValueHover)),
      toneValueActive: Number(read(theme.toneValueActive)),
      toneValueFocus: Number(read(theme.toneValueFocus)),
      opacityDisable: Number(read(theme.opacityDisable) ?? DEFAULT_OPACITY_DISABLE),
    });
    return made;
  };
  return {
    stateHover: (color) => functions().stateHover(color),
    stateActive: (color) => functions().stateActive(color),
    stateFocus: (color) => functions().stateFocus(color),
    stateDisabled: (color) => functions().stateDisabled(color),
  };
}

interface StateFunctionsOptions {
  /** Holds the element whose custom properties count, if it has one at the first render. */
  ref?: RefObject<Element | null>;
  theme: KitTheme;
}

export function useStateFunctions({ ref, theme }: StateFunctionsOptions): StateFunctions {
  const [element] = useState(() => ref?.current ?? undefined);
  return useMemo(() => makeStateFunctions(theme, element), [theme, element]);
}
