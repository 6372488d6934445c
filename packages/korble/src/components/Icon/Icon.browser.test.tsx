/*
 * Renders small icon trees and checks the resulting SVG: which attributes survive, where the props
 * land, how painting works and what screen readers see. Trees are plain objects that `Icon` caches
 * by identity, so painting has to produce a new tree.
 */
import { describe, expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import { fillIcon } from '../helpers/fillIcon';
import Icon from './Icon';
import type { IconTree } from './iconTree';

/**
 * `className` and `viewportFill` are there to be discarded, while `fillRule` must survive.
 */
const icon: IconTree = {
  name: 'svg',
  attrs: { width: '16', height: '16', viewBox: '0 0 16 16', className: 'dropped', viewportFill: 'red' },
  childs: [
    { name: 'path', attrs: { d: 'M0 0h4v4z', fillRule: 'evenodd', viewportFill: 'red' } },
    { name: 'text', attrs: {}, childs: [{ name: 'tspan', attrs: {}, text: 'ok' }] },
  ],
};

describe('Icon', () => {
  it('renders an icon tree and applies its props to the root only', async () => {
    const { container } = await render(<Icon icon={icon} sizeX={6} testId="picture" />);
    const svg = container.querySelector('svg')!;
    // Six x-units come out as 24 pixels, four per unit.
    expect(svg.getBoundingClientRect()).toMatchObject({ width: 24, height: 24 });
    expect(svg.classList.contains('dropped')).toBe(false);
    expect(svg.querySelector('path')!.getAttribute('fill-rule')).toBe('evenodd');
    // A node with `text` is drawn as the bare text, so no `tspan` element appears.
    expect(svg.querySelector('text')!.innerHTML).toBe('ok');
    // Matching either attribute, the selector finds one element: the root has both, its
    // descendants neither.
    expect(container.querySelectorAll('[data-test-id], [style]')).toHaveLength(1);
    expect(container.innerHTML).not.toContain('viewportFill');
  });

  it('is painted in a copy, which leaves the original tree unchanged', async () => {
    const painted = fillIcon(icon, { fill: '#B6B8BE' });
    const { container } = await render(
      <>
        <Icon icon={painted} sizeX={4} />
        <Icon icon={icon} />
      </>,
    );
    const [copy, plain] = container.querySelectorAll('svg');
    // #B6B8BE in decimal is 182, 184, 190.
    expect(getComputedStyle(copy!.querySelector('path')!).fill).toBe('rgb(182, 184, 190)');
    // The fill part is already in the painted tree; `Icon` appends the height and width.
    expect(copy!.getAttribute('ie-style')).toMatch(/^fill: #B6B8BE;height: calc\(.+\); width:calc\(/);
    expect([plain!.getAttribute('fill'), plain!.getAttribute('ie-style')]).toEqual([null, '']);
  });

  it('is exposed to screen readers if it has a title', async () => {
    const { getByRole } = await render(
      <>
        <Icon icon={icon} title="Готово" />
        <Icon icon={icon} />
      </>,
    );
    // The untitled icon gets `aria-hidden`, which removes it from role queries.
    expect(getByRole('img').elements()).toHaveLength(1);
    await expect.element(getByRole('img')).toHaveAccessibleName('Готово');
  });
});
