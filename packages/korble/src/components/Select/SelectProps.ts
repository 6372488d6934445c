import type { CSSProperties, FocusEvent, ReactNode, Ref } from 'react';
import type { BaseProps } from '../assets/baseProps';
import type { InputViewProps } from '../InputGroup/InputView';
import type { ResponsiveMode } from '../theming/responsiveMode';

/** An option as passed by the caller. Additional fields are kept. */
export interface OptionData {
  label?: string | null;
  /** Used if `label` is empty. */
  text?: string;
  /** The touch variant converts it to a string. */
  value?: unknown;
  /** Keeps the option from being chosen in the menu. By default true if one of the next three fields is true. */
  isDisabled?: boolean;
  disabled?: boolean;
  /** Shows the option as plain text. The touch variant omits it unless it is chosen. */
  unselectable?: boolean;
  /** Renders a separator instead of the option. The touch variant omits it. */
  hr?: boolean;
  /** Pins the option to the top of the menu. */
  pin?: boolean;
  /** Level of indentation in the menu. */
  indent?: number;
  /** Content of the menu item, rendered instead of the label. */
  itemJsx?: ReactNode;
  /** Layout of `itemJsx`: alone, next to the tick, or next to the tick as one line of text. */
  itemJsxMode?: 'option' | 'embedded' | 'text';
  /** Makes the menu item as high as its content. */
  autoheight?: boolean;
  /** Used instead of the value in the test id of the menu item. */
  testId?: string;
  /** Shown instead of the label when the option is chosen. The touch variant always shows the label. */
  shortLabel?: string;
}

/** A normalised option. */
export interface SelectOption extends OptionData {
  label: string | null;
  value: unknown;
}

/** The touch variant ignores `clearable`, `valueRenderer` and all settings of the menu and of "select all". */
export interface SelectProps extends BaseProps, Omit<InputViewProps, 'children'> {
  /** A string is both label and value. */
  options?: readonly (string | OptionData)[];
  /**
   * The chosen value, with `multi` an array of values; null if nothing is chosen. If set, the choice is controlled, but
   * the touch variant still shows the user's pick of a single option until the value changes.
   */
  value?: unknown;
  defaultValue?: unknown;
  /** Called with the new value, with `multi` an array of values. The touch variant always passes strings. */
  onChange?(value: unknown): void;
  multi?: boolean;
  /** Lets the user clear the choice. */
  clearable?: boolean;
  clearAllText?: string;
  /** With `multi`, offers to choose every option at once. */
  selectAllAction?: boolean;
  selectAllActionText?: string;
  /** Shown instead of the chosen values if all options are chosen. */
  selectAllPlaceholder?: string;
  placeholder?: string;
  placeholderTestId?: string;
  /** The control's name for screen readers, by default its `title`. */
  'aria-label'?: string;
  /** Renders a chosen option in the control. */
  valueRenderer?(option: SelectOption): ReactNode;
  small?: boolean;
  overflowEllipsis?: boolean;
  name?: string;
  autoFocus?: boolean;
  /** Chooses the touch or the desktop variant; by default the mode of the context. */
  responsive?: ResponsiveMode;
  onDidMount?: () => void;

  openOnFocus?: boolean;
  onOpenMenu?: () => void;
  onCloseMenu?: () => void;
  /** `onFocus` and `onBlur` are called only by the desktop variant. */
  onFocus?: (event: FocusEvent<HTMLElement>) => void;
  onBlur?: (event: FocusEvent<HTMLElement>) => void;
  /** The element to render the menu into. */
  menuContainer?: Element | null;
  menuContainerTestId?: string;
  menuMaxHeight?: number;
  menuMinHeight?: number;
  menuMinWidth?: number;
  menuMaxWidth?: number;
  /** Always opens the menu above the control, even without enough room. */
  menuForceTop?: boolean;
  /** Never opens the menu above the control. */
  menuForceBottom?: boolean;
  /** Aligns the menu with the control's right edge. */
  right?: boolean;

  /** Returns the inline styles of the touch variant's select element. Called on every render. */
  nativeSelectInlineStyles?: () => CSSProperties;
  nativeSelectOptionRef?: Ref<HTMLSelectElement>;
}
