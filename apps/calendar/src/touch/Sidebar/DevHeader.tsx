import { buildValues } from '../../utils/buildOptions';
import styles from './DevHeader.module.css';

/** Shows the branch and the version of a development build. */
export const DevHeader = () => (
  <div className={`${styles.header} orvelui--font_caption2`}>
    {buildValues.gitBranch} {buildValues.version}
  </div>
);
