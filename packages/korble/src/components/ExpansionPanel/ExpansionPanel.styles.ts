/*
 * Styles the panel as a bordered card that scrolls vertically. In the touch layout it fills the
 * width and loses its border, corners and shadow.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { border } from '../theme/mixins';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * The panel has to stay `position: relative`, because the close button is placed against its
 * corner.
 */
export const styles = (theme: ResolvedTheme) => {
  // The same padding as an item's header, so that the texts line up.
  const row = { padding: `${theme.x4.value} 20px` };
  // Changes the sides only. The vertical padding of `row` still applies.
  const touchRow = { paddingLeft: 16, paddingRight: 16 };
  return {
    panel: {
      ...border(theme),
      position: 'relative',
      boxSizing: 'border-box',
      width: theme.sizePopupMedium.auto.value,
      minWidth: 320,
      margin: '0 auto',
      overflowX: 'hidden',
      overflowY: 'auto',
      borderRadius: theme.sizeBorderRadiusPaper.auto.value,
      background: theme.colorBackgroundContent.normal.value,
      boxShadow: theme.elevation1.value,
    },
    header: row,
    footer: row,
    cross: {
      position: 'absolute',
      top: theme.x6.value,
      right: theme.x4.value,
    },
    ...createViewportStyles(
      {
        touch: {
          width: '100%',
          border: 'none',
          borderRadius: 0,
          boxShadow: 'none',
          '& $header': touchRow,
          '& $footer': touchRow,
        },
      },
      theme,
    ),
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'ExpansionPanel');
