import time from '@tessaly/icons/status/outline/small/time';
import type { ComponentProps } from 'react';
import { FormField } from '../../components/formFields/FormField';

interface DatesProps extends Omit<ComponentProps<typeof FormField>, 'icon'> {
  withIcon?: boolean;
}

/** A row of dates. Without the clock icon, its space stays empty. */
export const Dates = ({ withIcon = true, ...props }: DatesProps) => (
  <FormField {...props} icon={withIcon ? time : undefined} />
);
