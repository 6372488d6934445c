import { expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import { appearances } from './previewAddress';
import { sections } from './sections';

it.each(Object.entries(sections))('%s renders in both appearances', async (_name, load) => {
  const { default: Section } = await load();
  for (const appearance of appearances) {
    const { unmount } = await render(<Section appearance={appearance} />);
    // Sections render into the test's container; open overlays render next to it.
    expect(document.querySelector('body > div > *')).not.toBeNull();
    await unmount();
  }
});
