/*
 * Compares the compiled CSS with exact strings, so the order of rules and declarations and the
 * lack of whitespace are checked too. A table covers single blocks, and a separate test covers
 * at-rules that stand beside the classes.
 */
import { describe, expect, it } from 'vitest';
import { compileStyles } from './compileStyles';
import type { StyleBlock } from './styleTypes';

/**
 * Each class name differs from its key, so a `$round` left unreplaced in a selector would show.
 */
const classes = { base: 'b', icon: 'i', round: 'r' };

/**
 * Each case holds the end of the test's name, the block compiled as `base`, and the expected CSS,
 * whose selectors therefore start with `.b`.
 */
const cases: [string, StyleBlock, string][] = [
  [
    'numbers as px where a length is meant',
    { width: 8, margin: 0, zIndex: 2, lineHeight: 1 },
    '.b{width:8px;margin:0;z-index:2;line-height:1;}',
  ],
  ['no declarations with an undefined value', { color: undefined, top: 1 }, '.b{top:1px;}'],
  [
    'fallbacks before the declarations that replace them',
    { fallbacks: { display: 'block' }, display: 'flex' },
    '.b{display:block;display:flex;}',
  ],
  ['custom properties as they are', { '--dotSize': 3 }, '.b{--dotSize:3;}'],
  [
    'vendor prefixes for old browsers',
    { userSelect: 'none' },
    '.b{-webkit-user-select:none;user-select:none;}',
  ],
  [
    'nested rules after the outer rule, for each selector of a list',
    { '&:hover, &$round': { '& svg': { top: 0 } }, left: 0 },
    '.b{left:0;}.b:hover svg,.b.r svg{top:0;}',
  ],
  ['classes inside :not()', { '&:not($icon):not($round)': { top: 0 } }, '.b:not(.i):not(.r){top:0;}'],
  [
    'media queries around nested rules',
    { '&$round': { '@media print': { top: 0 } } },
    '@media print{.b.r{top:0;}}',
  ],
];

describe('compileStyles', () => {
  it.each(cases)('writes %s', (_, base, css) => {
    expect(compileStyles({ base }, classes)).toBe(css);
  });

  // Only class keys are looked up in `classes`; `spin` must stay the same in both places, or the
  // animation wouldn't be found.
  it('keeps the names of animations and fonts', () => {
    const styles = {
      '@keyframes spin': { to: { transform: 'rotate(360deg)' } },
      '@font-face': { fontFamily: "'sign'", src: 'url(x)' },
      base: { animationName: 'spin' },
    };
    expect(compileStyles(styles, classes)).toBe(
      "@keyframes spin{to{transform:rotate(360deg);}}@font-face{font-family:'sign';src:url(x);}.b{animation-name:spin;}",
    );
  });
});
