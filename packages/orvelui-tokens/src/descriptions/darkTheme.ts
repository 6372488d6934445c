import { darkColors } from './darkColors';
import { darkThemeElevation } from './elevations';
import { lightTheme, lightThemeBase } from './lightTheme';

export const darkThemeBase = {
  ...lightThemeBase,
  themeName: 'tessalyBaseDark',
  ...darkColors,
  ...darkThemeElevation,
};

export const darkTheme = {
  ...lightTheme,
  ...darkThemeBase,
  colors: {
    ...lightTheme.colors,
    ...darkThemeBase.colors,
    colorButtonContrastAlpha: {
      normal: 'rgba(255, 255, 255, 0.12)',
      hover: 'rgba(255, 255, 255, 0.2)',
      active: 'rgba(255, 255, 255, 0.24)',
    },
    colorThumbErrorBackgroundAlpha: 'rgba(237, 10, 52, 0.12)',
  },
};
