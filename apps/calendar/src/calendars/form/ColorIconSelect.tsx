import { isTouch } from '../../utils/source';
import { ColorSelect } from './ColorSelect';
import { CALENDAR_COLORS } from './calendarColors';
import { Tabs } from './Tabs';

interface ColorIconSelectProps {
  activeColor: string;
  /** The titles of the tabs. A tab without a title is hidden. */
  colorsTitle: string;
  iconsTitle: string;
  onColorChanged: (color: string) => void;
}

/** Lets the user choose the calendar's colour. The tab for icons is empty. */
export function ColorIconSelect({
  activeColor,
  colorsTitle,
  iconsTitle,
  onColorChanged,
}: ColorIconSelectProps) {
  const colors = (
    <ColorSelect
      colors={CALENDAR_COLORS}
      initialActiveColorIndex={Math.max(0, CALENDAR_COLORS.indexOf(activeColor))}
      scrollable={isTouch()}
      colorSize={isTouch() ? 'large' : 'small'}
      onChange={onColorChanged}
    />
  );
  const tabs = [
    { title: colorsTitle, content: colors },
    { title: iconsTitle, content: null },
  ];
  return <Tabs tabs={tabs.filter(({ title }) => title)} />;
}
