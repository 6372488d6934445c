/*
 * Shows the date select in a desktop and a touch mode: empty, preset to 29 February 2024, which
 * exists and needs no correction, and with just a day and an error.
 */
import Space from '../helpers/Space';
import { Responsive } from '../theming/theming';
import DateSelect from './DateSelect';

export default function DateSelectDemo() {
  return (
    <>
      {(['desktopS', 'touch'] as const).map((mode) => (
        <Responsive key={mode} mode={mode}>
          <DateSelect maxHeightSelect={200} />
          <Space vertical />
          <DateSelect defaultValue={{ day: 29, month: 2, year: 2024 }} maxHeightSelect={200} />
          <Space vertical />
          <DateSelect defaultValue={{ day: 5 }} error />
          <Space vertical large />
        </Responsive>
      ))}
    </>
  );
}
