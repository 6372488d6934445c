/*
 * Checks the tag and the computed style that the text component gets for its mode, its flags and
 * the responsive mode around it. Two tables drive the style tests, and `Responsive` sets the
 * screen mode, so the results don't depend on the size of the browser window. The remaining tests
 * cover the link to a form control and the font size of nested links.
 */
import { describe, expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import Link from '../Link/Link';
import type { ResponsiveMode } from '../theming/responsiveMode';
import { Responsive } from '../theming/theming';
import Text, { type TextProps } from './Text';

/**
 * Written as `getComputedStyle` returns colours, since the values are compared as strings.
 */
const POSITIVE = 'rgb(13, 194, 104)';
const NEGATIVE = 'rgb(237, 10, 52)';

/**
 * The columns are test name, screen mode, props, expected tag and expected styles. Tags are in
 * capitals because `tagName` returns them so for HTML elements. The two heading cases differ in
 * screen mode: on touch `inline` and `bold` have no effect, on desktop both do.
 */
const styleCases: [string, ResponsiveMode, TextProps, string, Partial<CSSStyleDeclaration>][] = [
  ['inline text by default', 'touch', {}, 'P', { display: 'inline', fontSize: '15px', margin: '0px' }],
  ['coloured by the last colour flag', 'touch', { success: true, error: true }, 'P', { color: NEGATIVE }],
  ['coloured by a single colour flag', 'touch', { success: true }, 'P', { color: POSITIVE }],
  ['a block even with "inline"', 'touch', { inline: true, block: true }, 'P', { display: 'block' }],
  [
    'a heading on touch, whatever the flags',
    'touch',
    { mode: 'h5', inline: true, bold: true },
    'H5',
    { display: 'block', fontWeight: '500', fontSize: '15px' },
  ],
  [
    'an inline heading on desktop',
    'desktopS',
    { mode: 'h2', inline: true, bold: true },
    'H2',
    { display: 'inline', fontWeight: '700', fontSize: '28px' },
  ],
  ['a small text on touch', 'touch', { mode: 'extra_small' }, 'SMALL', { fontSize: '11px' }],
];

describe('Text', () => {
  it.each(styleCases)('is %s', async (_, mode, props, tag, style) => {
    const { container } = await render(
      <Responsive mode={mode}>
        <Text {...props}>text</Text>
      </Responsive>,
    );
    const element = container.firstElementChild!;
    expect(element.tagName).toBe(tag);
    // Compares only the properties listed in the case and ignores the rest of the computed style.
    expect(getComputedStyle(element)).toMatchObject(style);
  });

  // Each string is font size/line height and weight, in the order of `headings` below, so the
  // first entry belongs to `h0`.
  it.each<[ResponsiveMode, string[]]>([
    ['touch', ['28px/32px 400', '24px/28px 500', '20px/26px 500', '17px/20px 500', '15px/20px 500']],
    ['desktopS', ['44px/52px 400', '32px/36px 500', '28px/32px 500', '24px/28px 500', '20px/26px 500']],
  ])('uses the heading fonts of mode %s', async (mode, fonts) => {
    const headings = ['h0', 'h1', 'h2', 'h3', 'h4'] as const;
    const { container } = await render(
      <Responsive mode={mode}>
        {headings.map((heading) => (
          <Text key={heading} mode={heading} />
        ))}
      </Responsive>,
    );
    const getFont = (element: Element) => {
      const { fontSize, lineHeight, fontWeight } = getComputedStyle(element);
      return `${fontSize}/${lineHeight} ${fontWeight}`;
    };
    expect([...container.children].map(getFont)).toEqual(fonts);
  });

  it('labels a control only in mode "label"', async () => {
    // The empty `text` also shows that the children are used in its place. The second text has the
    // same `labelFor` but another mode, so it must not become a label.
    const { container } = await render(
      <>
        <Text mode="label" labelFor="field" text="" testId="label">
          Имя
        </Text>
        <Text mode="small" labelFor="field" />
        <input id="field" />
      </>,
    );
    // `labels` is the browser's own list of the labels tied to the field, so this proves that the
    // link works and not just that an attribute is there.
    const field = container.querySelector('input')!;
    expect([...field.labels!].map((label) => [label.textContent, label.dataset.testId])).toEqual([
      ['Имя', 'label'],
    ]);
    expect(container.querySelector('small')!.hasAttribute('for')).toBe(false);
  });

  it('passes its font size to the links inside it, unless they are small', async () => {
    const { container } = await render(
      <Text mode="h1">
        <Link href="#a" /> <Link href="#b" small />
      </Text>,
    );
    // The links come in document order: the plain one first, then the small one.
    const [link, small] = [...container.querySelectorAll('a')].map(
      (element) => getComputedStyle(element).fontSize,
    );
    // The plain link is compared with the measured size of the heading, because no screen mode is
    // set here and that size depends on it. The small link keeps its fixed 13px.
    expect([link, small]).toEqual([getComputedStyle(container.querySelector('h1')!).fontSize, '13px']);
  });
});
