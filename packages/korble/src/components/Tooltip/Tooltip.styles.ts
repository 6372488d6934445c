import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) =>
  ({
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
    cross: {
      margin: '0 0 0 20px',
      padding: 0,
      border: 'none',
      background: 'none',
      cursor: 'pointer',
      '& svg': { display: 'block', fill: theme.colorIconPrimary.normal.value },
    },
  }) satisfies StyleMap;
