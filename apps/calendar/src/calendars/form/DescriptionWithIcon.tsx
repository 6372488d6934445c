/*
 * Renders a heading and, below it, a multiline input with a counter and a draft icon.
 */
import { Text } from '@quillon/korble';
import draft from '@tessaly/icons/categories/outline/small/draft';
import type { ComponentProps } from 'react';
import { FormField } from '../../components/formFields/FormField';
import { MultilineInputWithCounter } from '../../components/formFields/withSymbolCounter';
import styles from './CalendarForm.module.css';

/**
 * Takes the input's own props too, so a new prop of the input needs no change here.
 */
interface DescriptionWithIconProps extends ComponentProps<typeof MultilineInputWithCounter> {
  title: string;
}

/**
 * The title is split off for the heading, so it doesn't reach the input with the other props.
 */
export const DescriptionWithIcon = ({ title, ...inputProps }: DescriptionWithIconProps) => (
  <>
    <div className={styles.heading}>
      <Text mode="h5" text={title} />
    </div>
    <FormField icon={draft}>
      <MultilineInputWithCounter {...inputProps} />
    </FormField>
  </>
);
