import { expect, it } from 'vitest';
import { getDeclarations } from '../themes/calendar/cssVars/declarations';
import { getDeclarations as getDarkDeclarations } from '../themes/calendarDark/cssVars/declarations';

const texts = [getDeclarations(), getDarkDeclarations()];

const countIn = (text: string, pattern: RegExp) => text.match(pattern)?.length ?? 0;

it.each(texts)('has five sections with all declarations', (text) => {
  const sections = text.split(/\n\n/);
  expect(sections.map((section) => countIn(section, /;$/gm))).toEqual([
    621,
    expect.any(Number),
    206,
    214,
    214,
  ]);
  expect(countIn(sections[1]!, /\{$/gm)).toBe(66);
  expect(text).not.toContain('--orvelui--width_touch');
});

it('declares the same names for both appearances', () => {
  const [light, dark] = texts.map((text) => text.replace(/: .*;$/gm, ''));
  expect(dark).toBe(light);
});

it('writes values with the right units and quotes', () => {
  for (const line of [
    "--orvelui--theme_name: 'calendar';",
    '--orvelui--colors_scheme: light;',
    '--orvelui--opacity_disable: 0.48;',
    '--orvelui--font_weight_accent1: 500;',
    '--orvelui--x0: 0px;',
    '--orvelui--size_check_border_radius: 4px;',
    '--orvelui--color_text_primary--hover: #2A2C2F;',
  ]) {
    expect(texts[0]).toContain(`\n  ${line}\n`);
  }
});

it('uses regular values in the compact class of a font for fields that have no compact value', () => {
  const rule = /\.orvelui--font_headline2--compact \{\n(.*?)\}/s.exec(texts[0]!)?.[1];
  expect(rule).toContain('font-size: var(--orvelui--font_headline2--font_size--compact, 14px);');
  expect(rule).toContain('font-weight: 500;');
  expect(rule).toContain('font-weight: var(--orvelui--font_headline2--font_weight--regular, 500);');
});
