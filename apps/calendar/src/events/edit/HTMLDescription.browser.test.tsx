import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { HTMLDescription } from './HTMLDescription';

test('markup shows without anything that could run', async () => {
  const value =
    '<b onclick="alert(1)">День города</b><script>alert(1)</script><a href="javascript:alert(1)">Салют</a>';
  const { container, getByText } = await render(<HTMLDescription value={value} />);
  await expect.element(getByText('День города')).toBeVisible();
  expect(container.querySelector('script, [onclick], [href]')).toBeNull();
});
