import clsx from 'clsx';
import { type MouseEvent, useRef, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import { getActiveItem, getItems } from '../common/ItemHolder';
import type { ClassOverrides } from '../theming/styleTypes';
import { getScrollTarget } from './getScrollTarget';
import { useStyles } from './Tabs.styles';
import { IconTab, type TabsEntry, TextTab } from './TabsItem';
import { useDragScroll } from './useDragScroll';

export interface TabsProps {
  items: readonly TabsEntry[];
  /** "icon" shows the icons of the items instead of their texts. */
  type?: 'icon';
  /** The index of the active tab. If set, the selection is controlled. */
  activeItem?: number | null;
  /** Distributes the whole width among the tabs. */
  fluid?: boolean;
  /** Called on each click on a tab, including the active one. */
  onClick?: (index: number, event: MouseEvent) => void;
  classes?: ClassOverrides;
}

/** A row of tabs that scrolls horizontally. The caller renders the content of the active tab. */
export default function Tabs(props: TabsProps) {
  const { items, type, fluid, onClick } = props;
  const classes = useStyles(props);
  const bar = useRef<HTMLDivElement>(null);
  const body = useRef<HTMLDivElement>(null);
  const { isDragging, onMouseDown } = useDragScroll(bar);
  const [activeItem, setActiveItem] = useState(props.activeItem ?? 0);
  const givenItem = props.activeItem ?? activeItem;
  if (givenItem !== activeItem) setActiveItem(givenItem);

  const select = (index: number) => {
    if (index === activeItem || !bar.current || !body.current) return;
    setActiveItem(index);
    const { scrollLeft, clientWidth } = bar.current;
    const itemWidths = Array.from(body.current.children, (item) => item.clientWidth);
    const left = getScrollTarget(index, { itemWidths, scrollLeft, clientWidth });
    if (left !== undefined) bar.current.scrollTo({ left, behavior: 'smooth' });
  };
  const makeClickHandler = (index: number) => (event: MouseEvent) => {
    select(index);
    handleEvent(onClick, index, event);
  };

  return (
    <div
      ref={bar}
      className={clsx(classes.tabs, isDragging && classes.dragging, fluid && classes.fluid)}
      data-test-id="tabs"
      onMouseDown={onMouseDown}
      // Otherwise links and images are dragged instead of the row.
      onDragStart={(event) => event.preventDefault()}
    >
      <div ref={body} className={clsx(classes.body, fluid && classes.flexContainer)} data-test-id="tabs-body">
        {getItems(
          items,
          getActiveItem(items.length, activeItem),
          type === 'icon' ? IconTab : TextTab,
          makeClickHandler,
          fluid,
          'normal',
        )}
      </div>
    </div>
  );
}
