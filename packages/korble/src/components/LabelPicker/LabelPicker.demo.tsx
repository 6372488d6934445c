/*
 * Draws one row of pickers for touch screens and one for desktop ones. The rows hold the same
 * variants: a short and a long text, a limited width, the invalid state and the spinner.
 */
import { Responsive } from '../theming/theming';
import LabelPicker from './LabelPicker';

/**
 * The lengths differ a lot, so that the fitted widths do too. The second text also serves for the
 * `maxWidth` example.
 */
const options = ['Срочно', 'Когда-нибудь в этом году', 'Нет'];

export default function LabelPickerDemo() {
  return (
    <>
      {(['touch', 'desktopS'] as const).map((mode) => (
        <Responsive key={mode} mode={mode}>
          <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8, marginBottom: 16 }}>
            <LabelPicker title="Метка" options={options} defaultValue="Срочно" />
            <LabelPicker title="Метка" options={options} defaultValue="Когда-нибудь в этом году" />
            <LabelPicker
              title="Метка"
              options={options}
              defaultValue={options[1]}
              maxWidth={120}
              overflowEllipsis
            />
            <LabelPicker title="Метка" options={options} defaultValue="Срочно" invalid />
            <LabelPicker title="Метка" options={options} defaultValue="Срочно" progress />
          </div>
        </Responsive>
      ))}
    </>
  );
}
