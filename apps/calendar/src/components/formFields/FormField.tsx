import { Icon, Pulsar } from '@quillon/korble';
import type { IconTree } from '@quillon/korble/components/Icon/iconTree';
import clsx from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import styles from './FormField.module.css';

interface FormFieldProps extends ComponentProps<'div'> {
  icon?: IconTree;
  /** Stands in the icon's place when there is no icon. */
  component?: ReactNode;
  /** A dot that draws the eye to the row. */
  hasPulsar?: boolean;
  /** The content is still on its way. */
  isLoading?: boolean;
  /** A wider or narrower gap between icon and content. */
  iconIndentType?: 'large' | 'small';
  classNameContainer?: string;
  classNameContent?: string;
  classNameIcon?: string;
}

/** A row of a form: a picture that says what it is about, and beside it the content. */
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
