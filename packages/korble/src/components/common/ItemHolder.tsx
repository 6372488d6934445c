import { type ComponentType, type MouseEvent, PureComponent, type ReactNode } from 'react';
import { handleEvent } from '../assets/handleEvent';
import { memoizeLast } from '../utils/memoizeLast';

/** Props that the holder passes to each item. They override the item's own props. */
export interface HeldItemProps {
  active: boolean;
  onClick: (event: MouseEvent) => void;
  fluid?: boolean;
  size: string;
}

export interface ItemsHolderProps<Item extends object> {
  items: readonly Item[];
  /** The index of the active item. If set, the selection is controlled. */
  activeItem?: number | null;
  onClick?: (index: number, event: MouseEvent) => void;
  fluid?: boolean;
  size?: string;
}

interface ItemsHolderState {
  activeItem?: number;
}

/** Returns the index, or 0 if there is no item at that index. */
export const getActiveItem = (length: number, activeItem: number | null | undefined): number =>
  activeItem && activeItem > 0 && activeItem < length ? activeItem : 0;

export const onItemClick =
  (onClick: ItemsHolderProps<object>['onClick'], index: number) =>
  (event: MouseEvent): void =>
    handleEvent(onClick, index, event);

/** Renders the items of a list with one active item; null for an empty list. */
export function getItems<Item extends object>(
  items: readonly Item[],
  activeItem: number,
  ItemComponent: ComponentType<Item & HeldItemProps>,
  makeClickHandler: (index: number) => (event: MouseEvent) => void,
  fluid: boolean | undefined,
  size: string,
): ReactNode {
  if (items.length === 0) return null;
  return items.map((item, index) => (
    <ItemComponent
      {...item}
      // biome-ignore lint/suspicious/noArrayIndexKey: items are identified by their index, like the selection
      key={index}
      active={index === activeItem}
      onClick={makeClickHandler(index)}
      fluid={fluid}
      size={size}
    />
  ));
}

/** The base of list components with one active item. */
export abstract class ItemsHolder<
  Item extends object,
  Props extends ItemsHolderProps<Item> = ItemsHolderProps<Item>,
> extends PureComponent<Props, ItemsHolderState> {
  static getDerivedStateFromProps({ activeItem }: ItemsHolderProps<object>): ItemsHolderState | null {
    return activeItem === undefined || activeItem === null ? null : { activeItem };
  }

  override state: ItemsHolderState = {};

  activeItem(): number {
    return getActiveItem(this.props.items.length, this.state.activeItem);
  }

  onItemClick = (index: number) => (event: MouseEvent) => onItemClick(this.props.onClick, index)(event);

  private readonly renderItems = memoizeLast(getItems<Item>);

  getItems(activeItem: number, ItemComponent: ComponentType<Item & HeldItemProps>, size: string): ReactNode {
    const { items, fluid } = this.props;
    return this.renderItems(items, activeItem, ItemComponent, this.onItemClick, fluid, size);
  }
}
