import draft from '@tessaly/icons/categories/outline/small/draft';
import { type ComponentProps, useMemo } from 'react';
import { FieldText } from '../../components/formFields/FieldText';
import { FormField } from '../../components/formFields/FormField';
import styles from './HTMLDescription.module.css';
import { sanitizeHtml } from './sanitizeHtml';

interface HTMLDescriptionProps extends Omit<ComponentProps<typeof FormField>, 'icon' | 'children'> {
  /** Markup from outside. */
  value?: string;
}

/** A description that came as markup. */
export function HTMLDescription({ value = '', ...props }: HTMLDescriptionProps) {
  const html = useMemo(() => sanitizeHtml(value), [value]);
  if (!value) return null;
  return (
    <FormField {...props} icon={draft}>
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: nothing but the sanitiser's result gets here */}
      <FieldText className={styles.markup} dangerouslySetInnerHTML={{ __html: html }} />
    </FormField>
  );
}
