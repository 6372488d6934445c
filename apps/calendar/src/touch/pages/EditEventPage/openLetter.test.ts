/*
 * Gives both handlers a fake `send`. The path '5;0;1' is split at its first semicolon into message
 * 5 and attachment '0;1', and the empty `threadID` is left out of the URL.
 */
import { expect, test, vi } from 'vitest';
import { getTouchOpenAttachHandler, getTouchOpenMessageHandler } from './openLetter';

test('an e-mail and its attachments are opened by URLs of the host', () => {
  const send = vi.fn();
  getTouchOpenAttachHandler(send)({ path: '5;0;1', folderID: '0' });
  getTouchOpenMessageHandler(send)({ uidl: '7', threadID: '', folderID: '0' });
  expect(send.mock.calls).toEqual([
    ['OpenPopup', 'portal://QuillonApp/openAttach?messageID=5&attachID=0%3B1&folderID=0'],
    ['OpenPopup', 'portal://QuillonApp/openMessage?messageID=7&folderID=0'],
  ]);
});
