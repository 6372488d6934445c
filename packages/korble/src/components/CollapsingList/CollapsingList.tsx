/*
 * Renders a title that acts as a button and a list below it. One `isOpen` state drives
 * `aria-expanded`, the rotation of the icon, the class of the list and `inert`, so these can't
 * disagree. The children stay mounted while the list is closed, and `inert` keeps focus out of
 * them.
 */
import dropUp from '@tessaly/icons/src/quillon/navigation/drop_up';
import clsx from 'clsx';
import { type ReactNode, useState } from 'react';
import { buttonRole } from '../assets/pressOnKey';
import Icon from '../Icon/Icon';
import Text from '../Text/Text';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './CollapsingList.styles';

export interface CollapsingListProps {
  title?: ReactNode;
  isInitialOpen?: boolean;
  testId?: string;
  children?: ReactNode;
  classes?: ClassOverrides;
}

/**
 * A list that opens and closes when its title is clicked.
 * @deprecated Use `Collapsed`.
 */
export default function CollapsingList(props: CollapsingListProps) {
  const { title, isInitialOpen = true, testId, children } = props;
  const classes = useStyles(props);
  // `useState` reads its argument on the first render only, so a later change of `isInitialOpen`
  // has no effect.
  const [isOpen, setIsOpen] = useState(isInitialOpen);
  return (
    <div data-test-id={testId}>
      <div
        {...buttonRole({ 'aria-expanded': isOpen })}
        className={classes.titlePart}
        onClick={() => setIsOpen(!isOpen)}
      >
        <div className={clsx(classes.icon, !isOpen && classes.iconUp)}>
          <Icon icon={dropUp} />
        </div>
        <Text mode="h3">{title}</Text>
      </div>
      <div
        className={clsx(classes.list, isOpen ? classes.show : classes.hidden)}
        data-test-id={testId && `${testId}-inner-elements`}
        inert={!isOpen}
      >
        {children}
      </div>
    </div>
  );
}
