import users from '@tessaly/icons/navigation/outline/small/users';
import { FormField } from '../formFields/FormField';
import { AttendeesSelect } from './AttendeesSelect';
import type { AttendeesSelectProps } from './AttendeesSelectProps';

/** The attendee picker as a form row with an icon. */
export const AttendeesSelectWithIcon = (props: AttendeesSelectProps) => (
  <FormField icon={users}>
    <AttendeesSelect {...props} />
  </FormField>
);
