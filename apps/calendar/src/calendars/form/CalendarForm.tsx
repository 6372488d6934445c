/*
 * Lays out the calendar fields that the create and edit forms share. It holds no field values:
 * they come in as `formState` and go out through the setters, while the parent supplies the footer
 * and chooses the optional sections. What it does keep is the validity of the fields, which it
 * collects as they report it and passes to the parent in summary.
 */
import { type ReactNode, type RefObject, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { AUTO_HIDE_DELAY, CustomScrollbar } from '../../components/formFields/CustomScrollbar';
import { MultilineInputWithCounter } from '../../components/formFields/withSymbolCounter';
import { Reminders } from '../../components/reminders/Reminders';
import {
  DESCRIPTION_MAX_INPUT_LENGTH,
  getFormMaxHeight,
  SYMBOLS_TO_SHOW_COUNTER,
} from '../../helpers/formLimits';
import { CALENDAR_FORM_TEST_IDS } from '../../helpers/testIds/calendarForm';
import type { CalendarFormState } from '../../hooks/calendars/getEditCalendarFormState';
import { useAppConfiguration } from '../../services/appConfiguration';
import { isTouch } from '../../utils/source';
import { testIdProp } from '../../utils/testIds';
import { useUpdateEffect } from '../../utils/useUpdateEffect';
import { AttendeesAccess } from '../sharing/AttendeesAccess';
import { BusyCheckbox } from './BusyCheckbox';
import styles from './CalendarForm.module.css';
import { ColorIconSelect } from './ColorIconSelect';
import { DescriptionWithIcon } from './DescriptionWithIcon';
import { LinkSection } from './LinkSection';
import type { CalendarFormSetters } from './useCalendarFormState';
import type { CalendarFormZorvans } from './useCalendarFormZorvans';

/**
 * A title of 256 characters can still be saved, one of 257 cannot.
 */
const TITLE_MAX_INPUT_LENGTH = 256;

interface CalendarFormProps extends CalendarFormSetters {
  /**
   * Points to the element around all fields and the footer. The parents take it from
   * `useSaveCalendar`, which scrolls to the error message when a save is refused.
   */
  formRef?: RefObject<HTMLDivElement | null>;
  formState: CalendarFormState;
  titleAutoFocus?: boolean;
  /** Called on mount and when the validity changes. `isLengthValid` is false if title or description is too long. */
  onChangeValidState?: (validity: { isValid: boolean; isLengthValid: boolean }) => void;
  enableAttendees?: boolean;
  /**
   * The only section that is on by default. The create form relies on this and does not pass it.
   */
  enableReminders?: boolean;
  /** Shows the link that the calendar is imported from. */
  enableImportLink?: boolean;
  /**
   * Not enough alone: the section also needs a `calDavLink`, just as the import link needs a URL
   * in `sync`.
   */
  enableCalDavLink?: boolean;
  calDavLink?: string;
  zorvans?: CalendarFormZorvans;
  footer: ReactNode;
}

/** The form fields of a new or existing calendar. */
export function CalendarForm({
  formRef,
  formState,
  setTitle,
  setDescription,
  setFreebusyEnabled,
  setColor,
  setReminders,
  setAttendees,
  titleAutoFocus = false,
  onChangeValidState,
  enableAttendees = false,
  enableReminders = true,
  enableImportLink = false,
  enableCalDavLink = false,
  calDavLink,
  zorvans,
  footer,
}: CalendarFormProps) {
  const { title, description, color, reminders, freebusyEnabled, attendees, sync } = formState;
  const { useNativeSelect } = useAppConfiguration();
  // Maps a field's name to its last reported validity. A field that has not reported yet is
  // missing and counts as valid.
  const [validity, setValidity] = useState<Record<string, boolean>>({});
  // Never changes, so it can be handed to `AttendeesAccess` as it is. That component passes its
  // own field names, while the title and the description have theirs added below.
  const reportValidity = useCallback(
    (field: string, isFieldValid: boolean) =>
      // Called on every keystroke, so it must not re-render the form each time.
      setValidity((known) => (known[field] === isFieldValid ? known : { ...known, [field]: isFieldValid })),
    [],
  );
  // One invalid field is enough. If the title and the description are fine and an attendee field
  // reports false, `isValid` is false, but `isLengthValid` stays true and the submit button stays
  // enabled.
  const isValid = !Object.values(validity).includes(false);
  const isLengthValid = validity.title !== false && validity.description !== false;
  // A layout effect, because it must run before the click that may save the form.
  useLayoutEffect(() => onChangeValidState?.({ isValid, isLengthValid }), [isValid, isLengthValid]);

  // An empty element right after the description, used only as a target for scrolling.
  const descriptionEnd = useRef<HTMLDivElement>(null);
  // The text before the latest change, needed to tell typing at the end from other edits.
  const previousDescription = useRef(description);
  useUpdateEffect(() => {
    // Scrolls only if text is added at the end. Other changes in a long text would scroll out of sight.
    const isTextAppended = description.startsWith(previousDescription.current);
    // Going from 'ab' to 'abc' scrolls, going to 'xab' or 'a' does not. With `nearest`, nothing
    // moves if the end is already in view.
    if (isTextAppended) descriptionEnd.current?.scrollIntoView({ block: 'nearest' });
    // Updated even if nothing was scrolled, because the next change must be compared with the text
    // just before it.
    previousDescription.current = description;
  }, [description]);

  // The title and the footer are outside `CustomScrollbar`, so they stay in place while the other
  // fields scroll. The title is trimmed before it is stored, so spaces around it never count as a
  // change.
  return (
    <div ref={formRef} className={styles.form} {...testIdProp(CALENDAR_FORM_TEST_IDS.FORM)}>
      <div className={styles.title}>
        <MultilineInputWithCounter
          type="large"
          className="orvelui--font_title3"
          isScrollable
          spellCheck={false}
          blurOnEnter
          autoFocus={titleAutoFocus}
          placeholder="Придумайте название"
          value={title}
          onChange={(text) => setTitle(text.trim())}
          onClick={zorvans?.clickTitle}
          maxInputValueLength={TITLE_MAX_INPUT_LENGTH}
          restSymbolsForShowCounter={SYMBOLS_TO_SHOW_COUNTER}
          onValidStateChange={(isTitleValid) => reportValidity('title', isTitleValid)}
          symbolCounterClassName={styles.counter}
          testId={CALENDAR_FORM_TEST_IDS.TITLE}
        />
      </div>
      <CustomScrollbar
        noScrollX
        autoHideDelay={isTouch() ? AUTO_HIDE_DELAY : 0}
        style={{ maxHeight: getFormMaxHeight() }}
      >
        <div className={styles.body}>
          <ColorIconSelect
            activeColor={color}
            colorsTitle="Цвет"
            iconsTitle=""
            onColorChanged={(newColor) => {
              // The click is only counted here. `zorvans` is optional, and the colour must be set
              // without it too.
              zorvans?.clickColor();
              setColor(newColor);
            }}
          />
          {enableReminders && (
            <Reminders
              reminders={reminders}
              isEditable
              useNativeSelect={useNativeSelect}
              onChange={setReminders}
              zorvans={zorvans?.reminders}
              addButtonTestId={CALENDAR_FORM_TEST_IDS.REMINDERS.ADD}
              reminderTestId={CALENDAR_FORM_TEST_IDS.REMINDERS.ITEM}
            />
          )}
          <div className={styles.busy}>
            <BusyCheckbox
              label="Отображать занятость"
              description="Показывать мое свободное время в этом календаре другим пользователям"
              value={freebusyEnabled}
              onChange={(isEnabled) => {
                // Counted when the switch is turned either way, and then stored like any other
                // field.
                zorvans?.clickFreeBusy();
                setFreebusyEnabled(isEnabled);
              }}
            />
          </div>
          {enableAttendees && (
            <AttendeesAccess
              attendees={attendees}
              onChange={setAttendees}
              onValidStateChange={reportValidity}
              zorvans={zorvans?.attendees}
            />
          )}
          <DescriptionWithIcon
            title="Описание"
            placeholder="Дополнительно"
            spellCheck={false}
            value={description}
            onChange={setDescription}
            onClick={zorvans?.clickDescription}
            maxInputValueLength={DESCRIPTION_MAX_INPUT_LENGTH}
            restSymbolsForShowCounter={SYMBOLS_TO_SHOW_COUNTER}
            onValidStateChange={(isDescriptionValid) => reportValidity('description', isDescriptionValid)}
            symbolCounterClassName={styles.counter}
            testId={CALENDAR_FORM_TEST_IDS.DESCRIPTION}
          />
          <div ref={descriptionEnd} />
          {enableImportLink && sync?.URL && (
            <LinkSection
              title="Импорт данных"
              description="По этой ссылке импортируются ваши данные календаря из другого сервиса"
              link={sync.URL}
              testId={CALENDAR_FORM_TEST_IDS.LINK_IMPORT}
            />
          )}
          {enableCalDavLink && calDavLink && (
            <LinkSection
              title="Ссылка для CalDAV"
              link={calDavLink}
              isDisabled
              onCopyClick={zorvans?.clickCopyCalDavLink}
            />
          )}
        </div>
      </CustomScrollbar>
      {footer}
    </div>
  );
}
