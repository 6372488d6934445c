import { beforeAll } from 'vitest';
import { userEvent } from 'vitest/browser';

// The pointer stays where the last file's tests left it, and what is drawn there would look hovered.
beforeAll(() => userEvent.hover(document.documentElement, { position: { x: 1020, y: 695 } }));
