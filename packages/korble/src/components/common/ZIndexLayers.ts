/** The stacking levels of a select and its menu. Overlays, popups and docks have their own. */
export enum ZIndexLayers {
  BASE = 1,
  TRANSPARENT_NATIVE_SELECT,
  HOVER,
  FOCUS,
  DROPDOWN_MENU,
}
