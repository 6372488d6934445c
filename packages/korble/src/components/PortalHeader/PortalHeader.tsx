import clsx from 'clsx';
import { settings } from '../../settings';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { useResponsive } from '../theming/contexts';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './PortalHeader.styles';

export interface PortalHeaderProps extends BaseProps {
  /** The page's title. Touch screens show it in place of the logo, others do not show it. */
  title?: string;
  logoHref?: string;
  logoSrc?: string;
  /** In px, like the height. */
  logoWidth?: number;
  logoHeight?: number;
  classes?: ClassOverrides;
}

/** The portal's bar at the top of a page. */
export default function PortalHeader(props: PortalHeaderProps) {
  const { title, logoHref = settings.portalUrl, logoSrc = settings.portalLogoUrl } = props;
  const { logoWidth = 96, logoHeight = 32 } = props;
  const responsive = useResponsive();
  const classes = useStyles(props);
  return (
    <div
      {...baseProps(props)}
      className={clsx(classes.portalHeader, createViewportClasses({ classes, responsive }))}
    >
      <div className={clsx(classes.wrapper, title && classes.titleWrapper)}>
        <a href={logoHref} className={classes.logo}>
          <img
            src={logoSrc}
            className={classes.logoImg}
            width={logoWidth}
            height={logoHeight}
            alt="Главная страница портала"
          />
        </a>
        {title && <h1 className={classes.title}>{title}</h1>}
      </div>
    </div>
  );
}
