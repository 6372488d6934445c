/** Runs a function on the next animation frame, or soon where there are no frames. */
export const nextFrame = (run: () => void): void => {
  if (typeof requestAnimationFrame === 'function') requestAnimationFrame(() => run());
  else setTimeout(run);
};
