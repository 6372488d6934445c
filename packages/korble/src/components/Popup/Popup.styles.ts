/*
 * Styles a popup as a fixed layer that centres a surface above a backdrop. The surface is limited
 * to the viewport less its margins and scrolls inside, unless one of the overflow classes lets its
 * content out.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

const zIndexPopup = 10000;
/**
 * Added to the top margin and taken off the maximum height, so the surface moves down without
 * leaving the screen at the bottom.
 */
const PORTAL_HEADER_HEIGHT = '30px';

const scrolling = { overflowX: 'hidden', overflowY: 'auto' } as const;

export const styles = (theme: ResolvedTheme) => {
  // The maximum sizes subtract `x4` for the margins on two sides: with 8 px each, a height of 640
  // px leaves 624.
  const margin = theme.x2.value;
  // The surface carries several of these classes at once, and at equal specificity the later rule
  // wins, so the modifiers must follow `wrapper`. `overflowVisibleMobile` is empty but must exist
  // for the touch styles to refer to it.
  return {
    /** Creates a stacking context, so that the backdrop with its negative z-index stays above the page. */
    flexContainer: {
      position: 'fixed',
      top: 0,
      right: 0,
      bottom: 0,
      left: 0,
      zIndex: zIndexPopup,
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      outline: 'none',
    },
    background: {
      position: 'fixed',
      top: 0,
      right: 0,
      bottom: 0,
      left: 0,
      zIndex: -1,
      background: theme.colorOverlayPrimary.normal.value,
    },
    /** Lets clicks next to the surface through to the backdrop. */
    dialog: { outline: 'none', pointerEvents: 'none' },
    wrapper: {
      pointerEvents: 'auto',
      position: 'relative',
      zIndex: 1,
      margin,
      maxWidth: `calc(100vw - ${theme.x4.value})`,
      maxHeight: `calc(100vh - ${theme.x4.value})`,
      boxSizing: 'border-box',
      borderRadius: theme.sizeBorderRadiusPaper.auto.value,
      outline: 'none',
      background: theme.colorBackgroundContent.normal.value,
      boxShadow: theme.elevation3.value,
      ...scrolling,
    },
    portalHeaderMode: {
      marginTop: `calc(${margin} + ${PORTAL_HEADER_HEIGHT})`,
      maxHeight: `calc(100vh - ${theme.x4.value} - ${PORTAL_HEADER_HEIGHT})`,
    },
    container: { overflow: 'hidden' },
    overflowVisible: { overflow: 'visible' },
    overflowVisibleDesktop: { overflow: 'visible' },
    overflowVisibleMobile: {},
    ...createViewportStyles(
      {
        touch: {
          WebkitOverflowScrolling: 'touch !important' as 'touch',
          '&$overflowVisibleMobile': { overflow: 'visible' },
          '&$overflowVisibleDesktop': scrolling,
        },
      },
      theme,
    ),
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Popup');
