import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';
import { arrowRoom, arrowStyles } from './arrow.styles';

const height = (value: string) => ({ height: value, lineHeight: value });

const unclipped = { overflow: 'visible', whiteSpace: 'normal' } as const;

export const styles = (theme: ResolvedTheme) => {
  const small = height(theme.x6.value);
  return {
    wrapper: { position: 'relative', color: theme.colorTextPrimary.normal.value },
    control: {
      position: 'relative',
      cursor: 'pointer',
      '&:not($link):not($secondary)': {
        // The frame's borders belong to the height.
        ...height(`calc(${theme.sizeButtonMediumHeight.auto.value} - 2px)`),
        padding: `0 ${arrowRoom(theme)} 0 ${theme.sizeFieldHorizontalPadding.auto.value}`,
        borderRadius: theme.sizeBorderRadius.auto.value,
        '&$small': small,
      },
      '&$secondary:not($link)': { ...height('24px'), padding: '0 23px 0 8px' },
    },
    value: { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
    small: {},
    inline: { '& $value': unclipped },
    link: { '& $value': { ...unclipped, textDecoration: 'underline' } },
    secondary: {},
    arrow: arrowStyles(theme),
    /** Takes the focus and the keys. */
    input: {
      position: 'absolute',
      top: 0,
      left: 0,
      width: '100%',
      height: 0,
      padding: 0,
      border: 'none',
      outline: 'none',
      opacity: 0,
    },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'DesktopSelect');
