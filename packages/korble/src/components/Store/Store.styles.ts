/*
 * Styles a link as a badge picture. `base` sets the height and the way the picture fits, and each
 * store's key adds its own picture and width. The picture URLs are read from the settings when the
 * styles are built.
 */
import { settings } from '../../settings';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  // The width is 135/40 of the compact button height: 32px would give 108px.
  const getBadge = (picture: string) => ({
    width: `calc(${theme.sizeButtonMediumHeight.compact.value} * 135 / 40)`,
    backgroundImage: `url("${picture}")`,
  });
  return {
    base: {
      display: 'block',
      cursor: 'pointer',
      height: theme.sizeButtonMediumHeight.regular.value,
      backgroundRepeat: 'no-repeat',
      backgroundSize: 'contain',
      textDecoration: 'none',
    },
    google: getBadge(settings.googlePlayBadgeUrl),
    apple: getBadge(settings.appStoreBadgeUrl),
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Store');
