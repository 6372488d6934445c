import { lightTheme } from '@tarnwick/orvelui-tokens/descriptions/lightTheme';
import { expandColor } from '@tarnwick/orvelui-tokens/processors/colors';
import { type RefObject, useState } from 'react';
import { theme } from '../theme';

const TONES = [
  'toneValueOverlay',
  'toneValueViewer',
  'toneValueToolbar',
  'toneValueHover',
  'toneValueActive',
  'toneValueFocus',
] as const;

type DefaultValue = string | number;

let defaultVarsMap: Map<string, DefaultValue> | undefined;

/** Fallbacks for custom properties that the page doesn't define: the light theme's scheme, tones and colours. */
function getDefaultVars(): Map<string, DefaultValue> {
  if (defaultVarsMap) return defaultVarsMap;
  defaultVarsMap = new Map<string, DefaultValue>([[theme.colorsScheme.name, lightTheme.colorsScheme]]);
  for (const key of TONES) defaultVarsMap.set(theme[key].name, lightTheme[key]);
  for (const key of Object.keys(lightTheme.colors) as (keyof typeof lightTheme.colors)[]) {
    defaultVarsMap.set(theme[key].normal.name, expandColor(lightTheme.colors[key], lightTheme).normal);
  }
  return defaultVarsMap;
}

/** Returns the value of a custom property on an element, or its fallback, if it has one. */
export const readThemeVar = (element: Element, name: string): DefaultValue | undefined =>
  getComputedStyle(element).getPropertyValue(name).trim() || getDefaultVars().get(name);

interface ThemeVarOptions {
  /** The element to read from. If the ref is empty at the first render, the document body is used. */
  ref?: RefObject<Element | null>;
  /** The full name of the property, such as "--orvelui--tone_value_active". */
  name: string;
}

/** Returns the current value of one of the theme's custom properties. It is read on every render. */
export function useThemeVar({ ref, name }: ThemeVarOptions): DefaultValue | undefined {
  const [element] = useState<Element>(() => ref?.current ?? document.body);
  return readThemeVar(element, name);
}
