/*
 * Renders the two kinds of tab that Tabs.tsx puts in its row. Each component splits its props: the
 * wrapper takes the click handler, the test attributes and the active state, and the rest goes to
 * the link or the icon. A click on the content bubbles to the wrapper, so there is one handler for
 * each tab.
 */
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { buttonRole } from '../assets/pressOnKey';
import type { HeldItemProps } from '../common/ItemHolder';
import Icon, { type IconProps } from '../Icon/Icon';
import Link, { type LinkProps } from '../Link/Link';
import { useStyles } from './TabsItem.styles';

/** A tab. All other fields are passed to the link of a text tab or to the icon of an icon tab. */
export interface TabsEntry
  extends Omit<LinkProps, 'text' | 'children' | 'onClick'>,
    Partial<Pick<IconProps, 'icon' | 'sizeX'>> {
  text?: ReactNode;
}

type TabsItemProps = TabsEntry & HeldItemProps;

export function TextTab(props: TabsItemProps) {
  // The names made of underscores only take fields out of `linkProps`, so that the link doesn't
  // receive them.
  const { text, icon: _, testId, active, onClick, size: __, fluid, classes: ___, ...linkProps } = props;
  const classes = useStyles(props);
  const className = clsx(
    classes.tabItem,
    fluid && classes.fluidItem,
    active && classes.active,
    props.dangerouslyApplyHoverStyle && classes.hover,
  );
  // Only a tab without `href` gets the button role. With `href` the link inside already takes the
  // focus and the keys, and a focusable wrapper would add a second Tab stop.
  return (
    <div
      className={className}
      data-test-id={testId}
      data-test-active={active}
      onClick={onClick}
      {...(linkProps.href === undefined && buttonRole({ 'aria-current': active }))}
    >
      <Link testId="item-link" inherit {...linkProps}>
        <div className={classes.tabItemBody}>
          <span className={classes.text} data-test-id="item-text">
            {text}
          </span>
        </div>
      </Link>
    </div>
  );
}

/**
 * There is no link here, so the wrapper has the button role in every case. Without an `icon` the
 * tab is still drawn and clickable, but empty.
 */
export function IconTab(props: TabsItemProps) {
  const { icon, testId, active, onClick, classes: _, ...iconProps } = props;
  const classes = useStyles(props);
  const className = clsx(
    classes.iconWrapper,
    active && classes.active,
    props.dangerouslyApplyHoverStyle && classes.hover,
  );
  return (
    <div
      className={className}
      data-test-id={testId}
      data-test-active={active}
      onClick={onClick}
      {...buttonRole({ 'aria-current': active })}
    >
      {icon && <Icon {...iconProps} icon={icon} testId="tabs-icon-item" />}
    </div>
  );
}
