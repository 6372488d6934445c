import { expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import { appearances } from './previewAddress';
import { sections } from './sections';

it.each(Object.entries(sections))('%s draws in both appearances', async (_name, load) => {
  const { default: Section } = await load();
  for (const appearance of appearances) {
    const { unmount } = await render(<Section appearance={appearance} />);
    // In the test's own container or, for an open overlay, beside it.
    expect(document.querySelector('body > div > *')).not.toBeNull();
    await unmount();
  }
});
