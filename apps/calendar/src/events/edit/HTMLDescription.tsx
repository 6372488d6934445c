/*
 * Shows an HTML description as a form field with an icon. The markup goes through `sanitizeHtml`
 * before it is inserted into the page, and the field's other props are passed on to `FormField`.
 */
import draft from '@tessaly/icons/categories/outline/small/draft';
import { type ComponentProps, useMemo } from 'react';
import { FieldText } from '../../components/formFields/FieldText';
import { FormField } from '../../components/formFields/FormField';
import styles from './HTMLDescription.module.css';
import { sanitizeHtml } from './sanitizeHtml';

interface HTMLDescriptionProps extends Omit<ComponentProps<typeof FormField>, 'icon' | 'children'> {
  /** Untrusted HTML. */
  value?: string;
}

/** An event description in HTML format. */
export function HTMLDescription({ value = '', ...props }: HTMLDescriptionProps) {
  // Sanitising parses the whole markup, so it is repeated only when the value changes.
  const html = useMemo(() => sanitizeHtml(value), [value]);
  // Leaves out the whole row, icon included, when there is no description.
  if (!value) return null;
  return (
    <FormField {...props} icon={draft}>
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: the HTML is sanitised */}
      <FieldText className={styles.markup} dangerouslySetInnerHTML={{ __html: html }} />
    </FormField>
  );
}
