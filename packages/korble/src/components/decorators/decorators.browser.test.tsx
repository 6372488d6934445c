/*
 * Renders small components through the decorators and compares the text that comes out. The
 * components print the props they receive, so each assertion shows which value won: the caller's
 * own, the one from the decorator or the default.
 */
import type { ReactNode } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { withFormContext } from '../channels/formContext';
import { BroadcastIsInvalid, mapIsInvalidToProps, withIsInvalid } from '../channels/isInvalid';
import type { ResponsiveMode } from '../theming/responsiveMode';
import { Responsive } from '../theming/theming';
import { combineDecorators, createWrapDecorator, getNakedComponent } from './decorators';
import { withDefaultValue } from './withDefaultValue';
import { withResponsive } from './withResponsive';
import { type StylesProps, withStyles } from './withStyles';

const Name = () => 'core';
const frame = (name: string) =>
  createWrapDecorator(({ children }: { children?: ReactNode }) => (
    <>
      {name}({children})
    </>
  ));

interface ControlProps {
  value?: string | null;
  onChange?: (value: string) => void;
}

/**
 * Prints null and undefined as words, so that the test can tell them apart.
 */
const Control = withDefaultValue(({ value, onChange }: ControlProps) => (
  <button type="button" onClick={() => onChange?.('b')}>
    {String(value)}
  </button>
));

const Validity = withIsInvalid(mapIsInvalidToProps)(({ invalid }: { invalid?: boolean }) => String(invalid));

const InForm = withFormContext(({ insideForm }) => ({ insideForm }))(
  ({ insideForm }: { insideForm: boolean }) => String(insideForm),
);

describe('decorators', () => {
  it('wrap left to right, the first one innermost', async () => {
    const Combined = combineDecorators<typeof Name>(frame('a'), frame('b'))(Name);
    const { container } = await render(<Combined />);
    expect(container.textContent).toBe('b(a(core))');
    // Each decorator adds its result to the group of the component it was given. The group is
    // therefore `Name`, a's wrapper, b's wrapper, and its first entry is the naked one.
    expect(getNakedComponent(Combined)).toBe(Name);
  });

  it('keep the value of a control while its caller passes none', async () => {
    const onChange = vi.fn();
    const screen = await render(<Control defaultValue="a" onChange={onChange} />);
    const button = screen.getByRole('button');
    await expect.element(button).toHaveTextContent('a');
    await button.click();
    await expect.element(button).toHaveTextContent('b');
    expect(onChange).toHaveBeenCalledExactlyOnceWith('b');

    // Null is passed through as the caller's value, while the state keeps "b". Once `value` is
    // left out, "b" shows again; the new default "c" has no effect, because the state took its
    // default at mount.
    await screen.rerender(<Control defaultValue="a" value={null} />);
    await expect.element(button).toHaveTextContent('null');
    await screen.rerender(<Control defaultValue="c" />);
    await expect.element(button).toHaveTextContent('b');
  });

  it('pass channel values down, overridden by own props, even undefined ones', async () => {
    const { container } = await render(
      <>
        <InForm /> <Validity />{' '}
        <BroadcastIsInvalid channelValue={true}>
          <p>
            <Validity /> <Validity invalid={false} /> <Validity invalid={undefined} />
          </p>
        </BroadcastIsInvalid>
      </>,
    );
    // The first two stand outside the broadcast: the form channel has a default value, the
    // validity channel has none. Inside, the mapped `true` comes first and own props are spread
    // over it, so an explicit undefined replaces it.
    expect(container.textContent).toBe('false undefined true false undefined');
  });

  it('pass the responsive mode and the class names as props', async () => {
    interface Props extends StylesProps<'box'> {
      responsive: ResponsiveMode;
    }
    const Box = withResponsive(
      withStyles({ box: { width: 5 } })(({ classes, responsive }: Props) => (
        <i className={classes.box}>{responsive}</i>
      )),
    );
    const { container } = await render(
      <Responsive mode="touch">
        <Box />
        <Box responsive="desktopS" classes={{ box: 'mine' }} />
      </Responsive>,
    );
    // The second box's own mode wins over the surrounding "touch".
    expect(container.textContent).toBe('touchdesktopS');
    expect(container.querySelectorAll('.mine')).toHaveLength(1);
  });
});
