import { type ReactNode, useMemo } from 'react';
import { BroadcastFormContext } from '../channels/formContext';

export interface FormProps {
  /** Draws the fields without their labels. */
  compact?: boolean;
  children?: ReactNode;
}

/** Marks its content as a form: the kit's text controls inside take care of their own fields. */
export default function Form({ compact, children }: FormProps) {
  const context = useMemo(() => ({ isCompact: compact, insideForm: true }), [compact]);
  return (
    <BroadcastFormContext channelValue={context}>
      <div>{children}</div>
    </BroadcastFormContext>
  );
}
