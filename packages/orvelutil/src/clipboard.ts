export const copyWithNavigator = (text: string) => navigator.clipboard.writeText(text);

/** Copies through a hidden text area, for pages that may not write to the clipboard themselves. */
export const copyWithFakeElement = async (text: string) => {
  const area = document.createElement('textarea');
  area.value = text;
  area.contentEditable = 'true';
  // A fixed element takes the focus without scrolling the page.
  area.style.position = 'fixed';
  document.body.append(area);
  const selection = window.getSelection();
  const focused = document.activeElement;
  try {
    area.focus();
    area.select();
    if (selection) {
      const range = document.createRange();
      range.selectNodeContents(area);
      selection.removeAllRanges();
      selection.addRange(range);
    }
    area.setSelectionRange(0, 999_999);
    if (!document.execCommand('copy')) {
      throw new Error('copy failed');
    }
    return true;
  } finally {
    selection?.removeAllRanges();
    area.remove();
    if (focused instanceof HTMLElement) focused.focus();
  }
};

/** Older web views have no asynchronous clipboard, and frames often lack the permission for it. */
export const copyTextToClipboard = async (text: string): Promise<void> => {
  try {
    await copyWithNavigator(text);
  } catch {
    await copyWithFakeElement(text);
  }
};
