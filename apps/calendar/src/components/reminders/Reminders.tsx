/*
 * Renders reminders as rows and keeps the edited list in local state, so edits show at once
 * whether or not the parent passes them back. Each edit becomes an action: the reducer computes
 * the next list, which goes both into state and to `onChange`. A new `reminders` array replaces
 * the local list without calling `onChange`. The user's features decide which types and options
 * are offered and, once known, whether the list has to be filtered.
 */
import type { ReminderRecord, ReminderType } from '@quillon/calendar-api';
import { type OptionData, Text } from '@quillon/korble';
import { useMemo, useState } from 'react';
import { Feature } from '../../common/user/features';
import { defaultReminders } from '../../helpers/reminders/defaultReminders';
import { filterNotify } from '../../helpers/reminders/filterNotify';
import { isReminderPast } from '../../helpers/reminders/isReminderPast';
import { getNewOptions, getTypeOptions, MAX_REMINDERS_COUNT } from '../../helpers/reminders/reminderOptions';
import { useHasFeatures } from '../../user/useHasFeatures';
import { getActions } from '../../utils/getActions';
import { isTouch } from '../../utils/source';
import { useEffectEveryOnce } from '../../utils/useEffectEveryOnce';
import { useLatest } from '../../utils/useLatest';
import { CUSTOM_VALUE } from './customReminder';
import { Reminder } from './Reminder';
import type { SelectSettings } from './ReminderDropdown';
import styles from './Reminders.module.css';
import { RemindersButton } from './RemindersButton';
import { type RemindersAction, remindersActions, remindersReducer } from './remindersReducer';

/**
 * Callbacks that only report clicks; they can't change or stop an edit. The whole object also goes
 * down to each row as `reminderZorvans`.
 */
interface RemindersZorvans {
  clickReminderAdd?: () => void;
  clickReminderChange?: (interval: number, type: ReminderType) => void;
  clickReminderDelete?: () => void;
  clickReminderSelect?: () => void;
  clickCustomReminder?: () => void;
}

interface RemindersProps extends SelectSettings {
  /**
   * The starting list. Later edits live in local state until an array with another identity
   * arrives.
   */
  reminders?: ReminderRecord[];
  isEditable?: boolean;
  /** The event's start. If given, reminders that have already been sent are marked. */
  eventTime?: Date;
  /** Called when the list is changed here, but not when `reminders` changes. */
  onChange?: (reminders: ReminderRecord[]) => void;
  zorvans?: RemindersZorvans;
  /**
   * A prefix: `row` with an interval of 600 gives `row-600-` followed by the type, so a row's id
   * changes when it is edited.
   */
  reminderTestId?: string;
  addButtonTestId?: string;
  /** Whether to show a dot that promotes the reminder's channel. `getTooltipText` returns the hint beside it. */
  needShowPulsar?: (reminder: ReminderRecord) => boolean;
  /**
   * Used only if the user has the promo feature; otherwise the row gets an empty tooltip text.
   */
  getTooltipText?: (reminder: ReminderRecord) => string;
  onShowPulsar?: (reminder: ReminderRecord) => void;
  onShowTooltip?: (reminder: ReminderRecord) => void;
}

/** A constant, because a `reminders` array with a new identity resets the list. */
const REMINDERS_STUB: ReminderRecord[] = [];

const SEPARATOR: OptionData = { hr: true };
const CUSTOM_OPTION: OptionData = { text: 'другое...', value: CUSTOM_VALUE };

/** The reminders of an event or a calendar, as a read-only or editable list. */
export function Reminders({
  reminders = REMINDERS_STUB,
  isEditable = false,
  eventTime,
  onChange,
  zorvans = {},
  reminderTestId,
  addButtonTestId,
  needShowPulsar,
  getTooltipText,
  onShowPulsar,
  onShowTooltip,
  ...selectSettings
}: RemindersProps) {
  // The results are read by position below, so the order here must match the destructuring. The
  // last entry is one of two features, depending on the device.
  const { features, featuresLoaded, featuresError } = useHasFeatures([
    Feature.KONVO_REMINDERS,
    Feature.SMS_REMINDERS,
    Feature.PUSH_REMINDERS,
    Feature.NOTIFY_REMINDERS,
    Feature.REMINDERS_PUSH_PROMO,
    isTouch() ? Feature.CUSTOM_REMINDERS_TOUCH : Feature.CUSTOM_REMINDERS,
  ]);
  const [showKonvo = false, showSMS = false, showPush = false, showNotify = false, hasPromo, hasCustomTime] =
    features;

  const [list, setList] = useState(reminders);
  const [previousReminders, setPreviousReminders] = useState(reminders);
  // Resets during render rather than in an effect, so rows of the old list are never painted with
  // the new props. Only identity is compared: an equal but newly built array also discards local
  // edits.
  if (previousReminders !== reminders) {
    setPreviousReminders(reminders);
    setList(reminders);
  }
  // Lets `actions`, created once, read the current list and callback instead of those of the first
  // render.
  const latest = useLatest({ list, onChange });
  const actions = useMemo(() => {
    const dispatch = (action: RemindersAction) => {
      // Computed outside the state setter, so that state and `onChange` receive the same array.
      const next = remindersReducer(latest.current.list, action);
      setList(next);
      latest.current.onChange?.(next);
    };
    return getActions(dispatch, remindersActions);
  }, []);

  // Waits for the user's features, because reminders must not be removed while these are unknown.
  useEffectEveryOnce(() => {
    const shown = filterNotify(list, showNotify);
    // Goes through the same dispatch as a user's edit, so the parent hears of the removal. The
    // length check avoids an `onChange` call when nothing was filtered out.
    if (shown.length < list.length) actions.setReminders(shown);
  }, [featuresLoaded, !featuresError]);

  // Depends on the `reminders` prop, not on `list`, so local edits alone don't rebuild the
  // options.
  const intervalOptions = useMemo(() => {
    const options: OptionData[] = getNewOptions(reminders);
    if (!hasCustomTime) return options;
    return isTouch() ? [...options, CUSTOM_OPTION] : [...options, SEPARATOR, CUSTOM_OPTION];
  }, [reminders, hasCustomTime]);
  const typeOptions = useMemo(
    () => getTypeOptions({ showKonvo, showSMS, showPush, showNotify }),
    [showKonvo, showSMS, showPush, showNotify],
  );

  // Doesn't check the maximum itself: the limit holds because the button disappears once the list
  // reaches it.
  const add = () => {
    zorvans.clickReminderAdd?.();
    // The new row repeats the last one, so a list ending in 600 seconds gets a second row of 600.
    // An empty list starts with the first default, which must exist.
    const { interval, type } = list.at(-1) ?? defaultReminders[0]!;
    actions.addReminder({ interval, type });
  };

  // Equal reminders are allowed, so rows are keyed by index. After row 0 is deleted, the former
  // row 1 takes over its key and any state kept under it.
  const renderRow = ({ interval, type }: ReminderRecord, index: number) => {
    const reminder = { interval, type };
    return (
      <Reminder
        key={index}
        {...selectSettings}
        {...reminder}
        intervalOptions={intervalOptions}
        typeOptions={typeOptions}
        withType
        isEditable={isEditable}
        isPast={eventTime && isReminderPast(reminder, eventTime)}
        withPulsar={hasPromo && needShowPulsar?.(reminder)}
        tooltipText={hasPromo ? getTooltipText?.(reminder) : ''}
        onShowPulsar={() => onShowPulsar?.(reminder)}
        onShowTooltip={() => onShowTooltip?.(reminder)}
        onSelectClick={zorvans.clickReminderSelect}
        reminderZorvans={zorvans}
        onChange={(newInterval, newType) => {
          zorvans.clickReminderChange?.(newInterval, newType);
          // Replaces the whole reminder, so both interval and type are passed even if just one of
          // them changed.
          actions.changeReminder({ index, reminder: { interval: newInterval, type: newType } });
        }}
        onDelete={() => {
          zorvans.clickReminderDelete?.();
          actions.deleteReminder(index);
        }}
        testId={reminderTestId && `${reminderTestId}-${interval}-${type}`}
      />
    );
  };

  return (
    <div>
      <div className={styles.title}>
        <Text mode="h5">Уведомления</Text>
      </div>
      {list.map(renderRow)}
      {isEditable && list.length < MAX_REMINDERS_COUNT && (
        <RemindersButton testId={addButtonTestId} onClick={add} />
      )}
    </div>
  );
}
