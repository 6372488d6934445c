import type { Theme, ThemeCssVars, TokenValue } from '../types';
import { processCustomMedia } from './customMedia';
import { type NamingScope, nameTokens } from './nameTokens';
import { pixelifyValues } from './pixelifyValues';

/** Builds a token's `value` from the name of its custom property. `value` is absent for `auto` tokens. */
export type ValueConstruct = (name: string, value?: TokenValue) => string;

export interface VarNamingOptions extends NamingScope {
  valueConstruct?: ValueConstruct;
}

export const defaultValueConstruct: ValueConstruct = (name, value) =>
  value ? `var(${name}, ${value})` : `var(${name})`;

/** Returns the custom properties of a token tree. Its values must already have units. */
export const processVarNaming = ({
  object,
  valueConstruct = defaultValueConstruct,
  ...scope
}: VarNamingOptions & { object: object }) =>
  nameTokens(object, scope, (name, value) =>
    value === undefined
      ? { name, value: valueConstruct(name) }
      : { name, value: valueConstruct(name, value), originalValue: value },
  );

const getNamingScope = (theme: Theme): NamingScope => ({
  prefix: theme.prefix,
  customMedia: processCustomMedia(theme),
});

/** Converts a processed theme to CSS-variable form. `options` override what is derived from the theme. */
export const extractVarsNames = <T extends Theme>(theme: T, options: VarNamingOptions = {}) =>
  processVarNaming({
    object: pixelifyValues(theme),
    ...getNamingScope(theme),
    ...options,
  }) as ThemeCssVars<T>;

/** Converts a processed theme to the lean CSS-variable form that styles use: tokens only have `name` and `value`. */
export const getStoredVars = <T extends Theme>(theme: T) => {
  const vars = nameTokens(pixelifyValues(theme), getNamingScope(theme), (name, value) => ({
    name,
    value: defaultValueConstruct(name, value),
  }));
  return Object.assign(vars, { themeType: 'cssVars' }) as ThemeCssVars<T>;
};
