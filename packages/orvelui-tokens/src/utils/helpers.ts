const sizeBase = 4;

/** The sizes of the system's grid in px: `x2` is two units. */
export const helpers = {
  x0: 0,
  x025: sizeBase / 4,
  x05: sizeBase / 2,
  x1: sizeBase,
  x2: sizeBase * 2,
  x3: sizeBase * 3,
  x4: sizeBase * 4,
  x5: sizeBase * 5,
  x6: sizeBase * 6,
  x8: sizeBase * 8,
  x10: sizeBase * 10,
  x12: sizeBase * 12,
  x15: sizeBase * 15,
  x20: sizeBase * 20,
  sizeBase,
  sizeGrid: 20,
};
