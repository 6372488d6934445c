/*
 * Turns a select's normalized options into list items, splits off the pinned ones and hands both
 * groups to `List` with a footer action. The open state and the focused index live in `useMenu`,
 * while choices go back to the owner through the two callbacks. An option's index in `options`
 * links its DOM id, its focus and its place in either group.
 */
import { useState } from 'react';
import { clearAll, isAllOptionsSelected, selectAll } from '../options';
import type { SelectOption, SelectProps } from '../SelectProps';
import type { useMenu } from '../useMenu';
import List, { type ListProps } from './List';
import { ListDelimiter } from './ListDelimiter';
import ListItem from './ListItem';

interface MenuProps {
  /** The props of the select. */
  settings: SelectProps;
  options: readonly SelectOption[];
  /**
   * Must hold the same objects as `options`, because selection is compared by identity and not by
   * value.
   */
  selected: readonly SelectOption[];
  menu: ReturnType<typeof useMenu>;
  onOptionClick: (option: SelectOption) => void;
  onSelectionChange: (options: readonly SelectOption[]) => void;
}

/**
 * Offers "select all" only with `multi`. If everything that can be chosen is already chosen and
 * the select is clearable, "clear all" takes its place.
 */
function getFooter({ settings, options, selected, onSelectionChange }: MenuProps) {
  const { multi, clearable, selectAllAction } = settings;
  if (multi && selectAllAction && !(clearable && isAllOptionsSelected(options, selected))) {
    return { text: settings.selectAllActionText, act: () => onSelectionChange(selectAll(options, selected)) };
  }
  const clear = () => {
    const kept = clearAll(selected);
    // Disabled options survive clearing. In a single select whose chosen option is disabled,
    // nothing would change, so the callback isn't called.
    if (multi || kept.length < selected.length) onSelectionChange(kept);
  };
  return clearable ? { text: settings.clearAllText, act: clear } : undefined;
}

/** The menu of the desktop variant. It is mounted only while it is open. */
export default function Menu(props: MenuProps) {
  const { settings, options, selected, menu, onOptionClick } = props;
  // One mutable object for as long as the menu is mounted. Writing to it doesn't render again.
  const [focused] = useState<NonNullable<ListProps['focused']>>({});
  const footer = getFooter(props);

  const items = options.map((option, index) => {
    const isFocused = index === menu.focusedIndex;
    const isSelected = selected.includes(option);
    return (
      // biome-ignore lint/a11y/useFocusableInteractive: the focus stays in the control
      <div
        key={menu.getOptionId(index)}
        ref={(element) => {
          // The callback is new on each render, so React calls the old one with null before the
          // new one gets its element. When the focus moves, the reference is thus cleared first
          // and then set.
          if (isFocused) focused.focusedRef = element;
        }}
        id={menu.getOptionId(index)}
        role="option"
        aria-selected={isSelected}
        aria-disabled={option.isDisabled}
        data-test-id="select-option-wrapper"
        onMouseMove={option.isDisabled ? undefined : () => menu.setFocusedIndex(index)}
        onClick={option.isDisabled ? undefined : () => onOptionClick(option)}
      >
        {option.hr ? (
          <ListDelimiter />
        ) : (
          <ListItem
            {...option}
            text={option.label}
            disabled={option.isDisabled}
            checked={isSelected}
            focused={isFocused}
          />
        )}
      </div>
    );
  });
  // Filtered after mapping, so that each item keeps its index in `options`. In A, B (pinned), C,
  // the item B still has index 1.
  const pinnedItems = items.filter((_, index) => options[index]!.pin);

  return (
    // Keeps the focus in the control when the user presses the mouse in the menu.
    <div data-test-id="select-menu-wrapper" onMouseDown={(event) => event.preventDefault()}>
      <List
        listboxId={menu.listboxId}
        testId={settings.menuContainerTestId}
        pinnedItems={pinnedItems.length > 0 && pinnedItems}
        itemsJsx={items.filter((_, index) => !options[index]!.pin)}
        footerContent={footer?.text}
        onFooterClick={footer?.act}
        customMaxHeight={settings.menuMaxHeight}
        customMinHeight={settings.menuMinHeight}
        forceTop={settings.menuForceTop}
        forceBottom={settings.menuForceBottom}
        minWidth={settings.menuMinWidth}
        maxWidth={settings.menuMaxWidth}
        right={settings.right}
        small={settings.small}
        container={settings.menuContainer}
        focused={focused}
      />
    </div>
  );
}
