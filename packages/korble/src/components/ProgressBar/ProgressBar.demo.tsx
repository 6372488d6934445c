/*
 * Shows the bar empty, partly filled and full, with a half-transparent track.
 */
import ProgressBar from './ProgressBar';

export default function ProgressBarDemo() {
  return (
    <>
      {[0, 40, 100].map((percent) => (
        <div key={percent} style={{ margin: '16px 0' }}>
          <ProgressBar percent={percent} primaryColor="#005FF9" secondaryColor="rgba(128, 128, 128, 0.3)" />
        </div>
      ))}
    </>
  );
}
