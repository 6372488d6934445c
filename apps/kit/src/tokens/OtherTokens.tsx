/*
 * Lists the tokens that `getTokens` puts under `others` as text. A token with "elevation" in its
 * name, in upper or lower case, is also drawn as the shadow of a box.
 */
import type { PreviewProps } from '../previewAddress';
import { getTokens } from './themes';
import styles from './tokens.module.css';

export default function OtherTokens({ appearance }: Pick<PreviewProps, 'appearance'>) {
  return getTokens(appearance).others.map(([name, value]) => (
    <section key={name} className={styles.token}>
      <h2 className={styles.name}>{name}</h2>
      {/elevation/i.test(name) && <div className={styles.raised} style={{ boxShadow: String(value) }} />}
      <p className={styles.value}>{value}</p>
    </section>
  ));
}
