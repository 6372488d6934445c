import type { CalendarTheme } from '../themes/calendar';
import type { TokenValue } from '../types';
import { processCustomMedia } from './customMedia';
import { pixelifyValue } from './pixelifyValues';
import { convertCamelToSnake } from './text';

type FontRecord = Record<string, TokenValue>;

interface AdaptiveToken {
  regular: TokenValue | FontRecord;
  compact?: TokenValue | FontRecord;
}

type Token = TokenValue | AdaptiveToken | Record<string, string>;

/** Tokens that are written as quoted strings. All other values are written without quotes. */
const QUOTED = ['themeName', 'themeNameBase'];

const declare = (property: string, value: TokenValue) => `  ${property}: ${value};\n`;

const ruleSet = (selector: string, declarations: string) => `${selector} {\n${declarations}}\n`;

const isAdaptive = (token: object): token is AdaptiveToken => 'regular' in token;

/** Returns the fields of a token in one density: several for a font, a single one without a name for a size. */
const toFields = (member: TokenValue | FontRecord): FontRecord =>
  typeof member === 'object' ? member : { '': member };

/** Writes the class of a font that follows the window's width, and the classes for a fixed density. */
const writeFontClasses = (key: string, regular: FontRecord, compact: FontRecord = {}) => {
  const name = convertCamelToSnake(key);
  const pinned = { regular: '', compact: '' };
  let following = '';
  for (const field in regular) {
    const cssProperty = convertCamelToSnake(field).replace('_', '-');
    const property = `--orvelui--${name}--${convertCamelToSnake(field)}`;
    const pin = (density: string, value: TokenValue) => {
      const text = pixelifyValue(field, value);
      return declare(cssProperty, text) + declare(cssProperty, `var(${property}--${density}, ${text})`);
    };
    const lines = pin('regular', regular[field]!);
    pinned.regular += lines;
    pinned.compact += field in compact ? pin('compact', compact[field]!) : lines;
    following += declare(cssProperty, `var(${property})`);
  }
  return (
    ruleSet(`.orvelui--${name}--regular`, pinned.regular) +
    ruleSet(`.orvelui--${name}`, following) +
    ruleSet(`.orvelui--${name}--compact`, pinned.compact)
  );
};

/**
 * The style sheet of a theme: its values as custom properties of the page, classes for its fonts, and
 * the switch between the regular and the compact density at the desktop's breakpoint.
 */
export const writeDeclarations = (theme: CalendarTheme) => {
  const skipped = { ...processCustomMedia(theme), breakpoints: true, themeType: true };
  let values = '';
  let fontClasses = '';
  let defaults = '';
  const switches = { regular: '', compact: '' };

  const writeAdaptive = (key: string, property: string, token: AdaptiveToken) => {
    const { regular, compact } = token;
    const getPropertyName = (field: string) =>
      field ? `${property}--${convertCamelToSnake(field)}` : property;
    for (const density in token) {
      const fields = toFields(token[density as keyof AdaptiveToken]!);
      for (const field in fields) {
        values += declare(`${getPropertyName(field)}--${density}`, pixelifyValue(field, fields[field]!));
      }
    }
    if (typeof regular === 'object') {
      fontClasses += writeFontClasses(key, regular, compact as FontRecord | undefined);
    } else if (compact === undefined) {
      defaults += declare(property, pixelifyValue(key, regular));
      return;
    }
    for (const field in toFields(regular)) {
      defaults += declare(getPropertyName(field), `var(${getPropertyName(field)}--regular)`);
    }
    for (const field in toFields(compact ?? {})) {
      switches.regular += declare(getPropertyName(field), `var(${getPropertyName(field)}--regular)`);
      switches.compact += declare(getPropertyName(field), `var(${getPropertyName(field)}--compact)`);
    }
  };

  for (const key in theme) {
    if (key in skipped) {
      continue;
    }
    const token = theme[key as Exclude<keyof CalendarTheme, 'breakpoints'>] as Token;
    const property = `--orvelui--${convertCamelToSnake(key)}`;
    if (typeof token !== 'object') {
      values += declare(property, QUOTED.includes(key) ? `'${token}'` : pixelifyValue(key, token));
    } else if (isAdaptive(token)) {
      writeAdaptive(key, property, token);
    } else {
      for (const state in token) {
        values += declare(state === 'normal' ? property : `${property}--${state}`, token[state]!);
      }
    }
  }

  const viewportRules = (media: string, viewport: 'touch' | 'desktopS') => {
    const declarations = switches[theme.breakpoints[viewport].adaptiveValue];
    return (
      `@media ${media} {\n${ruleSet(':root, .orvelui--force-auto', declarations)}}\n` +
      ruleSet(`.orvelui--force-${convertCamelToSnake(viewport)}`, declarations)
    );
  };

  return [
    ruleSet(':root', values),
    fontClasses,
    ruleSet(':root', defaults),
    viewportRules(theme.widthFromDesktopS, 'desktopS'),
    viewportRules(theme.widthTouch, 'touch'),
  ].join('\n');
};
