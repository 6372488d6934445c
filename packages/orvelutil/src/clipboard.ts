export const copyWithNavigator = (text: string) => navigator.clipboard.writeText(text);

/** Copies through a temporary text area, for pages that can't use the clipboard API. */
export const copyWithFakeElement = async (text: string) => {
  const area = document.createElement('textarea');
  area.value = text;
  area.contentEditable = 'true';
  // A fixed element can be focused without scrolling the page.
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

/** Falls back to a text area, as older web views have no clipboard API and frames often lack the permission for it. */
export const copyTextToClipboard = async (text: string): Promise<void> => {
  try {
    await copyWithNavigator(text);
  } catch {
    await copyWithFakeElement(text);
  }
};
