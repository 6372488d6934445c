/*
 * Checks the sign's size, 0.8 of 20px, and that the browser can really load the embedded font. An
 * undeclared family would give an empty list of faces and fail.
 */
import { expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import Rouble from './Rouble';

it('is drawn in the embedded font, a little smaller than the text around it', async () => {
  const { container } = await render(
    <p style={{ fontSize: 20 }}>
      <Rouble />
    </p>,
  );
  const { fontFamily, fontSize } = getComputedStyle(container.querySelector('span')!);
  expect(fontSize).toBe('16px');
  const faces = await document.fonts.load(`16px ${fontFamily}`, '₽');
  expect(faces.map(({ status }) => status)).toEqual(['loaded']);
});
