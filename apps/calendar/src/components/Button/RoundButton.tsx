import { Button as KitButton } from '@quillon/korble';
import clsx from 'clsx';
import type { ComponentProps } from 'react';
import styles from './RoundButton.module.css';

export type RoundButtonProps = ComponentProps<typeof KitButton> & { bold?: boolean; className?: string };

/** A button with a label of regular weight. With `small`, it fits next to others on narrow phones. */
export const RoundButton = ({ bold, className, ...props }: RoundButtonProps) => (
  <div className={clsx(styles.wrapper, props.small && styles.small, bold && styles.bold, className)}>
    <KitButton {...props} />
  </div>
);
