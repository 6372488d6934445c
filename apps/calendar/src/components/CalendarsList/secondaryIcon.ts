import { fillIcon, type IconTree } from '@quillon/korble';
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';

/** Arrows and pluses of the list keep the light theme's grey in both appearances. */
export const secondaryIcon = (icon: IconTree): IconTree =>
  fillIcon(icon, { fill: calendar.colorIconSecondary.normal });
