import { overlayColors } from '../processors/colors';

/** The resulting colour of a contrast button on the content background, in light and dark themes. */
export const colorButtonContrast = overlayColors(
  (theme) => theme.colors.colorBackgroundContent!,
  (theme) => theme.colors.colorButtonContrastAlpha!,
);
