import { expect, it } from 'vitest';
import { isRedo, isUndo } from './isUndoRedo';

const idle = { which: 0, shiftKey: false, metaKey: false, ctrlKey: false, altKey: false };

it.each([
  ['Ctrl+Z is undo', { keyCode: 90, ctrlKey: true }, 'undo'],
  ['Cmd+Z without a key code is undo', { keyCode: 0, which: 90, metaKey: true }, 'undo'],
  ['Cmd+Shift+Z is redo', { keyCode: 90, metaKey: true, shiftKey: true }, 'redo'],
  ['Ctrl+Alt+Z is neither undo nor redo', { keyCode: 90, ctrlKey: true, altKey: true }, 'none'],
  ['Ctrl+Cmd+Z is neither undo nor redo', { keyCode: 90, ctrlKey: true, metaKey: true }, 'none'],
  ['Z alone is neither undo nor redo', { keyCode: 90 }, 'none'],
  ['Ctrl+Y is neither undo nor redo', { keyCode: 89, ctrlKey: true }, 'none'],
])('%s', (_, keys, meaning) => {
  const event = { ...idle, ...keys };
  expect([isUndo(event), isRedo(event)]).toEqual([meaning === 'undo', meaning === 'redo']);
});
