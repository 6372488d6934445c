import { overlayColors } from '../processors/colors';

/** The contrast button as it looks on the content's background, whatever the appearance. */
export const colorButtonContrast = overlayColors(
  (theme) => theme.colors.colorBackgroundContent!,
  (theme) => theme.colors.colorButtonContrastAlpha!,
);
