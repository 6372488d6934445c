/*
 * Builds the CSS text of a style map purely by string concatenation, without touching the page.
 * Each map entry becomes keyframes, a font face or a class rule; a class rule writes its own
 * declarations first and then recurses into nested selectors and at-rules. The class names must be
 * complete before compilation starts, because "$key" references are replaced while the text is
 * being built.
 */
import type { StyleBlock, StyleMap } from './styleTypes';

/**
 * Looked up by the camelCase name, before hyphenation: lineHeight 1.5 stays "1.5", while width 10
 * becomes "10px".
 */
const UNITLESS = new Set(
  (
    'animationIterationCount aspectRatio columnCount fillOpacity flex flexGrow flexShrink floodOpacity fontWeight ' +
    'gridArea gridColumn gridColumnEnd gridColumnStart gridRow gridRowEnd gridRowStart lineClamp lineHeight opacity ' +
    'order orphans stopOpacity strokeDashoffset strokeMiterlimit strokeOpacity strokeWidth tabSize WebkitLineClamp ' +
    'widows zIndex zoom'
  ).split(' '),
);

/** Properties that the oldest supported web views know only with the "-webkit-" prefix. */
const WEBKIT_PREFIXED = new Set(
  'appearance backdropFilter boxDecorationBreak clipPath maskImage maskPosition maskRepeat maskSize userSelect'.split(
    ' ',
  ),
);

/**
 * Custom properties are case-sensitive, so they keep their spelling. A leading capital yields the
 * vendor prefix: WebkitLineClamp becomes "-webkit-line-clamp".
 */
const hyphenate = (property: string): string =>
  property.startsWith('--') ? property : property.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

function declaration(property: string, value: string | number): string {
  const text =
    typeof value === 'number' && value !== 0 && !UNITLESS.has(property) && !property.startsWith('--')
      ? `${value}px`
      : value;
  const line = `${hyphenate(property)}:${text};`;
  // The standard form comes last, so it wins in an engine that knows both.
  return WEBKIT_PREFIXED.has(property) ? `-webkit-${line}${line}` : line;
}

function declarations(block: object): string {
  let css = '';
  for (const [property, value] of Object.entries<unknown>(block as Record<string, unknown>)) {
    // Skips undefined values and the nested blocks, which rule() handles itself.
    if (typeof value === 'string' || typeof value === 'number') css += declaration(property, value);
  }
  return css;
}

/** Splits a selector list, leaving the commas inside brackets such as ":not(a, b)" alone. */
const splitSelectors = (selectors: string): string[] => selectors.split(/\s*,\s*(?![^(]*\))/);

function nest(parents: readonly string[], child: string): string[] {
  // With parents .a and .b, "&:hover, & > i" gives .a:hover, .b:hover, .a > i and .b > i.
  return splitSelectors(child).flatMap((selector) =>
    parents.map((parent) => selector.replaceAll('&', parent)),
  );
}

function rule(
  selectors: readonly string[],
  block: StyleBlock,
  classSelectors: (text: string) => string,
): string {
  // Wrapping and flattening lets one fallback object and a list of them take the same path.
  const own =
    [block.fallbacks ?? []]
      .flat()
      .map((fallback) => declarations(fallback))
      .join('') + declarations(block);
  let css = own && `${selectors.join(',')}{${own}}`;
  for (const [key, value] of Object.entries(block)) {
    if (typeof value !== 'object' || value === null || key === 'fallbacks') continue;
    // An at-rule keeps the current selectors and encloses the result; any other key produces new
    // selectors from them.
    css += key.startsWith('@')
      ? wrap(key, rule(selectors, value, classSelectors))
      : rule(nest(selectors, classSelectors(key)), value, classSelectors);
  }
  return css;
}

/**
 * Empty content stays empty, so no at-rule without rules is written.
 */
const wrap = (atRule: string, css: string): string => css && `${atRule}{${css}}`;

/**
 * Compiles a style map to CSS. Rules keep the map's order, each followed by the rules nested in it, so of two
 * rules of equal specificity the later key wins.
 */
export function compileStyles(styles: StyleMap, classes: Readonly<Record<string, string>>): string {
  const classSelectors = (selector: string): string =>
    selector.replace(/\$([\w-]+)/g, (reference, key: string) =>
      classes[key] ? `.${classes[key]}` : reference,
    );

  let css = '';
  for (const [key, block] of Object.entries(styles)) {
    if (key.startsWith('@keyframes')) {
      const steps = Object.entries(block).map(([step, value]) => `${step}{${declarations(value as object)}}`);
      css += `${key}{${steps.join('')}}`;
    } else if (key.startsWith('@font-face')) {
      css += `@font-face{${declarations(block)}}`;
    } else {
      css += rule([`.${classes[key]}`], block, classSelectors);
    }
  }
  return css;
}
