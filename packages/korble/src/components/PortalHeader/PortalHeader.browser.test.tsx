/*
 * Renders the header in a browser and checks by role whether the logo link or the title heading is
 * exposed. The fixed modes get widths that contradict them, which proves that the mode outranks
 * the viewport.
 */
import { describe, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { ResponsiveMode } from '../theming/responsiveMode';
import { Responsive } from '../theming/theming';
import PortalHeader from './PortalHeader';

/**
 * The last two rows pin the edge of auto: 767 px still counts as touch, 768 px does not.
 */
const cases: [ResponsiveMode, number, string | undefined, string][] = [
  ['desktopS', 500, 'Календарь', 'link'],
  ['touch', 1024, 'Календарь', 'heading'],
  ['touch', 1024, undefined, 'link'],
  ['auto', 767, 'Календарь', 'heading'],
  ['auto', 768, 'Календарь', 'link'],
];

describe('PortalHeader', () => {
  it.each(cases)('in mode %s, %i px wide, with the title %s shows a %s', async (mode, width, title, role) => {
    await page.viewport(width, 700);
    const { getByRole } = await render(
      <Responsive mode={mode}>
        <PortalHeader title={title} />
      </Responsive>,
    );
    // Role queries skip elements with `display: none`, so showing both would fail as well.
    const shown = ['link', 'heading'].filter((name) => getByRole(name as 'link').elements().length > 0);
    expect(shown).toEqual([role]);
  });
});
