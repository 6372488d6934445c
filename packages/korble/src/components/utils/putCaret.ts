/**
 * Restores the caret of a field after a change event. If the caller modifies the typed text, React writes it before the
 * event's task ends, which moves the caret to the end. `getCaretIndex` gets the text that is shown after that.
 */
export function putCaret(input: HTMLInputElement, getCaretIndex: (text: string) => number): void {
  queueMicrotask(() => {
    const index = getCaretIndex(input.value);
    // Setting the caret needlessly would disturb the suggestions of an on-screen keyboard.
    if (document.activeElement === input && input.selectionStart !== index) {
      input.setSelectionRange(index, index);
    }
  });
}
