/*
 * Renders one label for each mode, with the mode's own name as its text.
 */
import Status from './Status';

const modes = ['default', 'warning', 'process', 'done', 'empty'] as const;

export default function StatusDemo() {
  return modes.map((mode) => (
    <span key={mode}>
      <Status mode={mode} text={mode} />{' '}
    </span>
  ));
}
