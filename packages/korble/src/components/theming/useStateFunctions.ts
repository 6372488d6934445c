import { getStateFunctions, type StateFunctions } from '@tarnwick/orvelui-tokens/processors/stateFunctions';
import { type RefObject, useMemo, useState } from 'react';
import { readThemeVar } from '../hooks/useThemeVar';
import type { KitTheme } from '../theme';

/** Used if the page doesn't define the opacity of disabled controls. */
const DEFAULT_OPACITY_DISABLE = 0.48;

/**
 * Creates the functions that compute the colours of a control's states from the custom properties of `element` (by
 * default the document body). The properties are read on the first call, because reading them forces a style
 * recalculation and the kit's own style sheets never call these functions.
 */
export function makeStateFunctions(theme: KitTheme, element?: Element): StateFunctions {
  let stateFunctions: StateFunctions | undefined;
  const getFunctions = (): StateFunctions => {
    if (stateFunctions) return stateFunctions;
    const read = (token: { name: string }) => readThemeVar(element ?? document.body, token.name);
    stateFunctions = getStateFunctions({
      colorsScheme: read(theme.colorsScheme) === 'dark' ? 'dark' : 'light',
      toneValueHover: Number(read(theme.toneValueHover)),
      toneValueActive: Number(read(theme.toneValueActive)),
      toneValueFocus: Number(read(theme.toneValueFocus)),
      opacityDisable: Number(read(theme.opacityDisable) ?? DEFAULT_OPACITY_DISABLE),
    });
    return stateFunctions;
  };
  return {
    stateHover: (color) => getFunctions().stateHover(color),
    stateActive: (color) => getFunctions().stateActive(color),
    stateFocus: (color) => getFunctions().stateFocus(color),
    stateDisabled: (color) => getFunctions().stateDisabled(color),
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
