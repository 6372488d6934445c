import clsx from 'clsx';
import { type ReactNode, useRef } from 'react';
import { useCollapse } from '../hooks/useCollapse';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Collapsed.styles';

export interface CollapsedProps {
  open?: boolean;
  testId?: string;
  /** Use padding for space above and below the content, because outer margins aren't measured. */
  children?: ReactNode;
  classes?: ClassOverrides;
}

/** A collapsible block. It starts to expand before it fades in, and starts to fade out before it collapses. */
export default function Collapsed(props: CollapsedProps) {
  const { open = false, testId = 'collapsed', children } = props;
  const classes = useStyles(props);
  const collapsedBlock = useRef<HTMLDivElement>(null);
  const contentWrapper = useRef<HTMLDivElement>(null);
  const { onTransitionEnd } = useCollapse({ collapsedBlock, contentWrapper, open });
  return (
    <div
      ref={collapsedBlock}
      className={clsx(classes.collapsedBlock, !open && classes.collapsed)}
      data-test-id={`${testId}-${open ? 'open' : 'collapsed'}`}
      inert={!open}
      onTransitionEnd={onTransitionEnd}
    >
      <div ref={contentWrapper}>{children}</div>
    </div>
  );
}
