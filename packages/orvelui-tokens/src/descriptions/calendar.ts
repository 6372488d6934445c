import { helpers } from '../utils/helpers';
import { animations, breakpoints, tonesAndBorders } from './behaviour';
import { calendarDarkColors, calendarLightColors } from './calendarColors';
import { calendarHeadings, calendarTypography, eventFonts, fontHeadline } from './calendarTypography';
import { darkThemeElevation, lightElevations } from './elevations';
import { controlSizes, layoutSizes } from './sizes';

const calendarControlSizes = {
  ...controlSizes,
  sizeBorderRadius: { compact: 8, regular: 8 },
  sizeFieldHorizontalPadding: { regular: 8 },
  sizeButtonPaddingHorizontal: { compact: 16, regular: 20 },
  sizeAvatarXL: { compact: 120, regular: 160 },
  sizeCardgridPadding: { regular: 12 },
  sizeCardBorderRadius: { regular: 16 },
  sizeCardgridPaddingVertical: { regular: 8 },
  sizeBasePaddingHorizontal: { regular: 16 },
  sizeButtonGroupGapSpace: { regular: 1 },
  sizeButtonGroupGapSmall: { regular: 8 },
  sizeButtonGroupGapMedium: { regular: 12 },
  sizeOptionHierarchy: { regular: 32 },
  sizeSwitchHeight: { regular: 14, compact: 12 },
  sizeSwitchWidth: { regular: 34, compact: 32 },
  sizeSwitchPin: { regular: 20, compact: 18 },
  sizeButtonBaseSmallPaddingHorizontalText: { regular: 16 },
  sizeButtonBaseMediumPaddingHorizontalText: { regular: 16 },
  sizeButtonBaseLargePaddingHorizontalText: { regular: 20 },
  sizeButtonBaseSmallPaddingHorizontalIcon: { regular: 12 },
  sizeButtonBaseMediumPaddingHorizontalIcon: { regular: 12 },
  sizeButtonBaseLargePaddingHorizontalIcon: { regular: 16 },
  sizeButtonTertiarySmallPaddingHorizontalText: { regular: 12 },
  sizeButtonTertiaryMediumPaddingHorizontalText: { regular: 12 },
  sizeButtonTertiaryLargePaddingHorizontalText: { regular: 16 },
  sizeButtonTertiarySmallPaddingHorizontalIcon: { regular: 8 },
  sizeButtonTertiaryMediumPaddingHorizontalIcon: { regular: 8 },
  sizeButtonTertiaryLargePaddingHorizontalIcon: { regular: 12 },
  sizeButtonMinimumWidth: { regular: 80 },
  sizeFormItemPaddingVertical: { regular: 12 },
};

const withInvertedY = ({ elevation1, ...others }: typeof lightElevations) => ({
  elevation1,
  elevation1InvertY: elevation1.replace('2px', '-2px'),
  ...others,
});

export const calendarLight = {
  themeName: 'calendar',
  ...calendarTypography,
  ...calendarControlSizes,
  ...withInvertedY(lightElevations),
  ...animations,
  opacityDisable: 0.48,
  opacityDisableAccessibility: 0.64,
  ...helpers,
  breakpoints,
  ...calendarHeadings,
  ...layoutSizes,
  sizeBasePadding: { regular: 20 },
  ...tonesAndBorders,
  themeNameBase: 'calendar',
  calendarElevationHeader: '0 0 16px 0 rgba(2, 13, 41, 0.12)',
  calendarSizeBorderRadiusSmall: 4,
  calendarSizeBorderRadiusMedium: 6,
  calendarSizeBorderRadiusLarge: 8,
  ...eventFonts,
  fontHeadline,
  colorsScheme: 'light' as const,
  colors: calendarLightColors,
};

export const calendarDark = {
  ...calendarLight,
  ...withInvertedY(darkThemeElevation),
  themeName: 'calendarDark',
  colorsScheme: 'dark' as const,
  colors: { ...calendarLightColors, ...calendarDarkColors },
};
