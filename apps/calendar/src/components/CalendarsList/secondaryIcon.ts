import { fillIcon, type IconTree } from '@quillon/korble';
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';

/** Fills an icon with the light theme's grey, even while the dark theme is active. */
export const secondaryIcon = (icon: IconTree): IconTree =>
  fillIcon(icon, { fill: calendar.colorIconSecondary.normal });
