/*
 * Checks the computed styles of the chip for several sets of props, and how clicks on its cross
 * reach the chip.
 */
import { describe, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import Chip, { type ChipProps } from './Chip';

/**
 * Only the listed properties are compared. With both `hover` and `active` the pressed colour is
 * expected, and an error chip stays 28 px high despite its border.
 */
const styleCases: [ChipProps, Partial<CSSStyleDeclaration>][] = [
  [{}, { backgroundColor: 'rgba(0, 16, 61, 0.06)', height: '28px', borderRadius: '16px' }],
  [{ hover: true, active: true }, { backgroundColor: 'rgba(0, 16, 61, 0.14)' }],
  [
    { error: true },
    { backgroundColor: 'rgb(255, 255, 255)', borderColor: 'rgb(237, 10, 52)', height: '28px' },
  ],
  [
    { error: true, hover: true },
    { backgroundColor: 'rgba(0, 16, 61, 0.1)', borderColor: 'rgb(228, 10, 52)' },
  ],
  [{ mode: 'square' }, { borderRadius: '0px' }],
];

describe('Chip', () => {
  it.each(styleCases)('with %o has its look', async (props, style) => {
    const { container } = await render(<Chip text="Анна" {...props} />);
    expect(getComputedStyle(container.firstElementChild!)).toMatchObject(style);
  });

  it('also calls onClick on a click on its cross, unless onCloseClick stops the event', async () => {
    const onClick = vi.fn();
    const onCloseClick = vi.fn();
    const { getByRole } = await render(<Chip text="Анна" onClick={onClick} onCloseClick={onCloseClick} />);
    await getByRole('button').click();
    // The first click reaches both handlers. From here on the event is stopped at the cross, so
    // the totals are two calls and one.
    onCloseClick.mockImplementation((event: Event) => event.stopPropagation());
    await getByRole('button').click();
    expect([onCloseClick, onClick].map((handler) => handler.mock.calls.length)).toEqual([2, 1]);
  });
});
