import users from '@tessaly/icons/navigation/outline/small/users';
import { FormField } from '../formFields/FormField';
import { AttendeesSelect } from './AttendeesSelect';
import type { AttendeesSelectProps } from './AttendeesSelectProps';

/** The picker as a row of a form. */
export const AttendeesSelectWithIcon = (props: AttendeesSelectProps) => (
  <FormField icon={users}>
    <AttendeesSelect {...props} />
  </FormField>
);
