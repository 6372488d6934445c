/*
 * Sorts the tokens of a theme into the kinds that the token sections display. `getTokens` goes by
 * the form of each token, and for plain numbers also by the name. Each kind keeps the order of the
 * theme object.
 */
import { isColorWithStates } from '@tarnwick/orvelui-tokens/processors/colors';
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';
import { calendarDark } from '@tarnwick/orvelui-tokens/themes/calendarDark';
import type { ColorWithStates } from '@tarnwick/orvelui-tokens/types';
import type { Appearance } from '../previewAddress';

const themes = { light: calendar, dark: calendarDark };

type FontRecord = Record<string, string | number>;

interface Adaptive<T> {
  regular: T;
  /**
   * Missing if the token has no separate compact value.
   */
  compact?: T;
}

export interface Tokens {
  colors: [name: string, color: ColorWithStates][];
  fonts: [name: string, font: Adaptive<FontRecord>][];
  sizes: [name: string, size: Adaptive<number>][];
  others: [name: string, value: string | number][];
}

const isAdaptive = (token: unknown): token is Adaptive<number> | Adaptive<FontRecord> =>
  typeof token === 'object' && token !== null && 'regular' in token;

/**
 * `regular` alone decides: an object of font properties makes the token a font, a number makes it
 * a size.
 */
const isFont = (token: Adaptive<number> | Adaptive<FontRecord>): token is Adaptive<FontRecord> =>
  typeof token.regular === 'object';

/** Returns all tokens of an appearance's theme by kind, except for the breakpoints. */
export const getTokens = (appearance: Appearance): Tokens => {
  const tokens: Tokens = { colors: [], fonts: [], sizes: [], others: [] };
  for (const [name, token] of Object.entries(themes[appearance])) {
    if (isColorWithStates(token)) {
      tokens.colors.push([name, token]);
    } else if (isAdaptive(token)) {
      if (isFont(token)) {
        tokens.fonts.push([name, token]);
      } else {
        tokens.sizes.push([name, token]);
      }
    } else if (typeof token === 'number' && /^(x\d|size|calendarSize)/.test(name)) {
      // Plain numbers get the form of adaptive sizes, so that `Sizes` handles only one: `x4` with
      // the value 16 becomes `['x4', { regular: 16 }]`.
      tokens.sizes.push([name, { regular: token }]);
    } else if (typeof token !== 'object') {
      // Strings end up here, and numbers whose name doesn't look like a size. An object that
      // passed none of the checks above is skipped.
      tokens.others.push([name, token]);
    }
  }
  return tokens;
};
