/*
 * Describes the sheet as a fixed panel at the bottom edge that can be moved out of view, grow and
 * animate. At first the transition covers the slide; `animated` later replaces it with one for the
 * height.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

const zIndexDock = 9000;

/** Custom properties for the heights of a dock, with their default values. */
export const dockHeightCollapsed = { name: '--dock-height-collapsed', value: '32%' } as const;
export const dockHeightExpanded = { name: '--dock-height-expanded', value: '50%' } as const;

/**
 * The default applies while the property is unset: without `autoExpandHeights` a collapsed sheet
 * gets 32%, with `collapsed: '20%'` it gets 20%.
 */
const getHeight = ({ name, value }: { name: string; value: string }) => `var(${name}, ${value})`;

export const styles = (theme: ResolvedTheme) =>
  ({
    dialog: {
      position: 'fixed',
      bottom: 0,
      left: 0,
      zIndex: zIndexDock,
      width: '100%',
      height: getHeight(dockHeightCollapsed),
      overflowY: 'auto',
      background: theme.colorBackgroundModal.normal.value,
      boxShadow: theme.elevation2.value,
      transition: `transform ${theme.animationDurationS.value}`,
    },
    hidden: { transform: 'translateY(100%)' },
    animated: {
      transition: `height ${theme.animationDurationL.value} ${theme.animationEasingDefault.value}`,
    },
    expanded: { height: getHeight(dockHeightExpanded) },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Dock');
