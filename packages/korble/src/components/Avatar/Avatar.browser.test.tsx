/*
 * Renders avatars and contacts in a browser and measures the boxes, colours and image sources that
 * result. The pictures are data URLs, so loading and failing need no server. Several tests render
 * again into the same container, because they check what a mounted component keeps or changes when
 * its props do.
 */
import { describe, expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import Contact from '../Contact/Contact';
import type { IconTree } from '../Icon/iconTree';
import Avatar, { type AvatarProps } from './Avatar';

/**
 * The width of 16 is the number subtracted in the centring test: in an avatar of 48 px the icon
 * starts at (48 - 16) / 2 = 16.
 */
const icon: IconTree = { name: 'svg', attrs: { width: '16', height: '16' } };

/**
 * At 9 px the picture is smaller than the avatars, so a measured 48 px must come from the styles
 * and not from the image.
 */
const draw = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path fill="${color}" d="M0 0h9v9H0z"/></svg>`)}`;
const picture = draw('red');
const fallback = draw('blue');
/**
 * Not a decodable PNG, so the image element reports an error.
 */
const broken = 'data:image/png,broken';

const getBox = (element: Element) => {
  const { width, height } = element.getBoundingClientRect();
  return [width, height];
};

/**
 * Props and the expected side in pixels. With two size flags the larger wins here, `sizeX` counts
 * in units of 4 px (7 gives 28) and beats `huge`, and `fluid` takes the 200 px of the parent
 * despite `tiny`.
 */
const sizes: [AvatarProps, number][] = [
  [{}, 48],
  [{ tiny: true }, 24],
  [{ tiny: true, huge: true }, 128],
  [{ huge: true, sizeX: 7 }, 28],
  [{ tiny: true, fluid: true }, 200],
];

describe('Avatar', () => {
  it.each(sizes)('with %o is %i px wide and centres its icon', async (props, size) => {
    // The tall line height would move an icon that is laid out inline, so this also checks that
    // centring doesn't depend on the surrounding text.
    const { container } = await render(
      <div style={{ width: 200, height: 200, lineHeight: '200px' }}>
        <Avatar {...props} icon={icon} testId="avatar" />
      </div>,
    );
    const avatar = container.querySelector('[data-test-id=avatar]')!;
    expect(getBox(avatar)).toEqual([size, size]);
    const outer = avatar.getBoundingClientRect();
    const inner = avatar.querySelector('svg')!.getBoundingClientRect();
    // With 0 digits `toBeCloseTo` accepts a difference below half a pixel.
    expect(inner.x - outer.x).toBeCloseTo((size - 16) / 2, 0);
    expect(inner.y - outer.y).toBeCloseTo((size - 16) / 2, 0);
  });

  it('shows its image once it has loaded, and keeps the fallback once an image has failed', async () => {
    const { container, rerender } = await render(<Avatar image={picture} imageFallback={fallback} />);
    // Looked up anew each time, because the fallback is a different element from the failed image.
    const getImage = () => container.querySelector('img')!;
    await expect.element(getImage()).toBeVisible();
    expect(getBox(getImage())).toEqual([48, 48]);

    await rerender(<Avatar image={broken} imageFallback={fallback} />);
    await expect.poll(() => getImage().src).toBe(fallback);
    await expect.element(getImage()).toBeVisible();
    // This picture could load, but the failure is remembered in the state of the mounted image, so
    // the fallback stays.
    await rerender(<Avatar image={picture} imageFallback={fallback} />);
    expect(getImage().src).toBe(fallback);
  });

  it('shows a white overlay icon over an image only', async () => {
    const { container, rerender } = await render(<Avatar image={picture} overlay="cross" square />);
    expect(getComputedStyle(container.querySelector('svg')!).fill).toBe('rgb(255, 255, 255)');
    // Neither an image nor an icon is given, so an svg found here could only come from the
    // overlay.
    await rerender(<Avatar overlay="cross" />);
    expect(container.querySelector('svg')).toBeNull();
  });

  it('sizes its badge by its own size or by badgeSizeX', async () => {
    const { container, rerender } = await render(<Avatar small icon={icon} badgeIcon={icon} />);
    const badge = () => container.querySelector('[data-test-id=badge]')!;
    // The boxes include the ring: 18 is 16 plus 1 px on both sides. With `badgeSizeX` 6 the badge
    // is 6 * 4 = 24 plus a ring of 2 px, so 28, and its icon is half of 24.
    expect([getBox(badge()), getBox(badge().firstElementChild!)]).toEqual([
      [18, 18],
      [8, 8],
    ]);
    await rerender(<Avatar small icon={icon} badgeIcon={icon} badgeSizeX={6} />);
    expect([getBox(badge()), getBox(badge().firstElementChild!)]).toEqual([
      [28, 28],
      [12, 12],
    ]);
  });
});

describe('Contact', () => {
  it('truncates its texts at maxWidth', async () => {
    const texts = { title: 'Анна Сергеевна Белова', description: 'anna.belova@example.com' };
    const { container, rerender } = await render(<Contact {...texts} icon={icon} maxWidth={100} />);
    const row = container.firstElementChild!;
    expect(getBox(row)[0]).toBe(100);
    const { height } = row.getBoundingClientRect();
    // A `maxWidth` of 0 means no limit. The equal height shows that the truncated texts didn't
    // wrap.
    await rerender(<Contact {...texts} icon={icon} maxWidth={0} />);
    expect(getBox(row)[0]).toBeGreaterThan(100);
    expect(row.getBoundingClientRect().height).toBe(height);
  });
});
