/*
 * Turns the props of a text control into attributes for its input or textarea. The types pick the
 * native attributes that a caller may pass, and `inputAttrs` copies them one by one, then adds the
 * ref and the base props. Props outside these lists don't reach the element.
 */
import type { ChangeEvent, InputHTMLAttributes, Ref, TextareaHTMLAttributes } from 'react';
import { type BaseProps, baseProps } from './baseProps';

type TextElement = HTMLInputElement | HTMLTextAreaElement;

/**
 * Each name here also needs a line in `inputAttrs`; without it the prop type-checks but is
 * silently dropped.
 */
type ForwardedAttributeName =
  | 'autoFocus'
  | 'name'
  | 'defaultValue'
  | 'value'
  | 'placeholder'
  | 'disabled'
  | 'required'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'spellCheck'
  | 'maxLength'
  | 'readOnly'
  | 'onBlur'
  | 'onFocus'
  | 'onInput'
  | 'onPaste'
  | 'onKeyDown'
  | 'role'
  | 'aria-label'
  | 'aria-autocomplete'
  | 'aria-expanded'
  | 'aria-controls'
  | 'aria-activedescendant';

type Attributes<Element extends TextElement> = Element extends HTMLTextAreaElement
  ? TextareaHTMLAttributes<Element>
  : InputHTMLAttributes<Element>;

/**
 * `onChange` isn't among the picked names, because it takes the text and not the event: typing "b"
 * after "a" calls it with "ab".
 */
export type InputAttrsProps<Element extends TextElement = HTMLInputElement> = BaseProps &
  Pick<Attributes<Element>, ForwardedAttributeName> & {
    /** Called with the whole text of the control. */
    onChange?: (value: string) => void;
    inputRef?: Ref<Element>;
  };

/** The attributes of a text control's element. */
export function inputAttrs<Element extends TextElement = HTMLInputElement>(props: InputAttrsProps<Element>) {
  // Taken out once, so that the check and the later call use the same handler. Without a handler,
  // the result has no `onChange` key at all.
  const { onChange } = props;
  return {
    autoFocus: props.autoFocus,
    name: props.name,
    defaultValue: props.defaultValue,
    value: props.value,
    placeholder: props.placeholder,
    disabled: props.disabled,
    required: props.required,
    autoCapitalize: props.autoCapitalize,
    autoComplete: props.autoComplete,
    autoCorrect: props.autoCorrect,
    spellCheck: props.spellCheck,
    maxLength: props.maxLength,
    readOnly: props.readOnly,
    onBlur: props.onBlur,
    onFocus: props.onFocus,
    onInput: props.onInput,
    onPaste: props.onPaste,
    onKeyDown: props.onKeyDown,
    role: props.role,
    'aria-label': props['aria-label'],
    'aria-autocomplete': props['aria-autocomplete'],
    'aria-expanded': props['aria-expanded'],
    'aria-controls': props['aria-controls'],
    'aria-activedescendant': props['aria-activedescendant'],
    ...(onChange && { onChange: (event: ChangeEvent<Element>) => onChange(event.target.value) }),
    ref: props.inputRef,
    ...baseProps(props),
  };
}
