import { beforeAll, beforeEach } from 'vitest';
import { userEvent } from 'vitest/browser';

const position = { x: 1020, y: 695 };

// The pointer stays where the previous test file left it, so elements rendered there would be hovered.
beforeAll(() => userEvent.hover(document.documentElement, { position }));

// Otherwise, a tap where the previous test has just closed a form would be ignored as the second one of a double tap.
beforeEach(() => {
  window.dispatchEvent(new PointerEvent('pointerdown', { clientX: position.x, clientY: position.y }));
});
