/** The fraction that is shown for each type except "determinate". */
export const typeMapValue = { blank: 0, success: 1, warning: 0.66, error: 0.33 } as const;

/** How long the arc takes for a third of the circle, in ms. */
const animationDuration = 250;

export const getDuration = (from: number, to: number): number =>
  (Math.abs(from - to) / 0.33) * animationDuration;

/** Eases out: fast at first, slow at the end. */
export const timing = (t: number): number => 1 - (1 - t) ** 2;

/** Both circles are centred at (size, size), so a view box from (size / 2, size / 2) fits the ring exactly. */
export function getStaticParams(size: number, thickness?: number) {
  const strokeWidth = thickness || size / 5;
  const radius = (size - strokeWidth) / 2;
  return {
    strokeWidth,
    radius,
    viewBox: `${size / 2} ${size / 2} ${size} ${size}`,
    circumference: 2 * Math.PI * radius,
  };
}

/** Dash styles for an arc that covers `value` of the circle, from 0 to 1. */
export const getDynamicDrawingParams = (value: number, circumference: number) => ({
  strokeDasharray: circumference.toFixed(3),
  strokeDashoffset: `${((1 - value) * circumference).toFixed(3)}px`,
});

/** Returns the key of the colour class for an arc that shows this value. */
export function getBand(value: number): 'error' | 'warning' | 'success' | undefined {
  if (value <= 0 || value > 1) return undefined;
  if (value <= 0.33) return 'error';
  return value <= 0.66 ? 'warning' : 'success';
}
