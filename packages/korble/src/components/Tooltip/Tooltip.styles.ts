/*
 * Lays out the tooltip and its bubble's content; the empty rules provide class names, `promo` also
 * for `&$promo`.
 */
import type { StyleMap } from '../theming/styleTypes';

export const styles = {
  tooltip: {},
  inline: { display: 'inline-block' },
  contentWrapper: {
    display: 'flex',
    alignItems: 'flex-start',
    padding: '4px 16px',
    '&$promo': { padding: 20 },
  },
  promo: {},
  noPadding: { padding: 0 },
  overlayContent: {},
  cross: { margin: '0 0 0 20px' },
} satisfies StyleMap;
