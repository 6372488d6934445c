/*
 * Shows one reminder as a form row, with selects if it is editable and as plain text if not. The
 * row holds no state: each change reports the interval and the type together through `onChange`,
 * and the new values come back as props. The option for a custom time opens a popup instead, whose
 * result takes the same way through `changeInterval`.
 */
import type { ReminderRecord, ReminderType } from '@quillon/calendar-api';
import { Icon, type OptionData, Text, Tooltip } from '@quillon/korble';
import close from '@tessaly/icons/actions/outline/small/close';
import tip from '@tessaly/icons/navigation/outline/small/tip';
import done from '@tessaly/icons/src/quillon/status/done_outline';
import clsx from 'clsx';
import { useEffect } from 'react';
import { typeIcons } from '../../helpers/reminders/typeIcons';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { testIdProp } from '../../utils/testIds';
import { FormField } from '../formFields/FormField';
import { CUSTOM_VALUE } from './customReminder';
import styles from './Reminder.module.css';
import { ReminderDropdown, type SelectSettings } from './ReminderDropdown';

interface ReminderProps extends ReminderRecord, SelectSettings {
  /**
   * The option values are seconds written as strings, such as "900", plus `CUSTOM_VALUE` where a
   * custom time is offered.
   */
  intervalOptions: readonly OptionData[];
  typeOptions: readonly OptionData[];
  onChange: (interval: number, type: ReminderType) => void;
  onDelete: () => void;
  /** Whether the row shows the channel. If not, it shows `forText` before the time. */
  withType?: boolean;
  /**
   * Ignored when `withType` is set, because the channel then stands before the time.
   */
  forText?: string;
  isEditable?: boolean;
  /** The reminder has been sent. */
  isPast?: boolean;
  withPulsar?: boolean;
  /**
   * Has an effect only together with `withType`.
   */
  tooltipText?: string;
  onShowPulsar?: () => void;
  onShowTooltip?: () => void;
  onSelectClick?: () => void;
  reminderZorvans?: { clickCustomReminder?: () => void };
  testId?: string;
}

/**
 * Undefined if no option has this value. A read-only row then leaves that text empty.
 */
const findText = (options: readonly OptionData[], value: string): string | undefined =>
  options.find((option) => option.value === value)?.text;

/** A reminder: its channel, and how long before the event it is sent. */
export function Reminder({
  interval,
  type,
  intervalOptions,
  typeOptions,
  onChange,
  onDelete,
  withType,
  forText,
  isEditable,
  isPast = false,
  withPulsar,
  tooltipText,
  onShowPulsar,
  onShowTooltip,
  onSelectClick,
  reminderZorvans,
  testId,
  ...selectSettings
}: ReminderProps) {
  const { showPopup } = usePopup();
  // Without a dependency list, this runs after each render and not just the first, so
  // `onShowPulsar` must cope with repeated calls.
  useEffect(() => {
    if (withPulsar) onShowPulsar?.();
  });

  // Called by the select with a string such as "900", and by the popup with a number of seconds.
  // `String` and `parseInt` turn both into a number.
  const changeInterval = (value: string | number) => {
    if (value !== CUSTOM_VALUE) {
      onChange(Number.parseInt(String(value), 10), type);
      return;
    }
    reminderZorvans?.clickCustomReminder?.();
    // Nothing is reported to `onChange` yet, so the interval stays as it is if the user closes the
    // popup. On saving, the popup calls this same function with a number, which takes the branch
    // above. That call still uses the `type` and `onChange` of the render in which the popup was
    // opened.
    showPopup({
      type: PopupTypes.CUSTOM_REMINDERS_POPUP,
      data: { initInterval: interval, setInterval: changeInterval },
    });
  };

  const hasTooltip = Boolean(withType && tooltipText);
  // `selectSettings` holds whatever wasn't destructured above. A new prop for the row must be
  // destructured, too, or both selects would receive it.
  const selectProps = { ...selectSettings, onClick: onSelectClick };
  const leadingText = withType ? '' : forText;
  // Once the reminder has been sent, this icon and its tooltip replace the icon of the channel.
  const icon = isPast ? (
    <Tooltip placement="topLeft" overlay={<Text>Уведомление отправлено</Text>}>
      <Icon icon={done} sizeX={4} />
    </Tooltip>
  ) : (
    // A newer server may have channels that this version doesn't know.
    <Icon icon={typeIcons[type] ?? typeIcons.notify} sizeX={4} />
  );

  // The delete button and the selects depend on `isEditable`, but the tooltip doesn't, so a
  // read-only row can show it as well.
  return (
    <FormField {...testIdProp(testId)} component={icon} hasPulsar={withPulsar}>
      <div className={styles.row}>
        <div
          className={clsx(
            styles.content,
            withType && styles.parts,
            hasTooltip && styles.tipShown,
            !isEditable && styles.reading,
          )}
        >
          {isEditable ? (
            <>
              {withType && (
                <ReminderDropdown
                  {...selectProps}
                  aria-label="Способ напоминания"
                  value={type}
                  options={typeOptions}
                  onChange={(value) => onChange(interval, value as ReminderType)}
                />
              )}
              <ReminderDropdown
                {...selectProps}
                aria-label="Время напоминания"
                text={leadingText}
                value={String(interval)}
                options={intervalOptions}
                onChange={changeInterval}
              />
            </>
          ) : (
            <>
              {withType && <Text>{findText(typeOptions, type)}</Text>}
              <Text>
                {leadingText && `${leadingText} `}
                {findText(intervalOptions, String(interval))}
              </Text>
            </>
          )}
        </div>
        {isEditable && (
          <button type="button" className={styles.box} aria-label="Удалить напоминание" onClick={onDelete}>
            <Icon icon={close} />
          </button>
        )}
        {hasTooltip && (
          <Tooltip placement="topRight" overlay={<Text mode="small">{tooltipText}</Text>}>
            <div className={styles.box} onMouseEnter={onShowTooltip}>
              <Icon icon={tip} />
            </div>
          </Tooltip>
        )}
      </div>
    </FormField>
  );
}
