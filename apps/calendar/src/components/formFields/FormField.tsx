import { Icon, Pulsar } from '@quillon/korble';
import type { IconTree } from '@quillon/korble/components/Icon/iconTree';
import clsx from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import styles from './FormField.module.css';

interface FormFieldProps extends ComponentProps<'div'> {
  icon?: IconTree;
  /** Shown in the icon's place if `icon` is absent. */
  component?: ReactNode;
  /** Shows a pulsing dot that draws attention to the row. */
  hasPulsar?: boolean;
  /** Shows a placeholder instead of the content while it is loading. */
  isLoading?: boolean;
  /** A wider or narrower gap between icon and content. */
  iconIndentType?: 'large' | 'small';
  classNameContainer?: string;
  classNameContent?: string;
  classNameIcon?: string;
}

/** A form row: an icon, and the content next to it. */
export function FormField({
  icon,
  component,
  children,
  hasPulsar,
  isLoading = false,
  iconIndentType,
  classNameContainer,
  classNameContent,
  classNameIcon,
  ...rowProps
}: FormFieldProps) {
  const indent = !isLoading && iconIndentType && styles[iconIndentType];
  return (
    <div {...rowProps} className={clsx(styles.row, 'orvelui--font_text', indent, classNameContainer)}>
      {hasPulsar && (
        <div className={styles.pulsar}>
          <Pulsar sizeX={6} />
        </div>
      )}
      <div className={clsx(styles.icon, classNameIcon)}>
        {icon ? <Icon icon={icon} sizeX={4} /> : component}
      </div>
      <div className={clsx(styles.content, classNameContent)}>{!isLoading && children}</div>
    </div>
  );
}
