import { beforeAll } from 'vitest';
import { userEvent } from 'vitest/browser';

// The pointer stays where the previous test file left it, so elements rendered there would be hovered.
beforeAll(() => userEvent.hover(document.documentElement, { position: { x: 1020, y: 695 } }));
