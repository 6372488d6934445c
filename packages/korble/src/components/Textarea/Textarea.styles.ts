/*
 * Styles the bare control, without border or outline of its own. `adaptive` and `fit` come after
 * `textarea` because they override its background and height.
 */
import { getValuesStyles } from '../helpers/getValuesObject';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  const fieldHeight = theme.sizeButtonMediumHeight.auto.value;
  // Half of what a medium button's height leaves around `x5`. With 36px and 20px that is 8px. The
  // total height is then 36 + 20 = 56px, and as the box includes its padding, 56 - 2 * 8 = 40px
  // remain for text, which is twice `x5` whatever the theme's values.
  const padding = `calc((${fieldHeight} - ${theme.x5.value}) / 2)`;
  return {
    textarea: {
      ...getValuesStyles(theme.fontText.auto),
      display: 'block',
      boxSizing: 'border-box',
      width: '100%',
      height: `calc(${fieldHeight} + ${theme.x5.value})`,
      margin: 0,
      padding: `${padding} ${theme.sizeFieldHorizontalPadding.auto.value}`,
      border: 'none',
      borderRadius: theme.sizeBorderRadius.auto.value,
      outline: 'none',
      background: theme.colorBackgroundModal.normal.value,
      color: theme.colorTextPrimary.normal.value,
      fontFamily: theme.fontFamilyBase.value,
      '&::placeholder': { color: theme.colorTextSecondary.normal.value },
      '&:read-only': { cursor: 'default' },
    },
    adaptive: { background: 'transparent' },
    fit: { height: '100%' },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Textarea');
