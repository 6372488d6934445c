import clsx from 'clsx';
import { type ReactNode, useRef } from 'react';
import { useCollapse } from '../hooks/useCollapse';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Collapsed.styles';

export interface CollapsedProps {
  open?: boolean;
  testId?: string;
  /** Space above and below it must not come from outer margins, which are not measured. */
  children?: ReactNode;
  classes?: ClassOverrides;
}

/** A block that unfolds, then fades in, and closes the other way round. */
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
