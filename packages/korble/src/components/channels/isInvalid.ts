import { createChannel } from '../decorators/withChannel';

const channel = createChannel<boolean>('isInvalid');

/** Tells the controls of a field that the field has an error. */
export const BroadcastIsInvalid = channel.Broadcast;
export const withIsInvalid = channel.withChannel;

export const mapIsInvalidToProps = (invalid: boolean | undefined) => ({ invalid });
