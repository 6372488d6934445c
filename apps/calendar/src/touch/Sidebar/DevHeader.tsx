import { buildValues } from '../../utils/buildOptions';
import styles from './DevHeader.module.css';

/** Names the running build on a development deploy. */
export const DevHeader = () => (
  <div className={`${styles.header} orvelui--font_caption2`}>
    {buildValues.gitBranch} {buildValues.version}
  </div>
);
