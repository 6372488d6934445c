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
  /** "icon" draws the icons of the items, otherwise their texts are drawn. */
  type?: 'icon';
  /** Controls the selection while it is given. */
  activeItem?: number | null;
  /** Shares the whole width out among the tabs. */
  fluid?: boolean;
  /** Called at each click on a tab, also on the active one. */
  onClick?: (index: number, event: MouseEvent) => void;
  classes?: ClassOverrides;
}

/** A row of tabs that scrolls sideways. What belongs to a tab is its owner's to show. */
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
      // Links and pictures would be dragged out of the row instead of moving it.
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
