/*
 * Renders a button that opens a menu of event actions, or nothing if there are no actions to
 * offer. The parent decides through the `with…` flags which items exist and supplies a handler for
 * each, so the component has no state or event logic of its own. One click handler around the
 * items closes the menu, which spares them from doing so themselves.
 */
import { Dropdown } from '@quillon/korble';
import type { Placement } from '@quillon/korble/components/Overlay/placement';
import copy from '@tessaly/icons/actions/outline/small/copy';
import deleteIcon from '@tessaly/icons/actions/outline/small/delete';
import camera from '@tessaly/icons/categories/outline/small/camera';
import mail from '@tessaly/icons/categories/outline/small/mail';
import more from '@tessaly/icons/navigation/outline/small/more_alt';
import dislike from '@tessaly/icons/src/quillon/actions/dislike';
import clsx from 'clsx';
import { Button } from '../../components/Button/Button';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { testIdProp } from '../../utils/testIds';
import styles from './EventMoreParams.module.css';
import { MenuItem } from './MenuItem';

interface EventMoreParamsProps {
  /** The element to render the open menu into. */
  overlayContainer?: Element | null;
  /**
   * Where the menu opens relative to the button. If undefined, it is "top".
   */
  placement?: Placement;
  className?: string;
  /** Disables copying, reporting and deleting the event, e.g. while the form is being saved. */
  isDisabled?: boolean;
  /**
   * The flags alone decide which items exist. The handlers are required even for items that stay
   * hidden, so leaving out a handler isn't a way to remove an action.
   */
  withCallAll?: boolean;
  withSendAll?: boolean;
  withCopyEvent?: boolean;
  withMarkSpam?: boolean;
  withDelete?: boolean;
  onCallAll: () => void;
  onSendAll: () => void;
  onCopyEvent: () => void;
  onMarkSpam: () => void;
  onDelete: () => void;
}

/** A button with three dots that opens a menu of further actions for an event. */
export function EventMoreParams({
  overlayContainer,
  placement = 'top',
  className,
  isDisabled,
  withCallAll,
  withSendAll,
  withCopyEvent,
  withMarkSpam,
  withDelete,
  onCallAll,
  onSendAll,
  onCopyEvent,
  onMarkSpam,
  onDelete,
}: EventMoreParamsProps) {
  // Without this check, the button would open an empty menu. A flag for a new action must be added
  // here too, otherwise a menu with only that action wouldn't appear.
  if (!withCallAll && !withSendAll && !withCopyEvent && !withMarkSpam && !withDelete) return null;
  // `Dropdown` supplies `closeOverlay`. The handler is on the wrapper, so a click that lands
  // between the items closes the menu as well. Calling and writing to all ignore `isDisabled` and
  // stay available while the other three actions are blocked.
  const renderMenu = ({ closeOverlay }: { closeOverlay: () => void }) => (
    // Close the menu before a popup opens, so that the focus is on the menu's button and the popup returns it there.
    <div className={styles.menu} role="presentation" onClick={closeOverlay}>
      {withCallAll && (
        <MenuItem icon={camera} onClick={onCallAll} testId={FORM_TEST_IDS.CALL_ALL}>
          Позвонить всем
        </MenuItem>
      )}
      {withSendAll && (
        <MenuItem icon={mail} onClick={onSendAll}>
          Написать всем
        </MenuItem>
      )}
      {withCopyEvent && (
        <MenuItem
          icon={copy}
          disabled={isDisabled}
          onClick={onCopyEvent}
          testId={FORM_TEST_IDS.COPY_EVENT_BUTTON}
        >
          Копировать событие
        </MenuItem>
      )}
      {withMarkSpam && (
        <MenuItem
          icon={dislike}
          disabled={isDisabled}
          onClick={onMarkSpam}
          testId={FORM_TEST_IDS.MARK_EVENT_SPAM_BUTTON}
        >
          Cпам
        </MenuItem>
      )}
      {withDelete && (
        <MenuItem
          icon={deleteIcon}
          disabled={isDisabled}
          onClick={onDelete}
          className={styles.delete}
          testId={FORM_TEST_IDS.DELETE_BUTTON}
        >
          Удалить
        </MenuItem>
      )}
    </div>
  );
  // `className` is added to the component's own class, so a parent can adjust the button's
  // position without losing the base styles. It doesn't affect the menu, whose styles are set in
  // `renderMenu`. The button has an icon but no visible text, so `title` carries its name.
  return (
    <div className={clsx(styles.control, className)} {...testIdProp(FORM_TEST_IDS.MORE_OPTIONS_CONTROL)}>
      <Dropdown pureOverlay overlay={renderMenu} overlayContainer={overlayContainer} placement={placement}>
        <Button flat icon={more} title="Другие действия" testId={FORM_TEST_IDS.THREE_POINTS} />
      </Dropdown>
    </div>
  );
}
