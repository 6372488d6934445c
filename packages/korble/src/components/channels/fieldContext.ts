import type { ReactNode } from 'react';
import { createChannel } from '../decorators/withChannel';

export interface FieldContext {
  insideField: boolean;
  label?: ReactNode;
  name?: string;
}

const channel = createChannel<FieldContext, FieldContext>('fieldContext', { insideField: false });

/** Tells controls that they are inside a form field. */
export const BroadcastFieldContext = channel.Broadcast;
export const withFieldContext = channel.withChannel;
