import { type ReactNode, useMemo } from 'react';
import { BroadcastFormContext } from '../channels/formContext';

export interface FormProps {
  /** Renders the fields without their labels. */
  compact?: boolean;
  children?: ReactNode;
}

/** Provides the form context, in which the kit's text controls render their own `FormField`. */
export default function Form({ compact, children }: FormProps) {
  const context = useMemo(() => ({ isCompact: compact, insideForm: true }), [compact]);
  return (
    <BroadcastFormContext channelValue={context}>
      <div>{children}</div>
    </BroadcastFormContext>
  );
}
