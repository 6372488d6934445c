/*
 * Checks the sizes in px of the components that separate content. The tables pair props with the
 * expected size, and the layout is measured in a real browser.
 */
import { describe, expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import Hr from '../Hr/Hr';
import Space, { type SpaceProps } from '../helpers/Space';
import type { ResponsiveMode } from '../theming/responsiveMode';
import { Responsive } from '../theming/theming';
import Margin, { type MarginProps } from './Margin';

const box = (element: Element) => {
  const { width, height } = element.getBoundingClientRect();
  return [width, height];
};

describe('Margin', () => {
  // An x-unit is 4 px here, so `mobileX: 3` gives 12. That prop also switches off `desktop: 16`,
  // which leaves 0 on desktop screens. In the last row the key alone, with an undefined value,
  // does the same to `mobile: 4`.
  it.each<[ResponsiveMode, MarginProps, number]>([
    ['touch', { mobile: 4, desktop: 16 }, 4],
    ['desktopS', { mobile: 4, desktop: 16 }, 16],
    ['auto', { mobile: 4, desktop: 16 }, 16],
    ['touch', { mobileX: 3, desktop: 16 }, 12],
    ['desktopS', { mobileX: 3, desktop: 16 }, 0],
    ['touch', { mobileX: undefined, mobile: 4 }, 0],
  ])('in mode %s with %o is %s px high', async (mode, props, height) => {
    const { container } = await render(
      <Responsive mode={mode}>
        <Margin {...props} />
      </Responsive>,
    );
    // The container holds the gaps for both kinds of screen, so this also proves that the hidden
    // one takes no height.
    expect(container.getBoundingClientRect().height).toBe(height);
  });
});

describe('Space', () => {
  // Props, width, height. A width of 300 means that the space fills its parent.
  it.each<[SpaceProps, number, number]>([
    [{ responsive: 'desktop', large: true }, 16, 0],
    [{ responsive: 'desktop', tiny: true, huge: true }, 20, 0],
    [{ responsive: 'desktop', vertical: true, large: true }, 300, 30],
    [{ responsive: 'mobile', large: true }, 300, 16],
    [{ responsive: 'mobile', vertical: true, large: true }, 300, 20],
    [{ responsive: 'mobile', vertical: true, small: true }, 300, 8],
    [{ responsive: 'mobile', inline: true }, 12, 12],
  ])('%o is %s × %s px', async (props, width, height) => {
    const { container } = await render(
      <div style={{ width: 300 }}>
        <Space {...props} />
      </div>,
    );
    expect(box(container.firstElementChild!.firstElementChild!)).toEqual([width, height]);
  });
});

describe('Hr', () => {
  // The first line is hidden by its height alone and keeps its width of 340, which is 40 more than
  // the parent's. The third is shown without `mobileVisible` because its own `responsive`
  // overrides the mode around it.
  it('shows on touch screens only with `mobileVisible`, and reaches over the side padding of a popup', async () => {
    const { container } = await render(
      <div style={{ width: 300 }}>
        <Responsive mode="touch">
          <Hr />
          <Hr mobileVisible />
          <Hr responsive="desktopS" oversize={false} />
        </Responsive>
      </div>,
    );
    expect([...container.firstElementChild!.children].map(box)).toEqual([
      [340, 0],
      [340, 1],
      [300, 1],
    ]);
  });
});
