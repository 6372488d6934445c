import type { BaseProps } from '../assets/baseProps';
import { withFieldContext } from '../channels/fieldContext';
import { withFormContext } from '../channels/formContext';
import FormField, { type FormFieldProps } from '../Form/Field';
import { createWrapDecorator } from './decorators';

/** These stand on the control; on the field as well they would double its id, name and clicks. */
const OF_THE_CONTROL: Record<keyof BaseProps, undefined> = {
  testId: undefined,
  tabIndex: undefined,
  title: undefined,
  id: undefined,
  onClick: undefined,
  onMouseDown: undefined,
  onContextMenu: undefined,
};

interface FieldWrapperProps extends FormFieldProps {
  insideForm: boolean;
  insideField: boolean;
}

function WithFieldWrapper({ insideForm, insideField, ...props }: FieldWrapperProps) {
  return insideForm && !insideField ? <FormField {...props} {...OF_THE_CONTROL} /> : props.children;
}

const withForm = withFormContext(({ insideForm }) => ({ insideForm }));
const withinField = withFieldContext(({ insideField }) => ({ insideField }));

/** Puts a form field around a control that stands in a form, unless one is there already. */
export const withField = createWrapDecorator(withinField(withForm(WithFieldWrapper)));
