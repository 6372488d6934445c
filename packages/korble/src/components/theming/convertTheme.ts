import { extractVarsNames } from '@tarnwick/orvelui-tokens/processors/varNaming';
import type { Theme } from '@tarnwick/orvelui-tokens/types';
import type { KitTheme } from '../theme';

/** Converts a plain theme to a kit theme with literal values, which needs no custom properties in the page. */
export const convertTheme = (theme: Theme): KitTheme =>
  ({
    ...extractVarsNames(theme, { valueConstruct: (_name, value) => value as string }),
    themeType: 'cssVarsFallbackFromRoot',
  }) as unknown as KitTheme;
