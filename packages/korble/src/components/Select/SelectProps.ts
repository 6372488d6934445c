import type { CSSProperties, FocusEvent, ReactNode, Ref } from 'react';
import type { BaseProps } from '../assets/baseProps';
import type { InputViewProps } from '../InputGroup/InputView';
import type { ResponsiveMode } from '../theming/responsiveMode';

/** An option as callers write it. Fields of their own stay on it. */
export interface OptionData {
  label?: string | null;
  /** Stands in for an empty `label`. */
  text?: string;
  /** The touch form turns it into a text. */
  value?: unknown;
  /** Each of the next four keeps the option from being chosen in the menu. */
  isDisabled?: boolean;
  disabled?: boolean;
  /** Shows the option as a plain line. The touch form leaves it out. */
  unselectable?: boolean;
  /** Draws a rule in place of the option. The touch form leaves it out. */
  hr?: boolean;
  /** Puts the option into the block at the top of the menu. */
  pin?: boolean;
  /** Level of indentation in the menu. */
  indent?: number;
  /** Content of the menu item in place of the label. */
  itemJsx?: ReactNode;
  /** How `itemJsx` stands: alone, beside the tick, or beside the tick as one line of text. */
  itemJsxMode?: 'option' | 'embedded' | 'text';
  /** Makes the menu item as high as its content. */
  autoheight?: boolean;
  /** Names the menu item in its test id in place of the value. */
  testId?: string;
  /** Shown in place of the label once the option is chosen. */
  shortLabel?: string;
}

/** An option as both forms read it. */
export interface SelectOption extends OptionData {
  label: string | null;
  value: unknown;
}

/** Menu settings matter to the desktop form only. */
export interface SelectProps extends BaseProps, Omit<InputViewProps, 'children'> {
  /** A plain text is both label and value. */
  options?: readonly (string | OptionData)[];
  /** The chosen value, a list of them with `multi`. While it is given the caller owns the choice; null is no choice. */
  value?: unknown;
  defaultValue?: unknown;
  /** Called with the new value, with `multi` a list of them. The touch form gives texts, whatever `options` hold. */
  onChange?(value: unknown): void;
  multi?: boolean;
  /** Lets the user go back to no choice. */
  clearable?: boolean;
  clearAllText?: string;
  /** With `multi`, offers to choose every option at once. */
  selectAllAction?: boolean;
  selectAllActionText?: string;
  /** Stands for the chosen values while all are chosen. */
  selectAllPlaceholder?: string;
  placeholder?: string;
  placeholderTestId?: string;
  /** The control's name for screen readers, where no `title` says it. */
  'aria-label'?: string;
  /** Draws a chosen option in the control. */
  valueRenderer?(option: SelectOption): ReactNode;
  small?: boolean;
  overflowEllipsis?: boolean;
  name?: string;
  autoFocus?: boolean;
  /** Decides between the two forms; by default the mode of the context does. */
  responsive?: ResponsiveMode;
  onDidMount?: () => void;

  openOnFocus?: boolean;
  onOpenMenu?: () => void;
  onCloseMenu?: () => void;
  /** Called by the desktop form only. */
  onFocus?: (event: FocusEvent<HTMLElement>) => void;
  onBlur?: (event: FocusEvent<HTMLElement>) => void;
  /** An element to draw the menu into. */
  menuContainer?: Element | null;
  menuContainerTestId?: string;
  menuMaxHeight?: number;
  menuMinHeight?: number;
  menuMinWidth?: number;
  menuMaxWidth?: number;
  /** Opens the menu above the control whatever the room. */
  menuForceTop?: boolean;
  /** Never moves the menu above the control. */
  menuForceBottom?: boolean;
  /** Aligns the menu with the control's right edge. */
  right?: boolean;

  /** Styles of the touch form's select element, asked for at every drawing. */
  nativeSelectInlineStyles?: () => CSSProperties;
  nativeSelectOptionRef?: Ref<HTMLSelectElement>;
}
