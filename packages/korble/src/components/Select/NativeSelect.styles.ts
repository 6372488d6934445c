import { focusOutline } from '../assets/focusOutline';
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { ZIndexLayers } from '../common/ZIndexLayers';
import { getValuesStyles } from '../helpers/getValuesObject';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';
import { arrowRoom, arrowStyles } from './arrow.styles';

export const styles = (theme: ResolvedTheme) =>
  ({
    // Creates a stacking context for the z-indexes below.
    wrapper: { position: 'relative', isolation: 'isolate', color: theme.colorTextPrimary.normal.value },
    select: {
      ...getValuesStyles(theme.fontText.auto),
      // Only a minimum, because large text makes the control taller.
      minHeight: theme.sizeButtonMediumHeight.auto.value,
      fontFamily: theme.fontFamilyBase.value,
      position: 'relative',
      zIndex: ZIndexLayers.TRANSPARENT_NATIVE_SELECT,
      display: 'block',
      boxSizing: 'border-box',
      width: '100%',
      margin: 0,
      padding: `0 ${arrowRoom(theme)} 0 ${theme.sizeFieldHorizontalPadding.auto.value}`,
      border: 'none',
      borderRadius: 0,
      outline: 'none',
      // In Chromium a tapped select matches :focus-visible, too.
      '&:focus-visible:not($tapped)': focusOutline(theme),
      background: 'none',
      appearance: 'none',
      color: 'inherit',
      // The frame dims a disabled control already.
      opacity: 1,
      cursor: 'pointer',
      '& option': {
        color: theme.colorTextPrimary.normal.value,
        background: theme.colorBackgroundModal.normal.value,
      },
      // Desktop browsers render this as an inline list, in which the colours above hide the selection.
      '&[multiple] option:checked': {
        color: theme.colorTextContrast.normal.value,
        background: theme.colorBackgroundAccent.normal.value,
      },
    },
    tapped: {},
    arrow: arrowStyles(theme),
    ...createViewportStyles({ touch: { '& $select': { minHeight: 46 } } }, theme),
    small: { '& $select': { minHeight: theme.x6.value } },
    overflowEllipsis: {
      '& $select': { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
    },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'NativeSelect');
