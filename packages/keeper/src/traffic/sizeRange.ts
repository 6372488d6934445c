const getStep = (kilobytes: number): number => {
  if (kilobytes > 3000) return 500;
  if (kilobytes > 500) return 250;
  if (kilobytes > 150) return 100;
  return kilobytes > 42 ? 50 : 14;
};

/** Upper end, in KB, of the range into which a size in bytes falls. */
export const sizeRange = (size: number): number | 'max' => {
  const kilobytes = size / 1024;
  if (kilobytes >= 5000) return 'max';
  const step = getStep(kilobytes);
  return Math.ceil(kilobytes / step) * step;
};
