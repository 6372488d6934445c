/**
 * Puts the caret of a field where the user left it. A text that the caller has changed sends it to the end: React
 * writes such a text before the task that reported it is over. The place is asked for with the text then shown.
 */
export function putCaret(input: HTMLInputElement, getPlace: (text: string) => number): void {
  queueMicrotask(() => {
    const place = getPlace(input.value);
    // Setting it without need would disturb the suggestions of an on-screen keyboard.
    if (document.activeElement === input && input.selectionStart !== place) {
      input.setSelectionRange(place, place);
    }
  });
}
