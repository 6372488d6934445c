import type { Theme, ThemeCssVars, TokenValue } from '../types';
import { processCustomMedia } from './customMedia';
import { type NamingScope, nameTokens } from './nameTokens';
import { pixelifyValues } from './pixelifyValues';

/** Makes a token's `value` of its property's name; `auto` tokens have no value of their own to give. */
export type ValueConstruct = (name: string, value?: TokenValue) => string;

export interface VarNamingOptions extends NamingScope {
  valueConstruct?: ValueConstruct;
}

export const defaultValueConstruct: ValueConstruct = (name, value) =>
  value ? `var(${name}, ${value})` : `var(${name})`;

/** The custom properties of a token tree whose values have their units already. */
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

const scopeOf = (theme: Theme): NamingScope => ({
  prefix: theme.prefix,
  customMedia: processCustomMedia(theme),
});

/** A processed theme in CSS-variable form; `options` replace what follows from the theme. */
export const extractVarsNames = <T extends Theme>(theme: T, options: VarNamingOptions = {}) =>
  processVarNaming({ object: pixelifyValues(theme), ...scopeOf(theme), ...options }) as ThemeCssVars<T>;

/** The lean CSS-variable form that styles read: tokens have a `name` and a `value` alone. */
export const getStoredVars = <T extends Theme>(theme: T) => {
  const vars = nameTokens(pixelifyValues(theme), scopeOf(theme), (name, value) => ({
    name,
    value: defaultValueConstruct(name, value),
  }));
  return Object.assign(vars, { themeType: 'cssVars' }) as ThemeCssVars<T>;
};
