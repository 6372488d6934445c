import { Access, type DateRange } from '@quillon/calendar-api';
import { memo } from 'react';
import { AttendeesSelectWithIcon } from '../../components/AttendeesSelect/AttendeesSelectWithIcon';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { useAppConfiguration } from '../../services/appConfiguration';
import { FreeTimeSelect } from './FreeTimeSelect';
import { type AttendeesFieldOptions, useAttendeesField } from './useAttendeesField';
import { useSendAllUrl } from './useSendAllUrl';

const CHIPS_SHOW_LIMIT = 3;
const CHIPS_SHOW_LIMIT_FREE_BUSY_MODE = 9999;

export interface AttendeesFieldProps extends AttendeesFieldOptions {
  /** Called when the user selects a free slot. */
  onApplyTimeSuggest: (slot: DateRange) => void;
  /** Whether to show a link for writing an e-mail to all attendees. */
  isExistSendAll?: boolean;
  /** Subject of the e-mail to all attendees. Omit it if unused, to avoid re-renders when the title changes. */
  formTitle?: string;
  /** Whether opening the list loads the remaining attendees. */
  enableFetchMoreAttendees: boolean;
  fetchMoreAttendees: () => void;
  /** Called with false if the user leaves the picker with text in it, otherwise with true. */
  onValidStateChange?: (isValid: boolean) => void;
}

/** The attendee picker. If somebody is busy, slots in which everybody is free are shown below it. */
export const AttendeesField = memo(function AttendeesField({
  onApplyTimeSuggest,
  isExistSendAll,
  formTitle = '',
  enableFetchMoreAttendees,
  fetchMoreAttendees,
  onValidStateChange,
  ...options
}: AttendeesFieldProps) {
  const { access, userEmail } = options;
  const { state, handlers, isSchedulerVisible, freeIntervals } = useAttendeesField(options);
  const { organizer, selected } = state;
  const { isWindows, ecosystemHostnames } = useAppConfiguration();
  const sendAllUrl = useSendAllUrl({
    attendees: selected,
    organizer,
    subject: formTitle,
    emailHost: ecosystemHostnames.EMAIL_HOST,
    userEmail,
  });

  return (
    <>
      <AttendeesSelectWithIcon
        {...handlers}
        initPlaceholder="Выберите участников"
        initialDropdownIndex={0}
        value={state.inputValue}
        organizer={organizer}
        selected={selected}
        options={state.searched.filtered}
        attendeesCount={state.attendeesCount}
        customScroll={isWindows}
        userEmail={userEmail}
        allowAdd={access !== Access.READ}
        allowDelete={access === Access.FULL}
        sendAllUrl={isExistSendAll ? sendAllUrl : undefined}
        chipsShowLimit={isSchedulerVisible ? CHIPS_SHOW_LIMIT_FREE_BUSY_MODE : CHIPS_SHOW_LIMIT}
        autoFocus={isSchedulerVisible}
        showVisibilityButtons={isSchedulerVisible}
        enableFetchMoreAttendees={enableFetchMoreAttendees}
        fetchMoreAttendees={fetchMoreAttendees}
        onValidStateChange={onValidStateChange}
        attendeesLoadingStatus={options.attendeesLoadingStatus}
        loadErrorTestId="attendees-load-error"
        chipsContainerTestId="attendees-container"
        testId={FORM_TEST_IDS.ATTENDEES}
        inputTestId={FORM_TEST_IDS.ATTENDEES_INPUT}
        hintTextTestId={FORM_TEST_IDS.ATTENDEES_HINT}
        inviteTextTestId={FORM_TEST_IDS.ATTENDEES_INVITE}
        chipTestId={FORM_TEST_IDS.ATTENDEES_CHIP}
        chipDeleteTestId={FORM_TEST_IDS.ATTENDEES_CHIP_DELETE}
      />
      {state.isSuggestsShown && access === Access.FULL && (
        <FreeTimeSelect
          busyCount={state.visibleBusyCount}
          freeIntervals={freeIntervals}
          onSelect={onApplyTimeSuggest}
        />
      )}
    </>
  );
});
