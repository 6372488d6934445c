/*
 * Runs sanitizeSvg in a real browser on one image that mixes a drawable path with a script, event
 * handlers and embedded HTML, and inspects the resulting markup.
 */
import { expect, test } from 'vitest';
import { sanitizeSvg } from './sanitizeSvg';

test('an image keeps its shapes, but nothing executable', () => {
  const markup = `<svg viewBox="0 0 16 16" onload="alert(1)"><script>alert(1)</script>
    <a href="javascript:alert(1)"><path d="M3 1h1" onclick="alert(1)"></path></a>
    <foreignObject><img src="x" onerror="alert(1)"></foreignObject></svg>`;
  const clean = sanitizeSvg(markup);
  expect(clean).toContain('<path d="M3 1h1">');
  expect(clean).not.toMatch(/alert|script|<img/);
});
