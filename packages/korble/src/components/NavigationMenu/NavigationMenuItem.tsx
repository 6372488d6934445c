/*
 * Renders one menu entry as a row. The outer `div` takes the click handler, the test id and the
 * state classes, and the `Link` inside gets the remaining props. `size` and `active` also choose
 * the text's mode and weight, so the row and its text change together.
 */
import clsx from 'clsx';
import { memo, type ReactNode } from 'react';
import { buttonRole } from '../assets/pressOnKey';
import type { HeldItemProps } from '../common/ItemHolder';
import Link, { type LinkProps } from '../Link/Link';
import Text from '../Text/Text';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './NavigationMenuItem.styles';

/**
 * `onClick` is left out because it belongs to the row, and `inherit` because the component sets it
 * itself.
 */
export interface NavigationMenuEntry extends Omit<LinkProps, 'text' | 'children' | 'onClick' | 'inherit'> {
  text?: ReactNode;
}

type NavigationMenuItemProps = NavigationMenuEntry & HeldItemProps & { classes?: ClassOverrides };

export default memo(function NavigationMenuItem(props: NavigationMenuItemProps) {
  const { text, testId, active, onClick, size, fluid: _, classes: __, ...linkProps } = props;
  const classes = useStyles(props);
  const className = clsx(
    classes.navigationItem,
    size === 'compact' ? classes.compact : classes.normal,
    active && classes.active,
    props.dangerouslyApplyHoverStyle && classes.hover,
  );
  // Without an `href` the row itself has to act as a button. With one, `false` is spread, which
  // adds nothing.
  return (
    <div
      className={className}
      data-test-id={testId}
      onClick={onClick}
      {...(linkProps.href === undefined && buttonRole({ 'aria-current': active }))}
    >
      <Link {...linkProps} testId="item-link" inherit>
        <div className={classes.navigationItemBody}>
          <span className={classes.text} data-test-id="item-text">
            <Text bold={active} mode={size === 'compact' ? 'small' : 'base'}>
              {text}
            </Text>
          </span>
        </div>
      </Link>
    </div>
  );
});
