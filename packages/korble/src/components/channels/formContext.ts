import { createChannel } from '../decorators/withChannel';

export interface FormContext {
  insideForm: boolean;
  isCompact?: boolean;
}

const channel = createChannel<FormContext, FormContext>('formContext', { insideForm: false });

/** Tells controls that they are inside a form. */
export const BroadcastFormContext = channel.Broadcast;
export const withFormContext = channel.withChannel;

/** Makes the fields and rows of a compact form compact by default. */
export const mapFormContextToProps = ({ isCompact }: FormContext) => ({ compact: isCompact });
