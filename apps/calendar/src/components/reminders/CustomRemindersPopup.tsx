/*
 * Lets the user edit a reminder time as a count and a unit, while the caller deals only in
 * seconds. The interval is split into local state when the popup opens, and `save` joins the parts
 * again, passes them to `setInterval` and hides the popup. Closing or cancelling skips
 * `setInterval`, so the edits are dropped.
 */
import { Button, Panel, Text } from '@quillon/korble';
import { useState } from 'react';
import { usePopup } from '../../hooks/popup/usePopup';
import { isTouch } from '../../utils/source';
import { NumberInput } from '../controls/NumberInput';
import { TypedFixedSelect } from '../controls/TypedFixedSelect';
import styles from './CustomRemindersPopup.module.css';
import { getUnitOptions, toCustomInterval, toSeconds } from './customReminder';

const MAX_COUNT = 999;
const MENU_MIN_WIDTH = 172;

interface CustomRemindersPopupProps {
  /** In seconds, like the interval passed to `setInterval`. */
  initInterval: number;
  /**
   * Inside the component, this prop hides the global timer function of the same name.
   */
  setInterval?: (interval: number) => void;
}

/** A popup for setting a reminder time that isn't in the list of options. */
export function CustomRemindersPopup({ initInterval, setInterval }: CustomRemindersPopupProps) {
  const { hidePopup } = usePopup();
  // Split only once, on mounting, so a later `initInterval` can't overwrite the user's input. For
  // example, 900 seconds become 15 minutes.
  const [initial] = useState(() => toCustomInterval(initInterval));
  // Null while the input is empty, which disables saving. Zero is a valid count, so compare with
  // null and don't test for a falsy value.
  const [count, setCount] = useState<number | null>(initial.count);
  const [unit, setUnit] = useState(initial.unit);
  const isOnTouch = isTouch();

  const save = () => {
    if (count === null) return;
    // The caller gets seconds again: 2 hours become 7200.
    setInterval?.(toSeconds({ count, unit }));
    hidePopup();
  };

  return (
    <div className={isOnTouch ? styles.touch : styles.popup}>
      <Panel
        closable
        onClose={hidePopup}
        mobileCross={isOnTouch}
        size="infinity"
        borderColor="transparent"
        testId="custom-reminders-popup"
        header={<Text mode={isOnTouch ? 'h1' : 'h3'}>Время напоминания</Text>}
        controls={
          <div className={styles.footer}>
            <Button primary testId="submit" disabled={count === null} onClick={save}>
              Сохранить
            </Button>
            {!isOnTouch && (
              <Button testId="cancel" onClick={hidePopup}>
                Отмена
              </Button>
            )}
          </div>
        }
      >
        <div className={`${styles.fields} orvelui--font_text`}>
          за
          <NumberInput
            aria-label="За сколько"
            initialValue={count}
            min={0}
            max={MAX_COUNT}
            onChange={setCount}
            invalid={count === null}
            testId="interval-time-input"
          />
          <TypedFixedSelect
            aria-label="Единица времени"
            options={getUnitOptions(count ?? 0)}
            value={unit}
            onChange={(option) => setUnit(option.value)}
            useNativeSelect={isOnTouch}
            isStaticRender
            menuForceTop
            menuMinWidth={MENU_MIN_WIDTH}
            testId="interval-units-select"
            containerTestId="interval-units-select"
          />
        </div>
      </Panel>
    </div>
  );
}
