/*
 * Renders the form row for the event's calendar, either as a select or as plain text with the
 * calendar's name. The component keeps no choice of its own: the parent passes in the options and
 * the selected one, and gets the uid of a new choice through `onChange`. The props it doesn't read
 * go to the select unchanged, so they have no effect while only the name is shown.
 */
import { fillIcon } from '@quillon/korble';
import { type RefObject, useMemo } from 'react';
import { FixedSelect } from '../../components/controls/FixedSelect';
import { FieldText } from '../../components/formFields/FieldText';
import { FormField } from '../../components/formFields/FormField';
import mark from '../../components/pictures/mark';
import type { CalendarOption } from '../../helpers/calendars';
import { CALENDARS_TEST_IDS } from '../../helpers/testIds/form';
import { testIdProp } from '../../utils/testIds';
import styles from './FormCalendarsSelect.module.css';

const MENU_MAX_HEIGHT = 200;
const MENU_MAX_WIDTH = 320;

interface FormCalendarsSelectProps {
  /** If false, the row only shows the calendar's name. */
  isSelectShown: boolean;
  isLoading: boolean;
  calendarsOptions: readonly CalendarOption[];
  /**
   * If absent, the select has no value, the text row is empty and the icon keeps its own colours.
   */
  selectedCalendarOption?: CalendarOption;
  /** Called with the uid of the chosen calendar. */
  onChange: (uid: string) => void;
  onSelectClick?: () => void;
  handleScrollChange?: (isScrollable: boolean) => void;
  useNativeSelect?: boolean;
  containerRef?: RefObject<HTMLElement | null>;
  isStaticRender?: boolean;
}

/** The row of the event's calendar, with an icon in its colour. */
export function FormCalendarsSelect({
  isSelectShown,
  isLoading,
  calendarsOptions,
  selectedCalendarOption: selected,
  onChange,
  onSelectClick,
  ...selectProps
}: FormCalendarsSelectProps) {
  const color = selected?.color;
  // Memoised by colour, so that a re-render with the same colour passes the same icon instead of
  // filling it again.
  const icon = useMemo(() => (color ? fillIcon(mark, { fill: color }) : mark), [color]);
  return (
    <FormField icon={icon} isLoading={isLoading}>
      {isSelectShown ? (
        <FixedSelect
          {...selectProps}
          aria-label="Календарь"
          value={selected?.value}
          options={calendarsOptions}
          onChange={(uid) => onChange(String(uid))}
          onClick={onSelectClick}
          menuMaxHeight={MENU_MAX_HEIGHT}
          menuMaxWidth={MENU_MAX_WIDTH}
          menuForceTop
          testId={CALENDARS_TEST_IDS.select}
          optionsTestId={CALENDARS_TEST_IDS.options}
        />
      ) : (
        <FieldText className={styles.title} {...testIdProp(CALENDARS_TEST_IDS.select)}>
          {selected?.text}
        </FieldText>
      )}
    </FormField>
  );
}
