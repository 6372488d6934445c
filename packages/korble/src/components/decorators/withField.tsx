import type { BaseProps } from '../assets/baseProps';
import { withFieldContext } from '../channels/fieldContext';
import { withFormContext } from '../channels/formContext';
import FormField, { type FormFieldProps } from '../Form/Field';
import { createWrapDecorator } from './decorators';

/** Only the control gets these props. The field would duplicate the id and title and report clicks twice. */
const UNSET_CONTROL_PROPS: Record<keyof BaseProps, undefined> = {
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
  return insideForm && !insideField ? <FormField {...props} {...UNSET_CONTROL_PROPS} /> : props.children;
}

const withForm = withFormContext(({ insideForm }) => ({ insideForm }));
const withInsideField = withFieldContext(({ insideField }) => ({ insideField }));

/** Wraps a control inside a form in a form field, unless it is already in one. */
export const withField = createWrapDecorator(withInsideField(withForm(WithFieldWrapper)));
