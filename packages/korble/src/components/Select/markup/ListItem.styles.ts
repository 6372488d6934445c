import { createUseStyles } from '../../theming/createUseStyles';
import type { StyleMap } from '../../theming/styleTypes';
import type { ResolvedTheme } from '../../theming/types';

/** The space above, below and to the left of an item's content, in px. Indentation adds to the left. */
export const PADDING = 3;

export const styles = (theme: ResolvedTheme) => {
  const highlight = { background: theme.colorBackgroundModal.hover.value };
  return {
    item: {
      display: 'flex',
      alignItems: 'center',
      boxSizing: 'border-box',
      // The height in "em" grows with large text.
      height: 'max(26px, 1.6em)',
      cursor: 'pointer',
      userSelect: 'none',
      '&:hover:not($disabled), &$focused:not($disabled)': highlight,
    },
    focused: {},
    autoheight: { height: 'auto' },
    disabled: { '&:not($unselectable)': { opacity: theme.opacityDisable.value } },
    unselectable: { cursor: 'default' },
    check: {
      position: 'relative',
      flex: 'none',
      alignSelf: 'stretch',
      width: 21,
      margin: `-${PADDING}px 0`,
      '& svg': { position: 'absolute', top: 4, left: 3, fill: theme.colorIconPrimary.normal.value },
    },
    text: {
      flex: 'none',
      maxWidth: '100%',
      overflow: 'hidden',
      textOverflow: 'ellipsis',
      whiteSpace: 'nowrap',
    },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'SelectListItem');
