import { createChannel } from '../decorators/withChannel';

export interface FormContext {
  insideForm: boolean;
  isCompact?: boolean;
}

const channel = createChannel<FormContext, FormContext>('formContext', { insideForm: false });

/** Tells controls that they stand in a form. */
export const BroadcastFormContext = channel.Broadcast;
export const withFormContext = channel.withChannel;

/** A field or row of a compact form is compact, unless told otherwise. */
export const mapFormContextToProps = ({ isCompact }: FormContext) => ({ compact: isCompact });
