/*
 * Draws an eye icon that follows `isVisible`. The button holds no state, so its parent has to
 * change the prop after a click.
 */
import { Icon } from '@quillon/korble';
import hide from '@tessaly/icons/src/quillon/actions/hide';
import show from '@tessaly/icons/src/quillon/actions/show';
import clsx from 'clsx';
import type { ComponentProps } from 'react';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { secondaryIcon } from '../CalendarsList/secondaryIcon';
import styles from './VisibilityButton.module.css';

/**
 * The other attributes are spread after `type` and `aria-pressed` and can override them, while
 * `className` is added to the button's own class.
 */
interface VisibilityButtonProps extends ComponentProps<'button'> {
  isVisible: boolean;
}

/**
 * Created once, so that all renders share the same icon.
 */
const shownIcon = secondaryIcon(show);
const hiddenIcon = secondaryIcon(hide);

/** A toggle button with an eye icon, which shows or hides something. */
export const VisibilityButton = ({ isVisible, className, ...attrs }: VisibilityButtonProps) => (
  <button type="button" aria-pressed={isVisible} {...attrs} className={clsx(styles.button, className)}>
    <Icon icon={isVisible ? shownIcon : hiddenIcon} testId={FORM_TEST_IDS.ATTENDEES_VISIBLE_BUTTON} />
  </button>
);
