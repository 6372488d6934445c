/*
 * Joins chips, an input and a dropdown of suggestions into one combobox. `useAutoCompleteState`
 * supplies the state and the props for each part, and this component spreads them and adds the
 * ARIA links. The highlight is a single index, `cyclicIndex`, set by the hook's keyboard handling
 * or by the pointer. An effect shows the highlighted contact's title as the placeholder. Choosing
 * or removing a contact goes back through the hook's `optionProps` and `chipProps`.
 */
import { type MouseEvent, useEffect, useId } from 'react';
import { type AutoCompleteOptions, useAutoCompleteState } from '../AutoComplete/AutoCompleteState';
import Chip from '../Chip/Chip';
import Dropdown, { type DropdownProps } from '../Dropdown/Dropdown';
import type { IconTree } from '../Icon/iconTree';
import Input from '../Input/Input';
import Text from '../Text/Text';
import Tooltip from '../Tooltip/Tooltip';
import { useStyles } from './ContactsAutoComplete.styles';
import { DropdownItem } from './DropdownItem';

/** In ms. */
const DELAY_BEFORE_TOOLTIP = 500;

/** Horizontal offset of the suggestions when the field has chips, in px. */
const dropdownXOffset = 8;

export interface ContactOption {
  id: string | number;
  email: string;
  title: string;
  description?: string;
  /** Image URL. */
  avatar?: string;
  /** Shown in the list when there is no `avatar`. */
  icon?: IconTree;
  /** Shows the chip in its error style. */
  invalid?: boolean;
}

export interface ContactsAutoCompleteProps
  extends Omit<AutoCompleteOptions<ContactOption>, 'initPlaceholder'> {
  /** Words to highlight in the suggestions. */
  highlightWords?: readonly string[];
  placeholder?: string;
  testIds?: Partial<Record<'dropdown' | 'dropdownItemPrefix' | 'chipPrefix' | 'input', string>>;
  /** If set, overrides whether the list of suggestions is open. */
  forceOpen?: boolean;
  autoFocus?: boolean;
  /** Overrides the dropdown props that this component sets. */
  dropdownProps?: DropdownProps;
}

/**
 * `||` makes an empty email fall back to the id too, so a contact without an address still has a
 * key.
 */
const getKey = ({ email, id }: ContactOption) => email || String(id);

/** A field that collects contacts: the chosen ones as chips, then an input with suggestions under it. */
export default function ContactsAutoComplete(props: ContactsAutoCompleteProps) {
  const { options, selected, placeholder, highlightWords, testIds = {}, forceOpen, dropdownProps } = props;
  const classes = useStyles();
  // The spread comes first so that the lines below it win. With `??`, an explicit `false` from the
  // caller is kept and only a missing value becomes `true`.
  const field = useAutoCompleteState<ContactOption>({
    ...props,
    initPlaceholder: placeholder,
    handleKeyboardKeys: props.handleKeyboardKeys ?? true,
    bindSuggestsUnderInput: props.bindSuggestsUnderInput ?? true,
  });
  const { cyclicIndex, setCyclicIndex, changePlaceholder } = field;
  const { forwardRef: containerRef, ...containerProps } = field.containerProps;
  // The hook's `autoFocus` is taken out of the spread, and the input gets the caller's value
  // instead.
  const { forwardRef: inputRef, autoFocus: _, ...inputProps } = field.inputProps;
  // `??` lets `forceOpen={false}` keep the list closed, where `||` would fall through to the
  // hook's state.
  const isOpen = forceOpen ?? field.dropdownProps.open;
  const listboxId = useId();
  // The same id goes on the option and into `aria-activedescendant`, so the two must be built from
  // the same index.
  const getOptionId = (index: number) => `${listboxId}-${index}`;

  // If the list shrinks from three options to two while index 2 is highlighted, there is no title
  // to show yet. The index is set to 1, and the next run shows that title. An index of -1 matches
  // no option and leaves the placeholder alone.
  useEffect(() => {
    const highlighted = options[cyclicIndex];
    if (isOpen && highlighted) changePlaceholder(highlighted.title);
    if (options.length > 0 && cyclicIndex >= options.length) setCyclicIndex(options.length - 1);
  }, [cyclicIndex, options]);

  const renderChip = (contact: ContactOption) => {
    const handleCloseClick = (event: MouseEvent) => {
      // Otherwise the click would also open the field.
      event.preventDefault();
      event.stopPropagation();
      field.chipProps(contact).onDelete();
    };
    return (
      <div key={getKey(contact)} className={classes.chipWrapper}>
        <Tooltip
          animated
          animationDuration="animationDurationS"
          delayBeforeAnimation={DELAY_BEFORE_TOOLTIP}
          visible={contact.email ? undefined : false}
          overlay={<Text mode="small">{contact.email}</Text>}
        >
          <Chip
            avatar={contact.avatar}
            text={contact.title}
            error={contact.invalid}
            testId={(testIds.chipPrefix ?? '') + getKey(contact)}
            onCloseClick={handleCloseClick}
          />
        </Tooltip>
      </div>
    );
  };

  const renderOption = (contact: ContactOption, index: number) => (
    <DropdownItem
      key={index}
      id={getOptionId(index)}
      testId={(testIds.dropdownItemPrefix ?? '') + getKey(contact)}
      option={contact}
      highlightWords={highlightWords}
      hovered={index === cyclicIndex}
      onMouseOver={() => {
        changePlaceholder(contact.title);
        setCyclicIndex(index);
      }}
      onMouseOut={() => {
        // The effect does nothing for index -1, so the field's own placeholder has to be restored
        // here.
        changePlaceholder(placeholder);
        setCyclicIndex(-1);
      }}
      onClick={() => {
        // The placeholder still holds this contact's title from the hover, so it is reset before
        // the contact is selected.
        changePlaceholder(placeholder);
        field.optionProps(contact).onClick();
      }}
    />
  );

  // The order of the spreads matters: the hook's props come first, then the ones set here, and the
  // caller's `dropdownProps` override both.
  return (
    <Dropdown
      {...field.dropdownProps}
      testId={testIds.dropdown}
      open={isOpen}
      overlayRef={field.overlayProps.forwardRef}
      mode="text"
      customXY={{ x: selected.length > 0 ? dropdownXOffset : 0, useReLUForX: true }}
      overlay={
        <div id={listboxId} role="listbox" aria-label={placeholder} className={classes.overlay}>
          {options.map(renderOption)}
        </div>
      }
      {...dropdownProps}
    >
      <div ref={containerRef} {...containerProps} className={classes.container}>
        {field.isChipsShown && selected.map(renderChip)}
        <div className={classes.inputWrapper}>
          <Input
            {...inputProps}
            testId={testIds.input}
            inputRef={inputRef}
            type="text"
            role="combobox"
            // The placeholder shown in the input may be the name of a suggestion.
            aria-label={placeholder}
            aria-autocomplete="list"
            aria-expanded={isOpen}
            aria-controls={isOpen ? listboxId : undefined}
            aria-activedescendant={isOpen && options[cyclicIndex] ? getOptionId(cyclicIndex) : undefined}
            borders="withoutBorders"
            autoFocus={props.autoFocus}
          />
        </div>
      </div>
    </Dropdown>
  );
}
