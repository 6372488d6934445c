/*
 * Lets the user pick names from a fixed list. The typed text and the chosen names are kept here,
 * and the suggestions are worked out from both on every render. The state hook turns these into
 * props for the dropdown, container, chips and input, and its callbacks write choices and
 * deletions back, which renders new suggestions.
 */
import users from '@tessaly/icons/navigation/outline/small/users';
import { useState } from 'react';
import Chip from '../Chip/Chip';
import Contact from '../Contact/Contact';
import Dropdown from '../Dropdown/Dropdown';
import Input from '../Input/Input';
import Text from '../Text/Text';
import { useAutoCompleteState } from './AutoCompleteState';
import { useColumnChipsState } from './ColumnChipsState';
import { DropdownItem } from './DropdownItem';

const names = ['Анна', 'Борис', 'Вера', 'Глеб', 'Дарья', 'Егор', 'Жанна'];

/** A custom field built on `useAutoCompleteState`, with its chips in a column. */
export default function AutoCompleteDemo() {
  const [value, setValue] = useState('');
  const [selected, setSelected] = useState(names.slice(0, 5));
  // Empty text matches every name, so the demo starts with Егор and Жанна as suggestions. The
  // match is case-sensitive: "Е" finds Егор, but "е" finds nothing.
  const options = names.filter((name) => !selected.includes(name) && name.startsWith(value));
  const field = useAutoCompleteState<string>({
    options,
    selected,
    value,
    onChange: setValue,
    onSelect: (name) => {
      setSelected([...selected, name]);
      // Without this, choosing Егор after typing "Е" would leave text that matches no remaining
      // name, and the dropdown would close.
      setValue('');
    },
    onDelete: (name) => setSelected(selected.filter((other) => other !== name)),
    initPlaceholder: 'Имя',
  });
  const chips = useColumnChipsState({ state: field.state, selected });
  // The refs are taken out because a plain div accepts its ref only as `ref`.
  const { forwardRef: container, ...containerProps } = field.containerProps;
  const { forwardRef: inputRef, ...inputProps } = field.inputProps;
  return (
    <div style={{ maxWidth: 320, minHeight: 400 }}>
      <Dropdown
        {...field.dropdownProps}
        mode="text"
        overlayRef={field.overlayProps.forwardRef}
        overlay={options.map((name) => (
          <DropdownItem key={name} {...field.optionProps(name)}>
            <Contact title={name} icon={users} />
          </DropdownItem>
        ))}
      >
        <div ref={container} {...containerProps}>
          {field.isChipsShown && (
            <div ref={chips.containerRef} style={{ maxHeight: 160, overflow: 'auto' }}>
              {chips.shownOptions.map((name) => (
                <div key={name} style={{ padding: 2 }}>
                  <Chip text={name} onCloseClick={field.chipProps(name).onDelete} />
                </div>
              ))}
            </div>
          )}
          {chips.hiddenOptionsCount > 0 && <Text secondary>И ещё {chips.hiddenOptionsCount}</Text>}
          <Input {...inputProps} inputRef={inputRef} />
        </div>
      </Dropdown>
    </div>
  );
}
