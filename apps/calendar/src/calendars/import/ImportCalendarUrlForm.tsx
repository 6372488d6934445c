/*
 * Shows the link input, its help text, an error and the buttons, and leaves all decisions to the
 * parent. The typed text isn't kept here: each change goes out through onUrlChange, and onAdd
 * carries no value, so the parent must remember the last text. Enter and the import button both
 * end in onAdd, but only the button has to give the focus back to the input.
 */
import { Link, Text } from '@quillon/korble';
import { type KeyboardEvent, useRef } from 'react';
import { Input } from '../../components/controls/Input';
import { CALENDAR_FORM_TEST_IDS } from '../../helpers/testIds/calendarForm';
import { settings } from '../../settings';
import { testIdProp } from '../../utils/testIds';
import { ImportCalendarFooter } from './ImportCalendarFooter';
import styles from './ImportCalendarUrlForm.module.css';

/**
 * The parts are joined without a separator, so settings.helpUrl has to end with a slash.
 */
const HELP_URL = `${settings.helpUrl}calendar-help/synchronization/import#ical`;

interface ImportCalendarUrlFormProps {
  onAdd: () => void;
  onClose?: () => void;
  onUrlChange: (text: string) => void;
  onInputClick?: () => void;
  onHelpLinkClick?: () => void;
  /**
   * Both undefined and an empty string hide the error block. A text is rendered with the alert
   * role, so that screen readers announce it when it appears.
   */
  errorText?: string;
  errorTestId?: string;
  loading: boolean;
  testId?: string;
}

export function ImportCalendarUrlForm({
  onAdd,
  onClose,
  onUrlChange,
  onInputClick,
  onHelpLinkClick,
  errorText,
  errorTestId,
  loading,
  testId,
}: ImportCalendarUrlFormProps) {
  const inputRef = useRef<HTMLInputElement>(null);
  // There is no form element around the input, so the browser wouldn't submit on Enter by itself.
  const handleKeyDown = (event: KeyboardEvent) => {
    // Other keys return before preventDefault, which would otherwise stop the user from typing.
    if (event.key !== 'Enter') return;
    onAdd();
    event.preventDefault();
  };
  // Clicking the button can move the focus to it, whereas Enter leaves the focus in the input.
  // That is why handleKeyDown calls onAdd directly.
  const handleImport = () => {
    onAdd();
    // Keeps the on-screen keyboard open.
    inputRef.current?.focus();
  };

  return (
    <div className={styles.form} {...testIdProp(testId)}>
      <div className={styles.content}>
        <Text>
          Вставьте ссылку iCal, чтобы добавить события из&nbsp;стороннего календаря. Импортированные события
          можно просматривать, но нельзя редактировать.{' '}
          <Link href={HELP_URL} target="_blank" rel="noreferrer" onClick={onHelpLinkClick}>
            Где взять ссылку iCal?
          </Link>
        </Text>
        <Input
          className={styles.input}
          inputRef={inputRef}
          type="url"
          autoFocus
          autoCapitalize="off"
          autoComplete="off"
          autoCorrect="off"
          spellCheck={false}
          placeholder="Ссылка на календарь"
          onChange={onUrlChange}
          onClick={onInputClick}
          onKeyDown={handleKeyDown}
          testId={testId}
        />
        {errorText && (
          <div role="alert" className={styles.error}>
            <Text mode="small" error text={errorText} testId={errorTestId} />
          </div>
        )}
      </div>
      <ImportCalendarFooter
        importButtonText="Продолжить"
        importLoading={loading}
        onImport={handleImport}
        onCancel={onClose}
        importTestId={CALENDAR_FORM_TEST_IDS.SUBMIT_BUTTON}
      />
    </div>
  );
}
