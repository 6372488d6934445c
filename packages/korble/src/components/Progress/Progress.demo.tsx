/*
 * Shows the spinner's colours, a smaller size and the stopped state, with `accent` on a blue
 * background.
 */
import Progress from './Progress';

export default function ProgressDemo() {
  return (
    <>
      <Progress /> <Progress primary /> <Progress secondary size={16} /> <Progress dangerouslyStopAnimation />{' '}
      <span style={{ display: 'inline-block', padding: 8, background: '#005FF9' }}>
        <Progress accent />
      </span>
    </>
  );
}
