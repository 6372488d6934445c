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
  /** Text beyond the greatest height scrolls; otherwise it is cut off. */
  isScrollable?: boolean;
  withPaddingBottom?: boolean;
  /** Enter leaves the field and adds no line. */
  blurOnEnter?: boolean;
  onChange?: (text: string) => void;
  onEnter?: (text: string) => void;
  testId?: string;
}

/** Browsers put a line break of their own behind a last line that is empty. Nobody has typed or sees it. */
// biome-ignore lint/performance/useDomNodeTextContent: inserted lines may be parted by elements, not by characters
const readText = (element: HTMLElement): string => element.innerText.replace(/\n$/, '');

function placeCaretAtEnd(element: HTMLElement): void {
  const selection = window.getSelection();
  selection?.selectAllChildren(element);
  selection?.collapseToEnd();
}

/** Puts the text in place of the selection, in one step that fires an input event and can be undone. */
function insertText(element: HTMLElement, text: string): void {
  const rest = window.getSelection()!.getRangeAt(0).cloneRange();
  rest.collapse();
  rest.setEnd(element, element.childNodes.length);
  const lines = text.replace(/\r\n?/g, '\n');
  // An empty last line shows only with a line break behind it.
  const end = lines.endsWith('\n') && !rest.toString() ? '\n' : '';
  // Inserted as text, each line would become a block: an empty one reads as two lines, and thousands take a minute.
  document.execCommand('insertHTML', false, escapeHtml(lines + end));
}

/** Plain text of any number of lines; the field grows with it. The caret stays while somebody types. */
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

  // The browser edits the element's content, so React must not know it. Owners that store the text trimmed would
  // otherwise take away each blank before its next word.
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
    // A picture brings none, and must not take the selected text away.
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
