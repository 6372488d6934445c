import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';

export interface ViewProps extends BaseProps {
  className?: string;
  style?: CSSProperties;
  children?: ReactNode;
  onClickSelf?: () => void;
  onClickInside?: () => void;
  onClickOutside?: () => void;
}

/** A block that reports whether a click in the document landed on it, inside it or outside it. */
export default function View(props: ViewProps) {
  const element = useRef<HTMLDivElement>(null);
  const latestProps = useRef(props);

  useEffect(() => {
    latestProps.current = props;
  });

  useEffect(() => {
    const onDocumentClick = (event: MouseEvent) => {
      const { onClickSelf, onClickInside, onClickOutside } = latestProps.current;
      if (event.target === element.current) handleEvent(onClickSelf);
      // The clicked node may already be removed from the document, but the event's path still contains its parents.
      else if (element.current && event.composedPath().includes(element.current)) handleEvent(onClickInside);
      else handleEvent(onClickOutside);
    };
    // Added in the next task, because the click that mounted the block is still bubbling up to the document.
    const timer = setTimeout(() => document.addEventListener('click', onDocumentClick));
    return () => {
      clearTimeout(timer);
      document.removeEventListener('click', onDocumentClick);
    };
  }, []);

  return (
    <div {...baseProps(props)} className={props.className} style={props.style} ref={element}>
      {props.children}
    </div>
  );
}
