/*
 * Makes the row a horizontal scroller with a hidden scrollbar and adds classes for dragging and
 * for fluid rows. `fluid` must follow `tabs`, because it overrides the padding with equal
 * specificity.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';

export const styles = {
  tabs: {
    boxSizing: 'border-box',
    width: '100%',
    padding: '0 8px',
    overflowX: 'scroll',
    scrollbarWidth: 'none',
    '&::-webkit-scrollbar': { display: 'none' },
  },
  fluid: { padding: 0 },
  dragging: { '&, & *': { cursor: 'grabbing' } },
  body: { whiteSpace: 'nowrap' },
  flexContainer: { display: 'flex', justifyContent: 'space-between' },
} satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Tabs');
