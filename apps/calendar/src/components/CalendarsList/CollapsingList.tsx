/*
 * Renders a header that toggles its content, and an optional button that adds a calendar to the
 * group. The open state lives here: it starts from a prop, changes on a click, and is set again
 * when that prop changes. The parent learns of clicks through the open and close callbacks but
 * doesn't control the state directly.
 */
import type { CalendarType } from '@quillon/calendar-api';
import { Icon, Text } from '@quillon/korble';
import add from '@tessaly/icons/src/quillon/actions/add';
import arrow from '@tessaly/icons/src/quillon/navigation/arrow_list_next_s';
import clsx from 'clsx';
import { type ReactNode, useState } from 'react';
import { type TestIdMaker, testIdProp } from '../../utils/testIds';
import { useUpdateEffect } from '../../utils/useUpdateEffect';
import styles from './CollapsingList.module.css';
import { secondaryIcon } from './secondaryIcon';

interface CollapsingListProps {
  title: string;
  children: ReactNode;
  initialOpened?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  /** Gets the suffix "-true" while the group is open, otherwise "-false". */
  testId?: string;
  /** The type of the group's calendars. Passed to `onAdd`. */
  type: CalendarType;
  /**
   * Not enough on its own: the add button also needs `onAdd`.
   */
  allowAdd?: boolean;
  onAdd?: (type: CalendarType) => void;
  makeAddCalendarTestId?: TestIdMaker<CalendarType>;
}

/**
 * Created once for the module, so that each render passes the same icon object.
 */
const addIcon = secondaryIcon(add);

/** A collapsible group with a title. Its children keep their state while it is collapsed. */
export function CollapsingList({
  title,
  children,
  initialOpened = true,
  onOpen,
  onClose,
  testId,
  type,
  allowAdd,
  onAdd,
  makeAddCalendarTestId,
}: CollapsingListProps) {
  const [isOpen, setIsOpen] = useState(initialOpened);
  // A later change of `initialOpened` overrides what the user has chosen. Such a change calls
  // neither `onOpen` nor `onClose`, which belong to clicks.
  useUpdateEffect(() => setIsOpen(initialOpened), [initialOpened]);

  // `isOpen` still holds the state before the click here, so an open group calls `onClose`. The
  // callback runs before the new state is rendered.
  const toggle = () => {
    (isOpen ? onClose : onOpen)?.();
    setIsOpen(!isOpen);
  };

  return (
    <>
      <div className={styles.header}>
        <button
          type="button"
          className={styles.toggle}
          aria-expanded={isOpen}
          onClick={toggle}
          {...testIdProp(testId && `${testId}-${isOpen}`)}
        >
          <span className={clsx(styles.arrow, isOpen && styles.turned)}>
            <Icon icon={arrow} />
          </span>
          <Text bold>{title}</Text>
        </button>
        {allowAdd && onAdd && (
          <button
            type="button"
            className={styles.add}
            aria-label={`Добавить: ${title}`}
            onClick={() => onAdd(type)}
            {...testIdProp(makeAddCalendarTestId?.(type))}
          >
            <Icon icon={addIcon} />
          </button>
        )}
      </div>
      <div hidden={!isOpen}>{children}</div>
    </>
  );
}
