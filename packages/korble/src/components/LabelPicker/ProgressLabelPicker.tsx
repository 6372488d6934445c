/*
 * Centres a spinner in a box laid over its positioned ancestor. `inputable` wraps it and accepts
 * further props, such as the `borders` that `LabelPicker` passes.
 */
import { inputable } from '../decorators/inputable';
import Progress from '../Progress/Progress';
import type { ClassOverrides } from '../theming/styleTypes';

interface ProgressLabelPickerProps {
  dangerouslyStopAnimation?: boolean;
  /**
   * Has to contain `progress` from the sheet of `LabelPicker`.
   */
  classes: ClassOverrides;
}

/** The spinner that replaces the select of a `LabelPicker`. */
const ProgressLabelPicker = ({ dangerouslyStopAnimation, classes }: ProgressLabelPickerProps) => (
  <div className={classes.progress}>
    <Progress size={12} dangerouslyStopAnimation={dangerouslyStopAnimation} />
  </div>
);

export default inputable(ProgressLabelPicker);
