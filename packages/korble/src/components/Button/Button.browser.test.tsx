/*
 * Renders buttons in a browser and compares computed colours, measured boxes, focus outlines and
 * accessible names with fixed values. Two tables drive the tests of colours and sizes, and
 * `describeProps` turns their props into test names. The other tests cover behaviour that depends
 * on real layout or input, such as truncation, keyboard focus and submitting a form.
 */
import { describe, expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { IconTree } from '../Icon/iconTree';
import type { ResponsiveMode } from '../theming/responsiveMode';
import { Responsive } from '../theming/theming';
import Button, { type ButtonProps } from './Button';

/**
 * Its own red fill is in none of the expected colours, so a button that failed to recolour its
 * icon would be noticed.
 */
const icon: IconTree = { name: 'svg', attrs: { width: '16', height: '16', fill: 'red' } };

/**
 * The colours are written the way `getComputedStyle` returns them, because they are compared as
 * strings.
 */
const TRANSPARENT = 'rgba(0, 0, 0, 0)';
const PRIMARY_TEXT = 'rgb(44, 45, 46)';
const WHITE = 'rgb(255, 255, 255)';
const ACCENT = 'rgb(0, 95, 249)';
const NEGATIVE = 'rgb(237, 10, 52)';
const GREY = 'rgba(0, 16, 61, 0.06)';

/**
 * Forces the hover style without a pointer. This lets the table check where hovering has no
 * effect: the default grey goes from an alpha of 0.06 to 0.1, but stays at 0.06 if the button is
 * disabled.
 */
const hover = { dangerouslyApplyHoverStyle: true };

/** Props, then background, text colour and the colour of an icon beside the text. */
const colorCases: [ButtonProps, string, string, string][] = [
  [{}, GREY, PRIMARY_TEXT, PRIMARY_TEXT],
  [hover, 'rgba(0, 16, 61, 0.1)', PRIMARY_TEXT, PRIMARY_TEXT],
  [{ ...hover, disabled: true }, GREY, PRIMARY_TEXT, PRIMARY_TEXT],
  [{ primary: true }, ACCENT, WHITE, WHITE],
  [{ primary: true, danger: true }, NEGATIVE, WHITE, WHITE],
  [{ primary: true, flat: true }, ACCENT, WHITE, WHITE],
  [{ ...hover, primary: true, progress: true }, ACCENT, WHITE, WHITE],
  [{ danger: true, variant: 'flat' }, TRANSPARENT, NEGATIVE, NEGATIVE],
  [{ ...hover, danger: true, variant: 'flat' }, 'rgba(0, 16, 61, 0.04)', NEGATIVE, NEGATIVE],
  [{ ...hover, disabled: true, variant: 'flat' }, 'rgba(0, 16, 61, 0.04)', PRIMARY_TEXT, PRIMARY_TEXT],
  [{ secondary: true, variant: 'flat' }, TRANSPARENT, 'rgb(135, 137, 143)', 'rgb(135, 137, 143)'],
  [{ primary: true, variant: 'contrast' }, WHITE, ACCENT, ACCENT],
  [{ ...hover, primary: true, variant: 'contrast' }, 'rgba(255, 255, 255, 0.8)', ACCENT, ACCENT],
  [{ ...hover, primary: true, variant: 'contrast', disabled: true }, GREY, ACCENT, ACCENT],
  [{ flat: true }, TRANSPARENT, ACCENT, ACCENT],
  [{ ...hover, flat: true }, 'rgba(0, 0, 0, 0.04)', ACCENT, ACCENT],
  [{ contrast: true }, WHITE, PRIMARY_TEXT, ACCENT],
  [{ iconColorInherit: true }, GREY, WHITE, WHITE],
];

const LABEL = { text: 'Сохранить' };
/**
 * Without a label the button needs a title to have an accessible name.
 */
const ICON_ONLY = { icon, title: 'Закрыть' };

/** Mode, props, then width (undefined if it depends on the label) and height. */
const boxes: [ResponsiveMode, ButtonProps, number | undefined, number][] = [
  ['desktopS', LABEL, undefined, 40],
  ['desktopS', { ...LABEL, large: true }, undefined, 48],
  ['desktopS', { ...LABEL, large: true, small: true }, undefined, 32],
  ['desktopS', { ...LABEL, fluid: true }, 300, 40],
  ['desktopS', ICON_ONLY, 40, 40],
  ['desktopS', { ...ICON_ONLY, small: true }, 32, 32],
  ['touch', { ...LABEL, small: true }, 300, 48],
  ['touch', { ...LABEL, round: true }, 300, 48],
  ['touch', ICON_ONLY, 300, 48],
  ['touch', { ...ICON_ONLY, round: true }, 48, 48],
];

/**
 * The name "variant" alone wouldn't tell "flat" from "contrast", so its value is appended: `{
 * danger: true, variant: 'flat' }` becomes "danger variant flat". Without a variant the empty
 * array adds nothing.
 */
const describeProps = (props: ButtonProps) =>
  Object.keys(props)
    .concat(props.variant ?? [])
    .join(' ');

describe('Button', () => {
  // The description is put first because "%s" takes the arguments in order. The test itself
  // ignores it.
  it.each(colorCases.map((testCase) => [describeProps(testCase[0]), ...testCase] as const))(
    'has the colours of "%s"',
    async (_, props, background, text, iconColor) => {
      const { container } = await render(<Button {...props} icon={icon} text="Удалить" />);
      const button = getComputedStyle(container.querySelector('button')!);
      // Read from the computed style, since a fill set by CSS overrides the attribute of the icon.
      const { fill } = getComputedStyle(container.querySelector('svg')!);
      expect([button.backgroundColor, button.color, fill]).toEqual([background, text, iconColor]);
    },
  );

  // Description and mode come first, in the order in which the test name uses them.
  it.each(boxes.map((box) => [describeProps(box[1]), ...box] as const))(
    'has the size of "%s" in mode %s',
    async (_, mode, props, width, height) => {
      // A width of 300 in the table means that the button fills this parent. In touch mode that
      // includes a button with only an icon, unless it is `round`.
      const { container } = await render(
        <Responsive mode={mode}>
          <div style={{ width: 300 }}>
            <Button {...props} />
          </div>
        </Responsive>,
      );
      const box = container.querySelector('button')!.getBoundingClientRect();
      expect(box.height).toBe(height);
      // The width of a label depends on the font, so this only checks that the button isn't
      // stretched to 300.
      if (width === undefined) expect(box.width).toBeLessThan(200);
      else expect(box.width).toBe(width);
    },
  );

  it.each<[string, ButtonProps, string]>([
    ['a grey', {}, ACCENT],
    ['a coloured', { primary: true }, WHITE],
    ['a coloured flat', { primary: true, variant: 'flat' }, ACCENT],
    ['a coloured contrast', { danger: true, variant: 'contrast' }, ACCENT],
  ])('shows an outline inside %s button on keyboard focus only', async (_, props, color) => {
    const { getByRole } = await render(<Button {...LABEL} {...props} />);
    const button = getByRole('button');
    // A live object: the checks below read the current style after each change of focus without
    // asking for it again.
    const style = getComputedStyle(button.element());
    // Focus has to come from the keyboard here, because focus from a click must not show the
    // outline.
    await userEvent.tab();
    expect([style.outlineStyle, style.outlineColor]).toEqual(['solid', color]);
    // A negative offset draws the outline inside the box, where a parent that clips its content
    // can't cut it off.
    expect(Number.parseInt(style.outlineOffset, 10)).toBeLessThanOrEqual(-2);
    // Otherwise the button would still have its focus from the keyboard, and the click wouldn't
    // focus it anew.
    (document.activeElement as HTMLElement).blur();
    await button.click();
    // The button is focused after the click as well, so the missing outline isn't due to missing
    // focus.
    expect([document.activeElement, style.outlineStyle]).toEqual([button.element(), 'none']);
  });

  it('keeps its width and name while a spinner hides the label', async () => {
    const { container, getByRole, rerender } = await render(<Button {...LABEL} />);
    const button = container.querySelector('button')!;
    // Measured before the spinner appears. The same element is measured again afterwards, so it
    // must survive the new render.
    const { width } = button.getBoundingClientRect();
    await rerender(<Button {...LABEL} progress disabled />);
    expect(button.getBoundingClientRect().width).toBe(width);
    // A disabled button in progress isn't faded.
    expect(getComputedStyle(button).opacity).toBe('1');
    expect(button.disabled).toBe(true);
    // The hidden label must stay available to assistive technology, or the button would lose its
    // name.
    await expect.element(getByRole('button', { name: 'Сохранить' })).toBeInTheDocument();
  });

  it.each<[string, ButtonProps]>([
    ['alone', {}],
    ['with icons', { icon, iconAfter: icon }],
    ['in progress', { progressText: true }],
    ['stretched', { icon, textMode: 'stretch' }],
  ])('truncates a long label (%s) instead of letting it overflow', async (_, props) => {
    // Narrower than the label, so the text has to be cut off in all four cases.
    const { container } = await render(
      <div style={{ width: 120 }}>
        <Button {...props} text="Сохранить и отправить" />
      </div>,
    );
    const button = container.querySelector('button')!.getBoundingClientRect();
    expect(button.width).toBeLessThanOrEqual(120);
    // Checks the parts as well as the button, because a button of the right width could still have
    // content sticking out.
    for (const part of container.querySelectorAll('button svg, button span')) {
      const { left, right, top, bottom } = part.getBoundingClientRect();
      expect(left).toBeGreaterThanOrEqual(button.left);
      expect(right).toBeLessThanOrEqual(button.right);
      // The sum of top and bottom is twice the centre, so a difference below 2 means that the
      // centres are less than 1 px apart. A part that wrapped to a second line would fail.
      expect(Math.abs(top + bottom - button.top - button.bottom)).toBeLessThan(2);
    }
  });

  // In HTML a button in a form submits it unless its type says otherwise, so this fails if the
  // component doesn't set a type. The click also proves that `progressText`, unlike `disabled`,
  // leaves the handler working. The name comes from the children, as `text` is empty.
  it('stays enabled with progressText, and does not submit a form by default', async () => {
    const onClick = vi.fn();
    const onSubmit = vi.fn();
    const { getByRole } = await render(
      <form onSubmit={onSubmit}>
        <Button text="" progressText onClick={onClick}>
          Сохранить
        </Button>
      </form>,
    );
    await getByRole('button', { name: 'Сохранить' }).click();
    expect([onClick, onSubmit].map((handler) => handler.mock.calls.length)).toEqual([1, 0]);
  });

  it('uses its title as accessible name if it has only an icon', async () => {
    const { getByRole } = await render(<Button iconAfter={icon} title="Закрыть" />);
    await expect.element(getByRole('button', { name: 'Закрыть' })).toBeVisible();
  });

  it('shows contentAfter instead of iconAfter', async () => {
    // Both are passed, so the missing svg shows that the content wins.
    const { container } = await render(<Button {...LABEL} iconAfter={icon} contentAfter="2" />);
    expect(container.textContent).toBe('Сохранить2');
    expect(container.querySelector('svg')).toBeNull();
  });

  it('takes its background from the viewportFill of its icon, and changes it on hover', async () => {
    // Copies the icon and its attributes, because the other tests share the original. #005FF9 is
    // the same colour as `ACCENT`: 5F is 95 and F9 is 249.
    const coloured = { ...icon, attrs: { ...icon.attrs, viewportFill: '#005FF9' } };
    const { getByRole } = await render(<Button icon={coloured} title="Закрыть" />);
    const button = getByRole('button');
    expect(getComputedStyle(button.element()).backgroundColor).toBe(ACCENT);
    await button.hover();
    // Slightly darker than before: 95 becomes 92 and 249 becomes 241. The check is repeated until
    // it passes or times out, so the colour needn't change at once.
    await expect.element(button).toHaveStyle({ backgroundColor: 'rgb(0, 92, 241)' });
  });
});
