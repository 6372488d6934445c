/*
 * Makes the clipboard API refuse, so that copying has to go through the temporary text area, and
 * checks both outcomes of that path.
 */
import { expect, it, vi } from 'vitest';
import { copyTextToClipboard } from './clipboard';

it('copies even if the page may not write to the clipboard, and restores the focus', async () => {
  vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new DOMException('denied', 'NotAllowedError'));
  let copied: string | undefined;
  const copy = vi.spyOn(document, 'execCommand').mockImplementation(() => {
    // Read during the copy command, because the focused text area is gone once the call has
    // finished.
    copied = (document.activeElement as HTMLTextAreaElement).value;
    return true;
  });
  const button = document.createElement('button');
  document.body.append(button);
  button.focus();
  await copyTextToClipboard('https://calls.example/room');
  expect(copied).toBe('https://calls.example/room');
  expect(document.activeElement).toBe(button);

  copy.mockReturnValue(false);
  await expect(copyTextToClipboard('text')).rejects.toThrow('copy failed');
  // The text area must be removed after a failed copy, too.
  expect(document.querySelector('textarea')).toBeNull();
});
