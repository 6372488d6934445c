export type ColorsScheme = 'light' | 'dark';

export type TokenValue = string | number;

export interface ColorWithStates {
  normal: string;
  hover: string;
  active: string;
}

export type ColorState = keyof ColorWithStates;

/** A colour computed from the whole description, usually from its other `colors`. */
export type CallableColor = (description: ThemeDescription) => ColorDescription;

export type ColorDescription = string | ColorWithStates | CallableColor;

export type Density = 'regular' | 'compact';

export interface Breakpoint {
  /** The minimum window width in px. */
  breakpoint: number;
  adaptiveValue: Density;
}

export type Breakpoints = Record<string, Breakpoint>;

/** The source of a theme. All members that are not listed here are tokens, and the theme keeps their order. */
export interface ThemeDescription {
  themeName: string;
  colorsScheme: ColorsScheme;
  colors: Record<string, ColorDescription>;
  breakpoints: Breakpoints;
  /** Prefix of the theme's custom properties. Defaults to "orvelui". */
  prefix?: string;
  [token: string]: unknown;
}

export type ThemeType = 'root' | 'pixelify' | 'cssVarsWide' | 'cssVars' | 'cssVarsFallbackFromRoot';

/** A processed theme of any set of tokens. */
export interface Theme {
  breakpoints?: Breakpoints;
  prefix?: string;
  themeType: ThemeType;
  [token: string]: unknown;
}

type Flat<T> = { [K in keyof T]: T[K] };

/** The media queries of a theme with the viewports "touch" and "desktopS", like all themes here. */
type CustomMediaTokens = Record<
  'widthTouch' | 'widthToTouch' | 'widthFromDesktopS' | 'widthDesktopS',
  string
>;

/** The type of the theme that is created from a description of type `D`. */
export type ThemeOf<D extends ThemeDescription> = Flat<
  Omit<D, 'colors' | 'colorsScheme'> & { colorsScheme: ColorsScheme } & {
    [C in keyof D['colors']]: ColorWithStates;
  } & CustomMediaTokens & { themeType: 'root' }
>;

/** One token as a custom property. Styles use its `value`. */
export interface CssVarToken {
  name: string;
  value: string;
  /** The token's own value with its unit. Absent for `auto` tokens and in themes from `getStoredVars`. */
  originalValue?: TokenValue;
}

type CssVarsOf<T> = T extends TokenValue
  ? CssVarToken
  : T extends { regular: infer R }
    ? { [M in 'auto' | keyof T]: CssVarsOf<M extends keyof T ? T[M] : R> }
    : { [K in keyof T]: CssVarsOf<T[K]> };

/**
 * A theme in CSS-variable form: each value of `T` replaced by its `CssVarToken`, adaptive tokens with
 * an additional `auto` member.
 */
export type ThemeCssVars<T = Theme> = {
  [K in keyof T]: K extends 'breakpoints' ? T[K] : K extends 'themeType' ? ThemeType : CssVarsOf<T[K]>;
};
