export const copyWithNavigator = (text: string) => navigator.clipboard.writeText(text);

/** Copies through a hidden text area, for web views without an asynchronous clipboard. */
export const copyWithFakeElement = async (text: string) => {
  const area = document.createElement('textarea');
  area.value = text;
  area.contentEditable = 'true';
  // A fixed element takes the focus without scrolling the page.
  area.style.position = 'fixed';
  document.body.append(area);
  const selection = window.getSelection();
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
  }
};

export const copyTextToClipboard = (text: string): Promise<unknown> =>
  navigator.clipboard ? copyWithNavigator(text) : copyWithFakeElement(text);
