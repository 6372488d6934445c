import { Access, CalendarType } from '@quillon/calendar-api';
import { memo, useCallback, useMemo, useState } from 'react';
import { CustomScrollbar } from '../../components/formFields/CustomScrollbar';
import { Phone } from '../../components/formFields/Phone';
import {
  DescriptionWithSymbolCounter,
  LocationIconInputWithSymbolCounter,
} from '../../components/formFields/withSymbolCounter';
import { Reminders } from '../../components/reminders/Reminders';
import { AutoFocusField } from '../../helpers/deepLinks/enums';
import {
  DESCRIPTION_MAX_INPUT_LENGTH,
  LOCATION_MAX_INPUT_LENGTH,
  SYMBOLS_TO_SHOW_COUNTER,
} from '../../helpers/formLimits';
import { FORM_TEST_IDS, REMINDER_TEST_IDS } from '../../helpers/testIds/form';
import { useAppConfiguration } from '../../services/appConfiguration';
import { useAnalyticsActions } from '../analytics/useAnalyticsActions';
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
import type { EventFormProps } from './EventForm';
import styles from './EventForm.module.css';
import type { HideableField } from './hideableFields';
import { useFieldChanges } from './useFieldChanges';
import { useFieldValidity } from './useFieldValidity';

// Every letter draws the form anew. These rows then stay as they are.
const Dates = memo(DateContainer);
const RecurrenceField = memo(Recurrence);
const Location = memo(LocationIconInputWithSymbolCounter);
const PhoneNumber = memo(Phone);
const Description = memo(DescriptionWithSymbolCounter);
const Calendars = memo(FormCalendars);
const RemindersField = memo(Reminders);

type FormBodyProps = Pick<
  EventFormProps,
  'mode' | 'access' | 'status' | 'formRef' | 'hiddenFields' | 'isStaticRender'
>;

/** All rows of the form below its title, and which of them show. */
export function FormBody({
  mode,
  access,
  status,
  formRef,
  hiddenFields = [],
  isStaticRender,
}: FormBodyProps) {
  const form = useEventFormState();
  const { initialFormState: initial, currentFormState: current, autoFocusField } = form;
  const { useNativeSelect } = useAppConfiguration();
  const { zorvans, sendZorvan } = useAnalyticsActions(mode);
  const change = useFieldChanges(form.setCurrentFormState);
  const reportValidity = useFieldValidity(mode);
  const selectedCalendar = useSelectedCalendar(current);
  const promo = useRemindersPushPromo();
  useFormFieldSyncEffects({ ...form, mode, status });

  const [isScrollable, setIsScrollable] = useState(true);
  const enableScroll = useCallback(() => setIsScrollable(true), []);
  const disableScroll = useCallback(() => setIsScrollable(false), []);

  const { from, to, fullDay } = current;
  const dateValues = useMemo(() => ({ from, to, fullDay }), [from, to, fullDay]);
  const remindersZorvans = useMemo(() => ({ clickReminderSelect: zorvans.clickReminders }), [zorvans]);

  const isEditable = access === Access.FULL;
  const isShown = (field: HideableField, initialText?: string | null) =>
    !hiddenFields.includes(field) && (isEditable || Boolean(initialText));

  return (
    <CustomScrollbar noScrollX noScrollY={!isScrollable}>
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
          enableScroll={enableScroll}
          disableScroll={disableScroll}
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
            onValidStateChange={reportValidity.location}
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
        {(isEditable || initial.description) && (
          <Description
            value={current.description}
            isEditable={isEditable}
            placeholder="Добавьте описание"
            onChange={change.description}
            onInputClick={zorvans.clickDescription}
            maxInputValueLength={DESCRIPTION_MAX_INPUT_LENGTH}
            restSymbolsForShowCounter={SYMBOLS_TO_SHOW_COUNTER}
            onValidStateChange={reportValidity.description}
            testId={FORM_TEST_IDS.DESCRIPTION}
            symbolCounterTestId={FORM_TEST_IDS.DESCRIPTION}
            symbolCounterClassName={styles.counter}
          />
        )}
        <Calendars
          formType={mode}
          selectedUid={current.calendar.uid}
          onSelect={change.calendar}
          clickCalendars={zorvans.clickCalendars}
          onScrollChange={setIsScrollable}
          // The page's own select tells nobody when it closes without a choice, and the form would stay still.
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
