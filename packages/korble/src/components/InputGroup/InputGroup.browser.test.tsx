/*
 * Tests the frame around a control, first alone and then in a group, by computed styles in a real
 * browser. Frames are compared by border, corners and background, dividers by background colour.
 * Hover and some focus states are forced through props, while the focus test in a group moves the
 * real focus.
 */
import { flushSync } from 'react-dom';
import { describe, expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import { BroadcastIsInvalid } from '../channels/isInvalid';
import { inputable } from '../decorators/inputable';
import InputGroup from './InputGroup';
import type { InputViewProps } from './InputView';

/**
 * The input's own border is removed, so the border seen belongs to the frame.
 */
const Control = inputable(({ name }: { name?: string }) => <input name={name} style={{ border: 0 }} />);

/**
 * Written just as `getComputedStyle` returns colours, because the tests compare strings.
 */
const FIELD = 'rgba(0, 16, 61, 0.12)';
const FIELD_HOVER = 'rgba(0, 16, 61, 0.16)';
const SECONDARY = 'rgba(0, 16, 61, 0.06)';
const NEGATIVE = 'rgb(237, 10, 52)';

/** Finishes colour transitions before reading the styles. */
const getFinalStyle = (element: Element) => {
  // Running CSS transitions count as animations. Without this, a colour could be read midway
  // through its 0.3s fade.
  for (const animation of element.getAnimations()) animation.finish();
  return getComputedStyle(element);
};

/**
 * This control renders nothing but an input, so its parent is the frame.
 */
const getFrame = (container: Element) => container.querySelector('input')!.parentElement!;

describe('InputView', () => {
  // The last rows check precedence: read-only suppresses the focus colour, and secondary
  // suppresses the invalid one.
  it.each<[string, InputViewProps, string]>([
    ['at rest', {}, FIELD],
    ['hovered', { dangerouslyApplyHoverStyle: true }, FIELD_HOVER],
    ['invalid', { invalid: true }, NEGATIVE],
    ['read-only, even if focused', { readOnly: true, dangerouslyApplyFocusStyle: true }, FIELD],
    ['secondary', { secondary: true }, SECONDARY],
    ['secondary and invalid', { secondary: true, invalid: true }, SECONDARY],
  ])('has the border colour of a frame %s', async (_, props, color) => {
    const { container } = await render(<Control {...props} />);
    expect(getFinalStyle(getFrame(container)).borderTopColor).toBe(color);
  });

  it('has four borders and four round corners outside a group', async () => {
    const { container } = await render(<Control />);
    const { borderWidth, borderRadius } = getFinalStyle(getFrame(container));
    expect([borderWidth, borderRadius]).toEqual(['1px', '4px']);
  });

  it('has no border with borders="withoutBorders", even if it is invalid', async () => {
    const { container } = await render(<Control borders="withoutBorders" invalid />);
    expect(getFinalStyle(getFrame(container)).borderStyle).toBe('none');
  });

  // Disabled and focused rules both set the background here; the disabled one stands later and
  // wins. The opacity then fades the whole frame.
  it('does not change the background of a disabled frame on focus', async () => {
    const { container } = await render(
      <Control backgroundMode="adaptive" disabled dangerouslyApplyFocusStyle />,
    );
    const { backgroundColor, opacity } = getFinalStyle(getFrame(container));
    expect([backgroundColor, opacity]).toEqual(['rgb(255, 255, 255)', '0.48']);
  });
});

describe('InputGroup', () => {
  // The bare text and the null are there to be dropped: three controls must give three frames and
  // two dividers. The given props go to the middle control, which touches both dividers.
  const renderGroup = async (props: InputViewProps = {}) => {
    const { container } = await render(
      <InputGroup testId="row">
        text
        <Control name="a" />
        {null}
        <Control name="b" {...props} />
        <Control name="c" />
      </InputGroup>,
    );
    const cells = [...container.querySelector('[data-test-id="row"]')!.children];
    return {
      frames: cells.filter((cell) => cell.querySelector('input')),
      // A function, so that each call reads the current colours after the focus has moved.
      getDividers: () =>
        cells
          .filter((cell) => !cell.querySelector('input'))
          .map((cell) => getFinalStyle(cell).backgroundColor),
      // `flushSync` applies the state updates set off by the focus event before it returns, so the
      // dividers can be read right away.
      focus: (name: string) =>
        flushSync(() => container.querySelector<HTMLElement>(`[name=${name}]`)!.focus()),
    };
  };

  it('looks like one field: borders and round corners only at its ends, lines of 1 px between', async () => {
    const { frames, getDividers } = await renderGroup();
    const borders = frames.map((frame) => {
      const { borderLeftWidth, borderRightWidth, borderRadius } = getFinalStyle(frame);
      return [borderLeftWidth, borderRightWidth, borderRadius];
    });
    // Radii run clockwise from the top left: the first frame is round on its left side, the last
    // on its right.
    expect(borders).toEqual([
      ['1px', '0px', '4px 0px 0px 4px'],
      ['0px', '0px', '0px'],
      ['0px', '1px', '0px 4px 4px 0px'],
    ]);
    expect(getDividers()).toEqual([FIELD, FIELD]);
    // The gap between two frames is exactly the width of the divider.
    expect(frames[1]!.getBoundingClientRect().left - frames[0]!.getBoundingClientRect().right).toBe(1);
  });

  it('colours the lines beside the focused control', async () => {
    const { focus, getDividers } = await renderGroup();
    await focus('a');
    const [focused, rest] = getDividers();
    // Only a difference from the resting colour is required here. The value is kept to show that
    // the other divider later takes the same colour.
    expect(focused).not.toBe(FIELD);
    expect(rest).toBe(FIELD);
    // Moving from the first control to the last must clear the left divider as well as colour the
    // right one.
    await focus('c');
    expect(getDividers()).toEqual([FIELD, focused]);
  });

  it('colours the lines beside a hovered or invalid control', async () => {
    expect((await renderGroup({ dangerouslyApplyHoverStyle: true })).getDividers()).toEqual([
      FIELD_HOVER,
      FIELD_HOVER,
    ]);
    expect((await renderGroup({ invalid: true })).getDividers()).toEqual([NEGATIVE, NEGATIVE]);
  });

  it('is invalid inside an invalid field', async () => {
    const { container } = await render(
      <BroadcastIsInvalid channelValue={true}>
        <InputGroup>
          <Control />
          <Control invalid={false} />
        </InputGroup>
      </BroadcastIsInvalid>,
    );
    // The first frame takes the invalid state from the channel, while the second keeps its
    // explicit `false`. The divider is still negative, because the group itself is invalid and one
    // invalid side is enough.
    const [first, divider, second] = [...container.firstElementChild!.children];
    expect(getFinalStyle(first!).borderTopColor).toBe(NEGATIVE);
    expect(getFinalStyle(divider!).backgroundColor).toBe(NEGATIVE);
    expect(getFinalStyle(second!).borderTopColor).toBe(FIELD);
  });
});
