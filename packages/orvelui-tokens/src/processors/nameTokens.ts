import type { CssVarToken, TokenValue } from '../types';
import { convertCamelToSnake } from './text';

const DEFAULT_PREFIX = 'orvelui';

type Members = Record<string, unknown>;

const isMap = (value: unknown): value is Members => typeof value === 'object' && value !== null;

const modeSuffix = (mode?: string) => (mode && mode !== 'auto' ? `--${convertCamelToSnake(mode)}` : '');

interface VariableName {
  key: string;
  prefix?: string;
  mode?: string;
}

/** {key: "sizeFieldHeight", mode: "compact"} → "--orvelui--size_field_height--compact". */
export const getVariableName = ({ key, prefix = DEFAULT_PREFIX, mode }: VariableName) => {
  const token = key === 'normal' ? '' : `--${convertCamelToSnake(key)}`;
  return `--${convertCamelToSnake(prefix)}${token}${modeSuffix(mode)}`;
};

export interface NamingScope {
  prefix?: string;
  mode?: string;
  /** The media queries of the theme by key: these tokens are written in quotes. */
  customMedia?: Record<string, string>;
}

/**
 * Replaces every value of a token tree with the result of `makeToken` for its custom property. Adaptive tokens get an
 * additional `auto` member for the property that follows the window's width. It has no value of its own.
 */
export const nameTokens = (
  object: object,
  { prefix = DEFAULT_PREFIX, mode: outerMode, customMedia = {} }: NamingScope,
  makeToken: (name: string, value?: TokenValue) => CssVarToken,
): Members => {
  // Each name extends its parent's, because building a theme's 1500 names from scratch would slow down start-up.
  const walk = (members: Members, path: string, suffix: string, isAuto: boolean): Members => {
    const result: Members = {};
    for (const key in members) {
      const value = members[key];
      const name = key === 'normal' ? path : `${path}--${convertCamelToSnake(key)}`;
      if (key === 'breakpoints') {
        result[key] = value;
      } else if (key === 'themeType') {
        result[key] = 'cssVarsWide';
      } else if (isMap(value)) {
        result[key] =
          value.regular === undefined ? walk(value, name, suffix, isAuto) : walkModes(value, name);
      } else if (value !== undefined && value !== null) {
        const text = key in customMedia ? JSON.stringify(value) : (value as TokenValue);
        result[key] = isAuto ? makeToken(name) : makeToken(name + suffix, text);
      }
    }
    return result;
  };

  const walkModes = (token: Members, name: string): Members => {
    const { regular } = token;
    const result: Members = { auto: isMap(regular) ? walk(regular, name, '', true) : makeToken(name) };
    for (const mode in token) {
      const value = token[mode] ?? regular;
      const suffix = modeSuffix(mode);
      result[mode] = isMap(value)
        ? walk(value, name, suffix, false)
        : makeToken(name + suffix, value as TokenValue);
    }
    return result;
  };

  return walk(
    object as Members,
    `--${convertCamelToSnake(prefix)}`,
    modeSuffix(outerMode),
    outerMode === 'auto',
  );
};
