import clsx from 'clsx';
import { escape as escapeHtml } from 'es-toolkit';
import { type ClipboardEvent, type ComponentProps, type KeyboardEvent, useLayoutEffect, useRef } from 'react';
import { inputTI, testIdProp } from '../../utils/testIds';
import styles from './MultilineInput.module.css';

export interface MultilineInputProps extends Omit<ComponentProps<'div'>, 'onChange' | 'children'> {
  value?: string;
  isEditable?: boolean;
  type?: 'normal' | 'large';
  placeholder?: string;
  autoFocus?: boolean;
  /** Scrolls text that exceeds the maximum height, instead of cutting it off. */
  isScrollable?: boolean;
  withPaddingBottom?: boolean;
  /** Enter blurs the field instead of adding a line. */
  blurOnEnter?: boolean;
  onChange?: (text: string) => void;
  onEnter?: (text: string) => void;
  testId?: string;
}

/** Returns the text without the invisible line break that browsers add after an empty last line. */
// biome-ignore lint/performance/useDomNodeTextContent: line breaks can be elements, which `textContent` ignores
const readText = (element: HTMLElement): string => element.innerText.replace(/\n$/, '');

function placeCaretAtEnd(element: HTMLElement): void {
  const selection = window.getSelection();
  selection?.selectAllChildren(element);
  selection?.collapseToEnd();
}

/** Replaces the selection with the text, in one undoable step that fires an input event. */
function insertText(element: HTMLElement, text: string): void {
  const rest = window.getSelection()!.getRangeAt(0).cloneRange();
  rest.collapse();
  rest.setEnd(element, element.childNodes.length);
  const lines = text.replace(/\r\n?/g, '\n');
  // An empty last line is only visible if another line break follows it.
  const end = lines.endsWith('\n') && !rest.toString() ? '\n' : '';
  // The command `insertText` makes each line a block: empty ones are read as two lines, and thousands take a minute.
  document.execCommand('insertHTML', false, escapeHtml(lines + end));
}

/** A multiline plain text field that grows with its text. Keeps the caret in place while the user types. */
export function MultilineInput({
  value = '',
  isEditable = true,
  type = 'normal',
  placeholder,
  autoFocus,
  isScrollable = false,
  withPaddingBottom,
  blurOnEnter,
  onChange,
  onEnter,
  testId,
  className,
  ...elementProps
}: MultilineInputProps) {
  const ref = useRef<HTMLDivElement>(null);

  // React must not render the content, because the browser edits it. The texts are compared trimmed: if the parent
  // stores the text trimmed, a typed space would otherwise disappear before the next word.
  useLayoutEffect(() => {
    const element = ref.current!;
    if (readText(element).trim() !== value.trim()) element.textContent = value;
  }, [value]);

  useLayoutEffect(() => {
    const element = ref.current!;
    if (!autoFocus) return;
    element.addEventListener('focus', () => placeCaretAtEnd(element), { once: true });
    element.focus();
  }, [autoFocus]);

  const handleKeyDown = (event: KeyboardEvent<HTMLDivElement>) => {
    elementProps.onKeyDown?.(event);
    if (event.key !== 'Enter' || event.nativeEvent.isComposing) return;
    if (blurOnEnter) {
      event.preventDefault();
      event.currentTarget.blur();
    }
    onEnter?.(readText(event.currentTarget));
  };

  const handlePaste = (event: ClipboardEvent<HTMLDivElement>) => {
    if (!event.clipboardData) {
      console.warn('MultilineInput, invalid paste event data');
      return;
    }
    event.preventDefault();
    const text = event.clipboardData.getData('text/plain');
    // A pasted picture has no text, and must not delete the selection.
    if (text) insertText(event.currentTarget, text);
  };

  return (
    // biome-ignore lint/a11y/useSemanticElements: a text area would not grow with its text.
    <div
      {...elementProps}
      {...testIdProp(inputTI(testId))}
      ref={ref}
      className={clsx(
        styles.input,
        styles[type],
        type === 'normal' && 'orvelui--font_text',
        isScrollable && styles.scrollable,
        withPaddingBottom && styles.padded,
        className,
      )}
      contentEditable={isEditable && 'plaintext-only'}
      suppressContentEditableWarning
      role="textbox"
      aria-multiline={!blurOnEnter}
      aria-readonly={!isEditable}
      aria-label={placeholder}
      data-placeholder={placeholder}
      data-empty={value === '' || undefined}
      tabIndex={isEditable ? 0 : undefined}
      onInput={(event) => onChange?.(readText(event.currentTarget))}
      onKeyDown={handleKeyDown}
      onPaste={handlePaste}
      onBlur={(event) => {
        elementProps.onBlur?.(event);
        event.currentTarget.scrollTop = 0;
      }}
    />
  );
}
