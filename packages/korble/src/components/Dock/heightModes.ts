export const HEIGHT_MODES = {
  /** Low at first; grows when its content is scrolled. */
  AUTO_EXPAND: 'auto-expand',
  ALWAYS_EXPANDED: 'always-expanded',
} as const;
