import { getStateFunctions, type StateFunctions } from '@tarnwick/orvelui-tokens/processors/stateFunctions';
import { type RefObject, useMemo, useState } from 'react';
import { readThemeVar } from '../hooks/useThemeVar';
import type { KitTheme } from '../theme';

/** Used if neither the page nor the fallbacks define the opacity of disabled controls. */
const DEFAULT_OPACITY_DISABLE = 0.48;

/**
 * Creates the functions that compute the colours of a control's states from the custom properties of `element` (by
 * default the document body). The properties are read on the first call, because reading them forces a style
 * recalculation and most style sheets never call these functions.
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
  /** The element whose custom properties are read; the document body if the ref is empty at the first render. */
  ref?: RefObject<Element | null>;
  theme: KitTheme;
}

export function useStateFunctions({ ref, theme }: StateFunctionsOptions): StateFunctions {
  const [element] = useState(() => ref?.current ?? undefined);
  return useMemo(() => makeStateFunctions(theme, element), [theme, element]);
}
