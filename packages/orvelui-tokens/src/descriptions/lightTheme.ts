import { helpers } from '../utils/helpers';
import { animations, breakpoints, tonesAndBorders } from './behaviour';
import { lightElevations } from './elevations';
import { lightColors } from './lightColors';
import { colorButtonContrast } from './overlaidColors';
import { controlSizes, layoutSizes } from './sizes';
import { headings, typography } from './typography';

export const lightThemeBase = {
  themeName: 'tessalyBase',
  ...lightColors,
  ...typography,
  ...controlSizes,
  ...lightElevations,
  ...animations,
  opacityDisable: 0.48,
};

/** The description of the design system's own light theme. The kit's default theme extends it. */
export const lightTheme = {
  ...lightThemeBase,
  ...helpers,
  colors: {
    ...lightThemeBase.colors,
    colorRating: '#ffd400',
    colorButtonContrastAlpha: {
      normal: 'rgba(255, 255, 255, 1)',
      hover: 'rgba(255, 255, 255, 0.8)',
      active: 'rgba(255, 255, 255, 0.6)',
    },
    colorButtonContrast,
    colorThumbErrorBackgroundAlpha: 'rgba(237, 10, 52, 0.12)',
  },
  breakpoints,
  ...headings,
  ...layoutSizes,
  ...tonesAndBorders,
};
