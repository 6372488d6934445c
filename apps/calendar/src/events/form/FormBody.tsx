/*
 * Lays out the rows below the title and connects each to the shared form state. Values come from
 * the current state and changes go back through `change`, while the initial state helps to decide
 * which rows are shown. Effects that tie fields together run here, above the rows, so they work
 * even when a row is hidden. Access decides twice: full access is needed to edit the event's
 * content, but the calendar and reminders are editable for anything except read access.
 */
import { Access, CalendarType } from '@quillon/calendar-api';
import { memo, Suspense, useCallback, useMemo } from 'react';
import { Feature } from '../../common/user/features';
import { CustomScrollbar } from '../../components/formFields/CustomScrollbar';
import { FormField } from '../../components/formFields/FormField';
import { Phone } from '../../components/formFields/Phone';
import {
  DescriptionWithSymbolCounter,
  LocationIconInputWithSymbolCounter,
} from '../../components/formFields/withSymbolCounter';
import { lazyComponent } from '../../components/lazyComponent';
import { Reminders } from '../../components/reminders/Reminders';
import { AutoFocusField } from '../../helpers/deepLinks/enums';
import { isMailEvent } from '../../helpers/events/isMailEvent';
import {
  DESCRIPTION_MAX_INPUT_LENGTH,
  LOCATION_MAX_INPUT_LENGTH,
  SYMBOLS_TO_SHOW_COUNTER,
} from '../../helpers/formLimits';
import { FORM_TEST_IDS, REMINDER_TEST_IDS } from '../../helpers/testIds/form';
import { useAppConfiguration } from '../../services/appConfiguration';
import { useHasFeatures } from '../../user/useHasFeatures';
import { useUser } from '../../user/useUser';
import { isUrl, validateUrl } from '../../utils/validateText';
import { useAnalyticsActions } from '../analytics/useAnalyticsActions';
import { Attendees } from '../attendees/Attendees';
import { CallField } from '../call/CallField';
import { useHasCalls } from '../call/useHasCalls';
import { DateContainer } from '../dates/DateContainer';
import { FormCalendars } from '../fields/FormCalendars';
import { Recurrence } from '../fields/Recurrence';
import { useFormFieldSyncEffects } from '../fields/useFormFieldSyncEffects';
import {
  getReminderTooltipText,
  needShowReminderPulsar,
  useRemindersPushPromo,
} from '../fields/useRemindersPushPromo';
import { useSelectedCalendar } from '../fields/useSelectedCalendar';
import { useEventFormState } from '../state/EventFormStateProvider';
import { EventFormErrors } from '../state/enums';
import styles from './EventForm.module.css';
import type { EventFormProps } from './EventFormProps';
import { getHiddenFields, type HideableField } from './hideableFields';
import { useFieldChanges } from './useFieldChanges';
import { useFieldValidity } from './useFieldValidity';
import { useFormLock } from './useFormLock';

// Memoised, because the form re-renders on every keystroke.
const Dates = memo(DateContainer);
/**
 * Memoised rows skip a render only if all their props keep their identity. An inline function or
 * object passed to one of them would make it render on each keystroke again.
 */
const RecurrenceField = memo(Recurrence);
const Location = memo(LocationIconInputWithSymbolCounter);
const PhoneNumber = memo(Phone);
const Description = memo(DescriptionWithSymbolCounter);
const Calendars = memo(FormCalendars);
const RemindersField = memo(Reminders);

/** Loaded lazily, because these components include the icons of all file types. */
const Letter = lazyComponent(async () => ({ default: (await import('../letter/Letter')).Letter }));
/**
 * Has its own `Suspense` below, so the other rows stay visible while the code loads.
 */
const Attaches = lazyComponent(async () => ({ default: (await import('../attaches/Attaches')).Attaches }));

/**
 * `EventForm` spreads its remaining props into the body, so a prop that the body starts to read
 * has to be added to this list as well.
 */
type FormBodyProps = Pick<
  EventFormProps,
  | 'mode'
  | 'access'
  | 'status'
  | 'formRef'
  | 'hiddenFields'
  | 'isExistSendAll'
  | 'eventUri'
  | 'isStaticRender'
  | 'onOpenMessage'
  | 'onOpenAttach'
>;

/** The form's rows below the title. Rows that aren't needed are hidden. */
export function FormBody({
  mode,
  access,
  status,
  formRef,
  hiddenFields: fieldsToHide = [],
  isExistSendAll = true,
  eventUri,
  isStaticRender,
  onOpenMessage,
  onOpenAttach,
}: FormBodyProps) {
  // `current` holds the values being edited. `initial` tells whether a read-only location, call or
  // description has anything to show, and supplies the phone number, which has no change handler
  // here.
  const form = useEventFormState();
  const { initialFormState: initial, currentFormState: current, autoFocusField } = form;
  const { useNativeSelect } = useAppConfiguration();
  const { zorvans, attendeesZorvans, sendZorvan } = useAnalyticsActions(mode);
  const { user } = useUser();
  const change = useFieldChanges(form.setCurrentFormState);
  // Used by the attendees, location, call and description rows to report whether their values are
  // valid.
  const validityHandlers = useFieldValidity(mode);
  // Undefined until the list of calendars is loaded. Until then the reminders row is missing and
  // the attendees get no calendar owner.
  const selectedCalendar = useSelectedCalendar(current);
  // Called even if the reminders row isn't shown, because hooks can't be conditional. A showing is
  // only counted when that row calls `onShow`. When the promotion is over, the row gets neither
  // the pulsar check nor the tooltip text.
  const promo = useRemindersPushPromo();
  const lock = useFormLock();
  // Rows with menus call this to say whether the body may scroll. False turns off vertical
  // scrolling in the scrollbar around the rows.
  const { setIsScrollable } = lock;
  // Gets the whole form, because the reminders effect writes to both the current and the initial
  // state and reports when the reminders are loaded. It must stay outside the reminders row, which
  // disappears for calendars that aren't personal.
  useFormFieldSyncEffects({ ...form, mode, status });

  const { from, to, fullDay } = current;
  // Depends on the three fields and not on `current`, so typing a title keeps the same object and
  // the dates don't render again. The attendees get the same object as the event's interval.
  const dateValues = useMemo(() => ({ from, to, fullDay }), [from, to, fullDay]);
  // Renames two analytics handlers to what the reminders row expects. Memoised, because a new
  // object on each render would defeat the row's `memo`.
  const remindersZorvans = useMemo(
    () => ({
      clickReminderSelect: zorvans.clickReminders,
      clickCustomReminder: zorvans.clickCustomReminder,
    }),
    [zorvans],
  );

  // The call row has no validity callback like the location's, so the link is checked here on
  // every change. The error itself is passed to the row only once `isShowErrors` is set, which a
  // failed submit does.
  const changeCall = useCallback(
    (call: string) => {
      change.call(call);
      validityHandlers.call(validateUrl(call));
    },
    [change, validityHandlers],
  );
  // A call link that was prefilled by a deep link is saved with the event, so the user must be able to remove it.
  const hasCallField = useHasCalls() || (mode === 'create' && Boolean(current.call));
  // The row of attached files is left out unless this is truthy, even if the event has such files.
  const [hasAttaches] = useHasFeatures([Feature.ATTACHES]).features;

  // An access level that is neither full nor read can change the calendar and reminders, but sees
  // the description and location as read-only.
  const isEditable = access === Access.FULL;
  // Based on `initial`, so typing in a field doesn't change which fields are hidden.
  const hiddenFields = getHiddenFields(fieldsToHide, initial);
  // Hiding wins over everything else. After that, an editable row is shown even when empty, and a
  // read-only one needs initial text: a location of null gives false, 'Room 5' gives true.
  const isShown = (field: HideableField, initialText?: string | null) =>
    !hiddenFields.includes(field) && (isEditable || Boolean(initialText));

  // Some rows have conditions of their own. A read-only event shows its repetition only if it
  // repeats, and its call only if the initial value is a URL. Events from mail have neither
  // attendees nor attached files here. The letter needs a message or attachments and at least one
  // handler to open them. Attached files are shown to readers only if there are some, and
  // reminders only for a personal calendar.
  return (
    <CustomScrollbar noScrollX noScrollY={!lock.isScrollable}>
      <div className={styles.body}>
        <Dates
          mode={mode}
          access={access}
          initialValues={initial}
          dateValues={dateValues}
          setDateValues={change.merge}
          autoFocusField={autoFocusField}
          containerRef={formRef}
          handleScrollChange={setIsScrollable}
          enableScroll={lock.enableScroll}
          disableScroll={lock.disableScroll}
          sendZorvan={sendZorvan}
        />
        {(isEditable || current.recurrence.freq !== 'never') && (
          <RecurrenceField
            mode={mode}
            recurrence={current.recurrence}
            from={from}
            isEditable={isEditable}
            autoFocus={autoFocusField === AutoFocusField.recurrence}
            onChange={change.recurrence}
            onOptionClick={zorvans.clickRecurrence}
            onScrollChange={setIsScrollable}
            useNativeSelect={useNativeSelect}
            containerRef={formRef}
            isStaticRender={isStaticRender}
          />
        )}
        {!isMailEvent(current.eventSource) && !hiddenFields.includes('attendees') && (
          <Attendees
            mode={mode}
            access={access}
            initialValue={initial.attendees}
            initialAttendeesCount={initial.attendeesCount}
            organizer={current.organizer}
            status={status}
            onChange={change.attendees}
            userEmail={user.email}
            userWorkingDays={user.workingDays}
            userWorkingTime={user.workingTime}
            calendarOwner={selectedCalendar?.owner}
            eventInterval={dateValues}
            currentEventUid={current.uid}
            onApplyTimeSuggest={change.slot}
            isExistSendAll={isExistSendAll}
            formTitle={isExistSendAll ? current.title : undefined}
            zorvans={attendeesZorvans}
            onOpen={lock.handlePickerOpen}
            onClose={lock.handlePickerClose}
            onValidStateChange={validityHandlers.attendees}
          />
        )}
        {isShown('location', initial.location.description) && (
          <Location
            value={current.location.description}
            geo={current.location.geo}
            isEditable={isEditable}
            onChange={change.location}
            onInputClick={zorvans.clickLocation}
            onClickGeo={zorvans.clickLocationGeo}
            onRenderGeo={zorvans.renderLocationGeo}
            maxInputValueLength={LOCATION_MAX_INPUT_LENGTH}
            restSymbolsForShowCounter={SYMBOLS_TO_SHOW_COUNTER}
            onValidStateChange={validityHandlers.location}
            testId={FORM_TEST_IDS.LOCATION}
            symbolCounterTestId={FORM_TEST_IDS.LOCATION}
            symbolCounterClassName={styles.counter}
          />
        )}
        {initial.phone && (
          <PhoneNumber
            phone={initial.phone}
            onLinkClick={zorvans.clickPhone}
            onRender={zorvans.renderPhone}
          />
        )}
        {hasCallField && isShown('call', isUrl(initial.call) ? initial.call : '') && (
          <CallField
            call={current.call}
            callStage={current.callStage}
            isEditable={isEditable}
            onChange={changeCall}
            setCallStage={change.callStage}
            validationError={form.isShowErrors && form.errors[EventFormErrors.CALL_URL]}
            useNativeSelect={useNativeSelect}
            containerRef={formRef}
            zorvans={zorvans}
          />
        )}
        {(isEditable || initial.description) && (
          <Description
            value={current.description}
            isEditable={isEditable}
            placeholder="Добавьте описание"
            onChange={change.description}
            onInputClick={zorvans.clickDescription}
            maxInputValueLength={DESCRIPTION_MAX_INPUT_LENGTH}
            restSymbolsForShowCounter={SYMBOLS_TO_SHOW_COUNTER}
            onValidStateChange={validityHandlers.description}
            testId={FORM_TEST_IDS.DESCRIPTION}
            symbolCounterTestId={FORM_TEST_IDS.DESCRIPTION}
            symbolCounterClassName={styles.counter}
          />
        )}
        {(current.message || Boolean(current.attaches?.length)) && (onOpenMessage || onOpenAttach) && (
          <Suspense>
            <Letter
              message={current.message}
              attaches={current.attaches}
              zorvans={zorvans}
              onOpenMessage={onOpenMessage}
              onOpenAttach={onOpenAttach}
            />
          </Suspense>
        )}
        {hasAttaches &&
          !isMailEvent(current.eventSource) &&
          (isEditable || current.cloudAttaches.length > 0) && (
            <Suspense fallback={<FormField isLoading />}>
              <Attaches
                access={access}
                eventUri={eventUri}
                attaches={current.cloudAttaches}
                savedAttaches={initial.cloudAttaches}
                onChanged={change.cloudAttaches}
                onUnattachedChanged={form.setHasUnattachedFiles}
                containerRef={formRef}
              />
            </Suspense>
          )}
        <Calendars
          formType={mode}
          isEditable={access !== Access.READ}
          selectedUid={current.calendar.uid}
          onSelect={change.calendar}
          clickCalendars={zorvans.clickCalendars}
          onScrollChange={setIsScrollable}
          useNativeSelect={useNativeSelect}
          containerRef={formRef}
          isStaticRender={isStaticRender}
        />
        {selectedCalendar?.type === CalendarType.PERSONAL && (
          <RemindersField
            reminders={current.reminders}
            isEditable={access !== Access.READ}
            eventTime={from}
            onChange={change.reminders}
            handleScrollChange={setIsScrollable}
            useNativeSelect={useNativeSelect}
            containerRef={formRef}
            isStaticRender={isStaticRender}
            zorvans={remindersZorvans}
            addButtonTestId={REMINDER_TEST_IDS.button}
            reminderTestId="reminder"
            needShowPulsar={promo.needShow ? needShowReminderPulsar : undefined}
            getTooltipText={promo.needShow ? getReminderTooltipText : undefined}
            onShowPulsar={promo.onShow}
            onShowTooltip={promo.onTargetComplete}
          />
        )}
      </div>
    </CustomScrollbar>
  );
}
