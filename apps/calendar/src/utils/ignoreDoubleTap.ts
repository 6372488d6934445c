/** How long after a form has closed a tap can be the second one of a double tap, in ms. */
const DOUBLE_TAP_TIME = 300;
/** How far apart the two taps of a double tap can be, in px. */
const DOUBLE_TAP_DISTANCE = 50;

/** Includes presses, because the agenda doesn't restore its scroll position after one. */
const TAP_EVENTS = ['pointerdown', 'click'] as const;

let lastPress = { clientX: 0, clientY: 0 };
window.addEventListener(
  'pointerdown',
  ({ clientX, clientY }) => {
    lastPress = { clientX, clientY };
  },
  true,
);

/**
 * Ignores the second tap of a double tap. Called when a finished form closes, because a second tap on its button would
 * go back once more, or open something on the page behind.
 */
export function ignoreDoubleTap(): void {
  const closedAt = performance.now();
  const { clientX, clientY } = lastPress;
  const ignore = (event: MouseEvent) => {
    // The time of the tap itself. A slow phone may only handle it later, after rendering the page behind.
    const isInTime = Math.abs(event.timeStamp - closedAt) < DOUBLE_TAP_TIME;
    const distance = Math.hypot(event.clientX - clientX, event.clientY - clientY);
    if (isInTime && distance < DOUBLE_TAP_DISTANCE) {
      event.preventDefault();
      event.stopPropagation();
    } else {
      for (const type of TAP_EVENTS) window.removeEventListener(type, ignore, true);
    }
  };
  for (const type of TAP_EVENTS) window.addEventListener(type, ignore, true);
}
