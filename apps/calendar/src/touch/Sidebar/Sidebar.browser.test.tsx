/*
 * Puts a page behind the sidebar and tries to focus buttons in both, to check that the content
 * behind is inert exactly while the sidebar is open.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { toggleSidebar } from '../../hooks/sidebar';
import { BehindSidebar } from './BehindSidebar';
import { Sidebar } from './Sidebar';

// The text of this button also tells the test when the lazily loaded list has appeared.
vi.mock('../pages/CalendarsPage/CalendarsPage', () => ({
  default: () => <button type="button">calendar</button>,
}));

/**
 * The key makes React create a new button for another page, instead of changing the text of the
 * old one.
 */
const Screen = ({ page }: { page: string }) => (
  <>
    <BehindSidebar>
      <button key={page} type="button">
        {page}
      </button>
    </BehindSidebar>
    <Sidebar showTitle />
  </>
);

test('pages behind the open sidebar cannot be focused, even if they are rendered later', async () => {
  const screen = await render(<Screen page="day" />);
  const canFocus = (name: string) => {
    const button = screen.getByText(name, { exact: true }).element() as HTMLElement;
    button.focus();
    return document.activeElement === button;
  };
  expect(canFocus('day')).toBe(true);

  toggleSidebar(true);
  await expect.element(screen.getByText('calendar')).toBeVisible();
  expect(canFocus('calendar')).toBe(true);
  expect(canFocus('day')).toBe(false);
  await screen.rerender(<Screen page="agenda" />);
  expect(canFocus('agenda')).toBe(false);

  toggleSidebar(false);
  await expect.poll(() => canFocus('agenda')).toBe(true);
});
