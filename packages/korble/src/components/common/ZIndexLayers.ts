/** The kit's stacking levels. */
export enum ZIndexLayers {
  BASE = 1,
  TRANSPARENT_NATIVE_SELECT,
  HOVER,
  FOCUS,
  DROPDOWN_MENU,
}
