export { default as Avatar } from './Avatar/Avatar';
export { handleEvent } from './assets/handleEvent';
export { createViewportClasses, createViewportStyles, isTouch } from './assets/viewportStylesHelper';
export { default as Button } from './Button/Button';
export { default as Chip } from './Chip/Chip';
export { default as Contact } from './Contact/Contact';
export { default as ControllableProgress } from './ControllableProgress/ControllableProgress';
export { getNakedComponent } from './decorators/decorators';
export { withResponsive } from './decorators/withResponsive';
export { withStyles } from './decorators/withStyles';
export { default as HiddenResponsive } from './HiddenResponsive/HiddenResponsive';
export { default as Hr } from './Hr/Hr';
export { fillIcon } from './helpers/fillIcon';
export { getValuesStyles } from './helpers/getValuesObject';
export { default as Space } from './helpers/Space';
export * as hooks from './hooks';
export { default as Icon } from './Icon/Icon';
export type { IconTree } from './Icon/iconTree';
export { default as Link } from './Link/Link';
export { default as Margin } from './Margin/Margin';
export { default as NotificationBadge } from './NotificationBadge/NotificationBadge';
export { default as PortalHeader } from './PortalHeader/PortalHeader';
export { default as Progress } from './Progress/Progress';
export { default as ProgressBar } from './ProgressBar/ProgressBar';
export { default as Pulsar } from './Pulsar/Pulsar';
export { default as Rouble } from './Rouble/Rouble';
export { default as Status } from './Status/Status';
export { default as StatusIcon } from './StatusIcon/StatusIcon';
export { default as Store, Stores } from './Store/Store';
export { default as Text } from './Text/Text';
export { theme } from './theme';
export { KorbleTheming, Responsive, ThemeProvider } from './theming/theming';
export { ConditionalWrapper } from './utils/ConditionalWrapper';

// The first check lets the package be imported where there is no DOM, such as on a server, since
// this code runs on import. The second looks for the CSS property `scroll-behavior` among the
// root's styles; a browser that has it scrolls smoothly by itself and never loads the module.
if (typeof document !== 'undefined' && !('scrollBehavior' in document.documentElement.style)) {
  // A dynamic import, so that only browsers without the property load and run this code. Nothing
  // waits for it: the exports above are usable before it is installed. The catch follows `then`,
  // so it covers both a failed download and an error during installation, and neither ends as an
  // unhandled rejection.
  import('./utils/smoothScroll').then(({ installSmoothScroll }) => installSmoothScroll()).catch(() => {});
}
