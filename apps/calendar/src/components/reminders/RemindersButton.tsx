/*
 * Renders the button for adding a reminder as a form row with a grey icon. The caller's props are
 * spread last, so they can override the button's default look as well as supply the click handler.
 */
import { fillIcon } from '@quillon/korble';
import add from '@tessaly/icons/actions/outline/small/add';
import type { ComponentProps } from 'react';
import { Button } from '../Button/Button';
import { FormField } from '../formFields/FormField';
import styles from './Reminders.module.css';

const icon = fillIcon(add, { fill: '#B6B8BE' });

/** Adds a reminder to the list above it. */
export const RemindersButton = (props: ComponentProps<typeof Button>) => (
  <FormField icon={icon}>
    <div className={styles.add}>
      <Button variant="flat" secondary fluid={false} {...props}>
        Добавить напоминание
      </Button>
    </div>
  </FormField>
);
